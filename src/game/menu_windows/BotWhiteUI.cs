namespace Varnlake.UI.MainMenu;

/// <summary>A white strip as high as the advert at the lower edge of the screen, so that nothing shows round it.</summary>
public sealed class BotWhiteUI : BaseUI
{
    [Part] RectNode bg;

    public BotWhiteUI() => UINode = EUINode.UIMessage;

    protected override void OnCreate()
    {
        if (GamHelp.NoAds()) Close();
        else bg.Anchored = new Vector2(0, GamHelp.BannerHeight());
    }
}
