/*
 * Brings a journey's player to level 28 with coins and hints, saves that state and copies the data
 * folder to a fixed place under /tmp, replacing files of the same name; it asserts nothing.
 */
namespace Varnlake.Tests.Journeys;
public sealed class TmpTests
{
    [Fact]
    public void Dump()
    {
        Log.ToConsole = false;
        using var journey = new Journey(seed: 1) { PlaysTournaments = true };
        var player = GamControl.I.gameModel;
        player.Level = 28; player.CoinChange(true, 600); player.FirstOpen = false; player.GetPropData(PropType.Hint).count = 99;
        GamControl.I.GoBackHome();
        // The copy below takes files, so the models must be written first.
        player.OnSave(); GamControl.I.sortModel.OnSave(); GamControl.I.activityModel.OnSave();
        var data = ((Folders)typeof(Journey).GetField("folders", System.Reflection.BindingFlags.NonPublic | System.Reflection.BindingFlags.Instance)!.GetValue(journey)!).Data;
        foreach (var file in Directory.GetFiles(data, "*", SearchOption.AllDirectories))
        { var to = "/tmp/n4-cup/save" + file[data.Length..]; Directory.CreateDirectory(Path.GetDirectoryName(to)!); File.Copy(file, to, true); }
    }
}
