namespace Varnlake.Tests.Core;

/// <summary>A game with a data folder of its own, which can be started again on what it has left there.</summary>
public abstract class SavedGameTest : GameTest
{
    protected SavedGameTest()
    {
        Directory.CreateDirectory(Data);
        KVNSDKManager.InitSDK();
        Start();
    }

    protected string Data => AppFolders.Persistent;

    /// <summary>Everything that a new process would find empty is empty again.</summary>
    internal static void Start()
    {
        NewProcess.Restore(
            typeof(AppSetting), typeof(GamePath), typeof(UserDataPrefs), typeof(DataManagerPool), typeof(GameDataVersionMgr),
            typeof(ConfigMgr), typeof(GamControl), typeof(ActControl), typeof(TimeData), typeof(ILoginProcedure));
        AppSetting.VireRaziName = "Varnlake";
        UserDataPrefs.OnInit();
        GamePath.Instance.FindVireRaziPath();
    }
}
