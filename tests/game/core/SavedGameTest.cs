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
