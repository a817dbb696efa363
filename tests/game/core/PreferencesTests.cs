/*
 * Tests that UserDataPrefs, and the GlobalData values kept in it, come back after a restart
 * whatever the text, the system's language or the damage to the file. The tests set values or
 * write the file by hand, call Start as a new process would, and read again. Values reach the disk
 * through OnSave, or when storage is disabled for a login; anything set later than that is lost.
 */
using System.Globalization;

namespace Varnlake.Tests.Core;

public sealed class PreferencesTests : SavedGameTest
{
    string FilePath => Data + "/LocalFile/UserData/UserData.txt";

    [Fact]
    public void A_key_holds_a_text_a_number_and_a_fraction()
    {
        GlobalData.LoginUserID = "123";
        GlobalData.IsSynLocalData = 1;
        // Quotes, line breaks and unmatched brackets would each break a file written without
        // escaping.
        UserDataPrefs.SetString("text", "it says \"yes\"\r\nand more: {1]");
        UserDataPrefs.SetString("base64:", "base64:no");
        // Setting null leaves the earlier text in place.
        UserDataPrefs.SetString("text", null);
        GlobalData.MusicGameVolume = 0.5f;
        UserDataPrefs.OnSave();
        Start();

        Assert.Equal(("123", 1), (GlobalData.LoginUserID, GlobalData.IsSynLocalData));
        Assert.Equal("it says \"yes\"\r\nand more: {1]", UserDataPrefs.GetString("text"));
        Assert.Equal("base64:no", UserDataPrefs.GetString("base64:"));
        Assert.Equal((0.5f, 1f), (GlobalData.MusicGameVolume, GlobalData.SoundGameVolume));
        // A key that exists with only a text gives 0 as its number, not the default 7. A missing
        // text, however, does give the default.
        Assert.Equal((0, "else"), (UserDataPrefs.GetInt("text", 7), UserDataPrefs.GetString("MusicGameVolume", "else")));
        Assert.Equal(-1, GlobalData.LastShowEvaluateUIDay);
    }

    [Theory]
    [InlineData("de-DE")]
    [InlineData("fr-FR")]
    [InlineData("fa-IR")]
    public void The_file_does_not_depend_on_the_language_of_the_system(string culture)
    {
        File.WriteAllText(FilePath, """
            {"UserDataList":[{"Key":"music","StrVar":null,"IntVar":3,"FloatVar":0.5},
            {"Key":"GF_LoginUserID","StrVar":"42","IntVar":1,"FloatVar":0}]}
            """);
        var before = CultureInfo.CurrentCulture;
        try
        {
            // German and French write 0,5 for 0.5, and Persian has its own minus sign too, so
            // reading or writing by the current culture would spoil 0.5, -0.25 or -3.
            CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo(culture);
            Start();
            Assert.Equal((0.5f, "42"), (UserDataPrefs.GetFloat("music"), GlobalData.LoginUserID));
            UserDataPrefs.SetFloat("music", -0.25f);
            UserDataPrefs.SetInt("music", -3);
            UserDataPrefs.OnSave();
            Start();
            Assert.Equal((-0.25f, -3), (UserDataPrefs.GetFloat("music"), UserDataPrefs.GetInt("music")));
            Assert.Equal("42", GlobalData.LoginUserID);
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }
    }

    /// <summary>Cut, blank in the middle, or with one wrong bracket.</summary>
    static IEnumerable<string> Damaged(string whole, int at)
    {
        // Two zero characters are inserted, not written over others. A bracket yields three
        // further texts, one for each of the other brackets, so such a place gives five in all and
        // any other gives two.
        yield return whole[..at];
        yield return whole[..at] + "\0\0" + whole[at..];
        if ("{}[]".Contains(whole[at]))
            foreach (var other in "{}[]".Where(bracket => bracket != whole[at]))
                yield return whole[..at] + other + whole[(at + 1)..];
    }

    [Fact]
    public void However_the_file_is_damaged_the_account_is_not_lost()
    {
        GlobalData.LoginUserID = "42";
        // Brackets within a value, which must not be mistaken for the end of the file's own lists.
        UserDataPrefs.SetString("z", "]}");
        UserDataPrefs.OnSave();
        // The second save turns the first into the backup. Only the id is checked later, since Day
        // may be lost with the newer file.
        GlobalData.Day = 5;
        UserDataPrefs.OnSave();
        var whole = File.ReadAllText(FilePath);
        var backup = File.ReadAllText(FilePath + ".bak");

        for (var length = 0; length < whole.Length; length++)
            foreach (var damaged in Damaged(whole, length))
            {
                File.WriteAllText(FilePath, damaged);
                // Start may change the backup as well, so each round needs both files set anew.
                File.WriteAllText(FilePath + ".bak", backup);
                Start();
                Assert.Equal("42", GlobalData.LoginUserID);
            }
        File.WriteAllBytes(FilePath, new byte[4096]);
        Start();
        Assert.Equal("42", GlobalData.LoginUserID);
    }

    [Fact]
    public void Before_they_are_loaded_preferences_only_have_defaults()
    {
        // Begins a game without calling UserDataPrefs.OnInit. SetInt is then ignored, and OnSave
        // must not create a file that would pass for the player's own.
        RunningGame.Begin();
        UserDataPrefs.SetInt("a", 1);
        Assert.Equal((4, false), (UserDataPrefs.GetInt("a", 4), UserDataPrefs.HasKey("a")));
        UserDataPrefs.OnSave();
        Assert.False(File.Exists(FilePath));
    }

    [Fact]
    public void Nothing_is_written_during_a_login_but_once_before_it()
    {
        GlobalData.Day = 1;
        // Disabling storage must first write Day 1, which has not been saved yet. Day 2 comes too
        // late and is gone after the restart.
        DataManagerPool.SetGlobalStorageDisabled(true);
        GlobalData.Day = 2;
        UserDataPrefs.OnSave();
        Assert.True(Lines.Have("UserDataPrefs数据存储功能被禁用了"));
        Start();
        Assert.Equal(1, GlobalData.Day);
    }
}
