using System.Globalization;

namespace Varnlake;

/// <summary>Small things that menus share.</summary>
public static class GamHelp
{
    sealed class State
    {
        public string last = "";
        public bool IsQuiet;
    }

    static State My => RunningGame.Get<State>();

    /// <summary>No advert can come up, because of the build or of the platform.</summary>
    public static bool NoAds() =>
        !Game.HasADS || AdsManager.Instance?.IsInterstitialReadyStatic(AppSetting.VireRaziName, "0") != true;

    /// <summary>What the advert at the lower edge of the screen covers, in units of the canvas.</summary>
    public static float BannerHeight() => NoAds() ? 0 : AdsManager.Instance.GetBannerSizeScale(1)
        * GameFrameEntry.GetModule<UIModule>().UIRoot!.Height + Player.ExtraBannerHigh;

    /// <summary>Keeps <see cref="printf(string)"/> silent.</summary>
    public static ref bool IsQuiet => ref My.IsQuiet;

    /// <summary>A line for developers, in red.</summary>
    public static void printf(string text)
    {
        if (!IsQuiet) CLog.LogByColor(1, 0, 0, 1, text);
    }

    public static void printf(int number) => printf(number.ToString(CultureInfo.InvariantCulture));

    /// <summary>Whether the text is another than the one given before.</summary>
    public static bool ContrastBox(string text)
    {
        var isNew = text != My.last;
        My.last = text;
        return isNew;
    }
}
