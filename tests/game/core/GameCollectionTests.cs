/*
 * Checks how GameFrameEntry fetches and starts the games of a collection. The constructor starts
 * the SDK and gives a table of three entries, in which one name occurs twice. One test follows the
 * asset state of a game through a download, the other counts the exit messages as games are
 * changed.
 */
namespace Varnlake.Tests.Core;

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
        // The first of the two entries counts, as it alone has pack type 2; the repeated name is
        // only logged.
        Assert.Equal(0, GameFrameEntry.GetGameAssetState("packed"));
        GameFrameEntry.DownGameAsset("packed");
        // Asking again during a download is allowed: it is logged as a new try and passed on to
        // the SDK.
        GameFrameEntry.DownGameAsset("packed");
        Assert.Equal(2, GameFrameEntry.GetGameAssetState("packed"));
        Assert.True(Lines.Have("开始下载[packed]资源") && Lines.Have("[packed] 重新下载"));
        Assert.Equal(2, Lines.Times("downloadGoogleAsset: moduleName[packed]"));
    }

    [Fact]
    public void The_game_is_left_behind_a_black_cover()
    {
        var left = 0;
        MsgDispatcher.AddEventListener("ReadyExitGame", _ => left++);
        GameFrameEntry.StartGame("whole", "Menu");
        // The cover needs between 0.4 and 0.6 seconds, and the exit message waits for it.
        Engine.StepFor(0.4);
        Assert.Equal(0, left);
        Engine.StepFor(0.2);
        Assert.Equal((1, "GameFrameLoad", "whole"), (left, Engine.Scenes.Active.Name, GlobalData.MineAppName));
        Assert.Equal(("Menu", false), (GameFrameEntry.GameMenuSceneName, GameFrameEntry.IsGoGameMenu));

        GameFrameEntry.BackToGameGameMenu();
        // No frame runs from here on, so these messages are sent within the calls, without a cover
        // to wait for.
        GameFrameEntry.StartOtherEngineGame(1, "ours");
        Assert.Equal((2, true, "-1"), (left, GameFrameEntry.IsGoGameMenu, GlobalData.MineAppName));
        GameFrameEntry.StartOtherEngineGame(2, "other");
        Assert.Equal((3, false, "other"), (left, GameFrameEntry.IsGoGameMenu, GlobalData.GameName));
    }
}
