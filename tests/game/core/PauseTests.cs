/*
 * Checks who may pause the game and who may end a pause: lost focus, a minimized window or the
 * game itself. Do turns steps written as words into calls, and the constructor's listeners note
 * the messages that follow. A pause is noted as its state and its cause, such as True/AppFocus.
 */
namespace Varnlake.Tests.Core;

public sealed class PauseTests : GameTest
{
    readonly List<string> messages = [];

    public PauseTests()
    {
        MsgDispatcher.AddEventListener("GF_NewGamePause", args => messages.Add($"{args![0]}/{args[1]}"));
        MsgDispatcher.AddEventListener("GF_GameFocus", args => messages.Add($"focus {args![0]}"));
    }

    static void Do(string step)
    {
        switch (step)
        {
            case "focus lost": GameFrameMono.Instance.OnFocus(false); break;
            case "focus back": GameFrameMono.Instance.OnFocus(true); break;
            case "minimized": GameFrameMono.Instance.OnPause(true); break;
            case "restored": GameFrameMono.Instance.OnPause(false); break;
            case "game pauses": GameFrameEntry.PauseGame(true, false); break;
            case "game resumes": GameFrameEntry.PauseGame(false, false); break;
        }
    }

    /// <summary>
    /// A stronger cause takes over a running pause without a new message: in the first case the
    /// game takes it from the focus, so the returning focus no longer ends it. Resuming by the game
    /// also ends a weaker pause, and the message names that cause. In the last case nothing was
    /// lost or paused, so nothing is sent, not even for the focus.
    /// </summary>
    [Theory]
    [InlineData("focus lost, game pauses, focus back, game resumes",
        "focus False, True/AppFocus, focus True, False/ActiveTriggerPause")]
    [InlineData("game pauses, restored", "True/ActiveTriggerPause")]
    [InlineData("focus lost, game resumes", "focus False, True/AppFocus, False/AppFocus")]
    [InlineData("focus lost, minimized, restored, focus back", "focus False, True/AppFocus, False/AppPause, focus True")]
    [InlineData("focus back, game resumes", "")]
    public void The_strongest_who_paused_decides(string steps, string expected)
    {
        GameFrameMono.Init();
        foreach (var step in steps.Split(", ")) Do(step);
        Assert.Equal(expected, string.Join(", ", messages));
    }

    [Fact]
    public void Before_the_start_nothing_pauses()
    {
        // Without Init these steps have no effect, and not even the focus is reported.
        foreach (var step in (string[])["focus lost", "minimized", "game pauses"]) Do(step);
        Assert.Empty(messages);
        Assert.False(GameFrameEntry.IsPauseGame());
    }

    [Fact]
    public void Pausing_can_stop_game_time()
    {
        GameFrameMono.Init();
        // The second argument makes the pause hold the clock as well: a second of frames leaves it
        // at 0, and after resuming only the new 0.1 counts.
        GameFrameEntry.PauseGame(true, true);
        Engine.StepFor(1);
        Assert.Equal(0, Engine.Clock.Time);
        GameFrameEntry.PauseGame(false, true);
        Engine.Step(0.1);
        Assert.Equal(0.1, Engine.Clock.Time, 5);
    }
}
