using System.Collections;

namespace Varnlake.UI.MainMenu;

/// <summary>
/// What the player looks at while the game starts. Whoever opens it closes it when there is something better to see.
/// </summary>
public sealed class LoadUI : BaseUI
{
    /// <summary>The first thing on the screen, which looks like this window and is done once it is there.</summary>
    public const string Opening = "Opening";

    const float FillTime = 3;

    [Part] Image Back, Fill;
    [Part] Label Text, FillTxt;
    [Part] RectNode Tittle, Foot;
    bool isClear;

    public LoadUI() => UINode = EUINode.UIMessage;

    protected override void OnCreate()
    {
        Module.canvas?.Find(Opening)?.Destroy();
        // What it would open lies behind the picture.
        KVNSDKManager.Instance.IsIgnoreBackKey = true;
        AtEnd(() => KVNSDKManager.Instance.IsIgnoreBackKey = false);
        GetArg<Action>(0)!();
        Text.Text = "0%";
        Fill.Fill = 0;
        Fill.FillTo(1, FillTime);
    }

    protected override void ShowTexts() => FillTxt.Text = Lang("WeakNetworkUI_Loading") + "...";

    /// <summary>The last moment in which a short pause is not seen.</summary>
    protected override void CloseBefore() => Engine.Current.TrimMemory();

    /// <summary>The menu may come in: whatever still lies over it is on its way out.</summary>
    internal bool LetsIn => isClear || IsGone;

    /// <summary>
    /// The bar runs full, and what lies on the picture leaves it. The menu comes in meanwhile and goes on with the same picture. Without
    /// a menu the level shines through.
    /// </summary>
    protected override IEnumerator ClearAway()
    {
        const double Full = .1, Leaves = .22, Clears = .2;
        const float Way = 640;
        var isMenuNext = MainUI.IsOpen;
        Fill.StopTweens();
        Fill.FillTo(1, Full);
        Tittle.SlideYTo(Tittle.Anchored.Y + Way, Leaves).Ease(Ease.InBack).Delay(Full);
        Foot.SlideYTo(Foot.Anchored.Y - Way, Leaves).Ease(Ease.InBack).Delay(Full);
        if (!isMenuNext)
        {
            viewObject!.Need<CanvasGroup>().TakesHits = false;
            // And with it what is seen of the picture beside the game.
            Back.Node.Need<CanvasGroup>().FadeTo(0, Clears).Delay(Full + Leaves - Clears / 2);
            yield return Wait.Seconds(Full + Leaves + Clears / 2);
            yield break;
        }
        yield return Wait.Seconds(Full + Leaves / 2);
        // Its pictures may still be on their way.
        yield return Wait.Until(static () => Module.GetUI<MainUI>() is not { IsViewReady: false });
        isClear = true;
        // By then the menu has begun, or it would stand there complete for a frame.
        yield return null;
        viewObject!.Need<CanvasGroup>().TakesHits = Back.Enabled = false;
        yield return Wait.Seconds(Leaves / 2);
    }
}
