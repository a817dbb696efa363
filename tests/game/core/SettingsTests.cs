/*
 * Checks settings, account folders, the claim on the data folder and global helpers against real
 * files. Ship puts a file where the package's assets are read, and Run steps the engine until a
 * loading coroutine has ended, so a test ships first, runs the loader and then reads the static
 * result. Much of the state is static, which is why tests set the flags they depend on and call
 * Start when they need another run.
 */
namespace Varnlake.Tests.Core;

public sealed class SettingsTests : SavedGameTest
{
    /// <summary>
    /// Goes through the game's own file manager; file is relative to StreamingAssets and may name a
    /// subfolder, as the keyword table does.
    /// </summary>
    static void Ship(string file, byte[] content) =>
        FileManager.Instance.WriteFileBytes(AppFolders.StreamingAssets + "/" + file, content);

    [Fact]
    public void Every_account_has_a_folder_of_its_own()
    {
        var root = Data + "/LocalFile/";
        var paths = GamePath.Instance;
        // Before an account is set, the user's path is the same as the shared base path.
        Assert.Equal((root + "Varnlake/", root + "Varnlake/"), (paths.VireRaziDataBasePath, paths.VireRaziDataPath));
        Assert.Equal(root + "AssetsData/Varnlake/Data/", paths.PatchAseetsPath);
        Assert.True(Directory.Exists(paths.PatchAseetsPath) && Directory.Exists(paths.LogPath));

        GlobalData.LoginUserID = "42";
        // The user's path is worked out from LoginUserID here, so the call has to follow the
        // assignment.
        paths.ReshVireRaziDataPath();
        Assert.Equal(root + "Varnlake/42/", paths.VireRaziDataPath);
        // An empty ID is reported in the log and not thrown as an exception.
        paths.CreateUserDirectory("");
        Assert.True(Lines.Have("创建用户文件夹失败，用户ID为空"));
    }

    [Fact]
    public void A_second_copy_of_the_game_is_kept_out()
    {
        // The claim is exclusive while it is held, so the second request gets null; disposing the
        // first makes room for the next.
        using (AppFolders.Claim(Engine.Folders)) Assert.Null(AppFolders.Claim(Engine.Folders));
        using var next = AppFolders.Claim(Engine.Folders);
        Assert.NotNull(next);
    }

    [Fact]
    public void A_file_that_an_earlier_run_has_left_where_nothing_can_be_written_keeps_nobody_out()
    {
        // A running program can't be written to, by nobody, and so stands for a disk that is read-only.
        if (OperatingSystem.IsLinux()) File.CreateSymbolicLink(Path.Combine(Data, "running.lock"), Environment.ProcessPath!);
        // Only on Linux does the lock file exist beforehand; elsewhere this is an ordinary first
        // claim.
        using var claim = AppFolders.Claim(Engine.Folders);
        Assert.NotNull(claim);
    }

    [Fact]
    public void A_release_keeps_saves_out_of_its_log()
    {
        SDKToolManager.Instance.IsDebugVer = false;
        APPInfo.InitializeApp();
        FileCrypto.SaveDataFile("GameMode", "{\"coin\":5}", perUser: true);
        Assert.False(Lines.Have("GameMode"));
    }

    [Fact]
    public void A_game_without_a_name_is_called_after_its_folder()
    {
        AppSetting.VireRaziName = "";
        // StreamingAssets lies directly in the game's folder, so a path like /games/Foo/Assets has
        // the wanted name second from the end.
        Assert.Equal(AppFolders.StreamingAssets.Split('/')[^2], AppSetting.VireRaziName);
    }

    /// <summary>
    /// The rows lie on both sides of each limit: as default language 14 passes while 15 and -1
    /// fail, and as library -1 and 32766 pass while 0, -2 and 32767 fail.
    /// </summary>
    [Theory]
    [InlineData(14, 7, true)]
    [InlineData(15, 7, false)]
    [InlineData(-1, 7, false)]
    [InlineData(2, 0, false)]
    [InlineData(2, -1, true)]
    [InlineData(2, -2, false)]
    [InlineData(2, 32766, true)]
    [InlineData(2, 32767, false)]
    public void Languages_that_a_build_may_name(int defaultLang, int library, bool isValid)
    {
        var setting = new ProjectSetting { defaultLang = defaultLang, langLibrary = library };
        Assert.Equal(isValid, setting.VerifyLangValue());
        // A refused number is not cast to the enum; the property keeps the enum's zero value.
        Assert.Equal(isValid ? (ELangType)defaultLang : default, setting.DefaultLang);
    }

