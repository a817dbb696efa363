namespace Varnlake.Tests.Core;

/// <summary>A game with a data folder of its own, which can be started again on what it has left there.</summary>
public abstract class SavedGameTest : GameTest
{
    protected SavedGameTest()
    {
        Directory.CreateDirectory(Data);
        Start();
    }

    protected string Data => AppFolders.Persistent;

    // What the whole game knows by these names. Imported as the game does it they would clash with classes of the content.
    protected static GamControl Game => Known.Game;
    protected static GameMode Player => Known.Player;
    protected static ActMode Events => Known.Events;
    protected static OrderMode Ranking => Known.Ranking;
    protected static ThemeMode Looks => Known.Looks;
    private protected static ConfigMgr Tables => Known.Tables;
    private protected static SetConfig Settings => Known.Settings;

    /// <summary>Of a booster.</summary>
    protected static int Held(PropType prop) => Player.GetPropData(prop).count;

    /// <summary>What a program that is killed at this moment would leave.</summary>
    internal static void Copy(string folder, string to)
    {
        foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
        {
            var copy = to + file[folder.Length..];
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    /// <summary>As a new process, which finds nothing but the files.</summary>
    internal static void Start()
    {
        Engine.Current.Scenes.Find("KVNSDKManager")?.DestroyNow();
        RunningGame.Begin();
        KVNSDKManager.InitSDK();
        AppSetting.VireRaziName = "Varnlake";
        UserDataPrefs.OnInit();
        GamePath.Instance.FindVireRaziPath();
    }
}
