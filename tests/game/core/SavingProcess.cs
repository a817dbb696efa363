namespace Varnlake.Tests.Core;

/// <summary>The test program run by itself: a game that does nothing but save until it is killed.</summary>
static class SavingProcess
{
    public const string Argument = "save";

    // It must not go on for ever when the test that started it has died.
    const int MostSaves = 5000;

    public static int Run()
    {
        using var engine = new Engine(new EngineSetup { Folders = AppFolders.OfThisSystem() });
        Log.ToConsole = false;
        KVNSDKManager.InitSDK();
        AppSetting.VireRaziName = "Varnlake";
        UserDataPrefs.OnInit();
        GamePath.Instance.FindVireRaziPath();
        var wallet = new WalletMode();
        DataManagerPool.Instance.AddModel(wallet);

        // Large enough that most kills hit a write.
        UserDataPrefs.SetString("filling", new string('x', 300_000));
        for (var saves = 0; saves < MostSaves; saves++)
        {
            wallet.Data!.coin++;
            wallet.Data.filling = UserDataPrefs.GetString("filling");
            GlobalData.CommonGold = wallet.Data.coin;
            UserDataPrefs.OnSave();
            DataManagerPool.Instance.SaveData();
            Console.WriteLine(wallet.Data.coin);
        }
        return 0;
    }
}
