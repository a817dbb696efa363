namespace GameFrame;

/// <summary>What the player sees when the game cannot start. Needs nothing but what is built in.</summary>
static class StartFailure
{
    /// <param name="retry">The step that failed.</param>
    public static void Show(Action retry) => ConfirmTips.ShowConfirm(
        GameFrameLang.Get(GameFrameLangKey.Start_Failed),
        retry,
        GameFrameLangKey.Start_Retry,
        GameFrameLangKey.Start_Quit,
        Engine.Current.Quit);
}
