namespace GameFrame;

public abstract partial class GameFrameModule
{
    protected partial void Failed() => StartFailure.Show(Init);
}

/// <summary>What the player sees when the game cannot start. Works without any file of the game.</summary>
public static class StartFailure
{
    sealed class State
    {
        // Everything that has failed since the player was asked last.
        public Action? failed;
    }

    static State My => RunningGame.Get<State>();

    /// <summary>Does the very first step, and again as long as it fails and the player wants to.</summary>
    public static void Guard(Action step)
    {
        try { step(); }
        catch (Exception error)
        {
            Log.Error("The game can't start: " + error.Message);
            Show(() => Guard(step));
        }
    }

    /// <param name="retry">The step that failed.</param>
    internal static void Show(Action retry)
    {
        My.failed += retry;
        var text = GameFrameLang.Get(GameFrameLangKey.Start_Failed);
        if (ShowDialog(text)) return;
        PlainMessage.Show(text,
            (GameFrameLang.Get(GameFrameLangKey.Start_Quit), PlainMessage.Red, Engine.Current.Quit),
            (GameFrameLang.Get(GameFrameLangKey.Start_Retry), PlainMessage.Green, Retry));
    }

    static bool ShowDialog(string text)
    {
        try
        {
            if (!ConfirmTips.IsThere) return false;
            ConfirmTips.ShowConfirm(text, Retry, GameFrameLangKey.Start_Retry, GameFrameLangKey.Start_Quit, Engine.Current.Quit);
            ConfirmTips.Raise();
            return true;
        }
        // It may come from another version of the program, like whatever has failed.
        catch (Exception) { return false; }
    }

    static void Retry()
    {
        var steps = My.failed;
        My.failed = null;
        steps?.Invoke();
    }
}
