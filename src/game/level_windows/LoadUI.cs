namespace Varnlake.UI.MainMenu;

/// <summary>
/// What the player looks at while the game starts. Whoever opens it closes it when there is something better to see.
/// </summary>
public sealed class LoadUI : BaseUI
{
    /// <summary>The first thing on the screen, which looks like this window and is done once it is there.</summary>
    public const string Opening = "Opening";

    const float FillTime = 3;

    [Part] Image Fill;
    [Part] Label Text, FillTxt;

    public LoadUI() => UINode = EUINode.UIMessage;

    protected override void OnCreate()
    {
        Module.canvas?.Find(Opening)?.Destroy();
        GetArg<Action>(0)!();
        Text.Text = "0%";
        Fill.Fill = 0;
        Fill.FillTo(1, FillTime);
    }

    protected override void ShowTexts() => FillTxt.Text = Lang("WeakNetworkUI_Loading") + "...";

    public override void Dispose()
    {
        KVNSDKManager.Instance.IsIgnoreBackKey = false;
        // The last moment in which a short pause is not seen.
        Engine.Current.TrimMemory();
        base.Dispose();
    }
}
