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
        var (wallet, bank) = (new WalletMode(), new DeviceMode());
        DataManagerPool.Instance.AddModel(wallet);
        DataManagerPool.Instance.AddModel(bank);

        // Large enough that most kills hit a write.
        UserDataPrefs.SetString("filling", new string('x', 300_000));
        for (var saves = 0; saves < MostSaves; saves++)
        {
            wallet.Data!.filling = UserDataPrefs.GetString("filling");
            GlobalData.CommonGold = wallet.Data.coin + 1;
            UserDataPrefs.OnSave();
            DataManagerPool.Instance.Transact(() =>
            {
                wallet.Data.coin++;
                wallet.OnSave();
                bank.Data!.coin--;
                bank.OnSave();
            });
            Console.WriteLine(wallet.Data.coin);
        }
        return 0;
    }
}
