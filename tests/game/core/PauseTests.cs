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
            case "minimised": GameFrameMono.Instance.OnPause(true); break;
            case "restored": GameFrameMono.Instance.OnPause(false); break;
            case "game pauses": GameFrameEntry.PauseGame(true, false); break;
            case "game resumes": GameFrameEntry.PauseGame(false, false); break;
        }
    }

    [Theory]
    [InlineData("focus lost, game pauses, focus back, game resumes",
        "focus False, True/AppFocus, focus True, False/ActiveTriggerPause")]
    [InlineData("game pauses, restored", "True/ActiveTriggerPause")]
    [InlineData("focus lost, game resumes", "focus False, True/AppFocus, False/AppFocus")]
    [InlineData("focus lost, minimised, restored, focus back", "focus False, True/AppFocus, False/AppPause, focus True")]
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
        foreach (var step in (string[])["focus lost", "minimised", "game pauses"]) Do(step);
        Assert.Empty(messages);
        Assert.False(GameFrameEntry.IsPauseGame());
    }

    [Fact]
    public void Pausing_can_stop_game_time()
    {
        GameFrameMono.Init();
        GameFrameEntry.PauseGame(true, true);
        Engine.StepFor(1);
        Assert.Equal(0, Engine.Clock.Time);
        GameFrameEntry.PauseGame(false, true);
        Engine.Step(0.1);
        Assert.Equal(0.1, Engine.Clock.Time, 5);
    }
}

public sealed class GameCollectionTests : GameTest
{
    public GameCollectionTests()
    {
        KVNSDKManager.InitSDK();
        GameFrameEntry.SetGameInfos("""
            [{"GameName":"whole","GPAssetPackType":0}, {"GameName":"packed","GPAssetPackType":2}, {"GameName":"packed"}]
            """);
    }

    [Fact]
    public void Only_a_game_in_an_asset_pack_has_to_be_fetched()
    {
        Assert.Equal(1, Lines.Times("多玩法信息表中有重复的GameName=[packed]"));
        Assert.Equal(1, GameFrameEntry.GetGameAssetState("whole"));
        Assert.Equal(0, GameFrameEntry.GetGameAssetState("packed"));
        GameFrameEntry.DownGameAsset("packed");
        GameFrameEntry.DownGameAsset("packed");
        Assert.Equal(2, GameFrameEntry.GetGameAssetState("packed"));
        Assert.True(Lines.Have("开始下载[packed]资源") && Lines.Have("[packed] 重新下载"));
        Assert.Equal(2, Lines.Times("downloadGoogleAsset:packed"));
    }

    [Fact]
    public void The_game_is_left_behind_a_black_cover()
    {
        var left = 0;
        MsgDispatcher.AddEventListener("ReadyExitGame", _ => left++);
        GameFrameEntry.StartGame("whole", "Menu");
        Engine.StepFor(0.4);
        Assert.Equal(0, left);
        Engine.StepFor(0.2);
        Assert.Equal((1, "GameFrameLoad", "whole"), (left, Engine.Scenes.Active.Name, GlobalData.MineAppName));
        Assert.Equal(("Menu", false), (GameFrameEntry.GameMenuSceneName, GameFrameEntry.IsGoGameMenu));

        GameFrameEntry.BackToGameGameMenu();
        GameFrameEntry.StartOtherEngineGame(1, "ours");
        Assert.Equal((2, true, "-1"), (left, GameFrameEntry.IsGoGameMenu, GlobalData.MineAppName));
        GameFrameEntry.StartOtherEngineGame(2, "other");
        Assert.Equal((3, false, "other"), (left, GameFrameEntry.IsGoGameMenu, GlobalData.GameName));
    }
}