    [Fact]
    public void Project_settings_are_asked_for_once()
    {
        Ship("ProjectSetting.json", "{\"langLibrary\":5,\"defaultLang\":2,\"DefaultLang\":9}"u8.ToArray());
        Run(AppSetting.LoadProjectSetting());
        var read = AppSetting.PSetting!;
        // DefaultLang stays at zero: loading neither takes the 9 from the JSON key of the same
        // spelling nor derives it from defaultLang.
        Assert.Equal((5, 2, default), (read.langLibrary, read.defaultLang, read.DefaultLang));

        foreach (var bad in new[] { "{", "" })
        {
            // One run makes just one attempt to load, so each broken text needs a run of its own.
            Start();
            Ship("ProjectSetting.json", System.Text.Encoding.UTF8.GetBytes(bad));
            Run(AppSetting.LoadProjectSetting());
            Assert.Null(AppSetting.PSetting);
        }
        Start();
        Directory.Delete(AppFolders.StreamingAssets, recursive: true);
        Run(AppSetting.LoadProjectSetting());
        Assert.Equal('W', Lines.Last[0]);
        // The file is there now, but the attempt that found nothing was the one of this run, so
        // PSetting stays null.
        Ship("ProjectSetting.json", "{}"u8.ToArray());
        Run(AppSetting.LoadProjectSetting());
        Assert.Null(AppSetting.PSetting);
    }

    [Fact]
    public void Names_in_the_package_can_be_others()
    {
        Run(KeywordEncryption.CreateWaitRoutine());
        // Without a table a name is returned as it is.
        Assert.Equal("a", KeywordEncryption.GetValue("a"));

        // Only lines of exactly two parts count, so c and f keep their names. The first of two
        // entries for a wins, the carriage return is not part of b, and the key "x " keeps its
        // blank and may have an empty value.
        var table = XXTEAHelper.Encrypt("a|b\r\nc|d|e\na|z\nf\nx |\n"u8.ToArray(), GameConst.TextKey);
        Ship(AppSetting.PlatformName + "/buildpackege", table);
        Run(KeywordEncryption.CreateWaitRoutine());
        Assert.Equal(["b", "c", "f", "", "x"], new[] { "a", "c", "f", "x ", "x" }.Select(KeywordEncryption.GetValue));
    }

    [Fact]
    public void A_new_day_is_told_once_with_the_old_one()
    {
        var told = new List<object[]?>();
        MsgDispatcher.AddEventListener("GameEnterNewDay", told.Add);
        GlobalData.CheckNewDay();
        // The first check sends no message, for there is no earlier day to tell of.
        Assert.Empty(told);
        Time.UtcNow = Time.UtcNow.AddDays(3);
        GlobalData.CheckNewDay();
        GlobalData.CheckNewDay();
        Time.UtcNow = Time.UtcNow.AddDays(2);
        GlobalData.CheckNewDay();
        // Each message carries the new day and the one told before, with the first day as 0: three
        // days on gives 3 and 0, two more give 5 and 3. The repeated check on day 3 adds nothing.
        Assert.Equal([[3, 0], [5, 3]], told);
    }

    [Fact]
    public void Shortcuts_for_testing_do_nothing_in_a_release()
    {
        GlobalData.JumpVideo = true;
        SDKToolManager.Instance.IsDebugVer = true;
        Assert.True(GlobalData.JumpVideo);
        var testObject = new Node("test");
        testObject.Add<ReleaseVerSwitch>();
        Engine.Step();
        Assert.True(testObject.Active);

        // This flag outweighs both the stored true and the debug version: JumpVideo reads false,
        // and ReleaseVerSwitch turns its node off.
        AppSetting.IsVersionPackage = true;
        Assert.False(GlobalData.JumpVideo);
        var another = new Node("test");
        another.Add<ReleaseVerSwitch>();
        Engine.Step();
        Assert.False(another.Active);
        GlobalData.JumpVideo = false;
    }

    [Fact]
    public void The_last_fitting_server_counts()
    {
        var table = JsonText.ReadObject<DomainData>("""
            {"Datas":[{"GN":"g","BN":"b","TD":"1","RD":"r"},{"GN":"g","BN":"b","TD":"2"},{"GN":"g","BN":"x","TD":"3"}]}
            """)!;
        // Two entries fit g and b, and the later one wins. It has no RD, and the r of the earlier
        // entry is not used to fill the gap.
        Assert.Equal("2", table.GetValue("g", DType.TD, "b"));
        Assert.Equal("", table.GetValue("g", DType.RD, "b"));
        Assert.Equal("", table.GetValue("other", DType.TD, "b"));
    }

    /// <summary>
    /// Gives up when the coroutine still runs after ten frames, so a loader that never ends fails
    /// the test and does not hang it.
    /// </summary>
    void Run(System.Collections.IEnumerator steps)
    {
        var coroutine = Engine.Coroutines.Start(steps);
        for (var frames = 0; coroutine.IsRunning; frames++)
        {
            Assert.True(frames < 10);
            Engine.Step();
        }
    }
}
