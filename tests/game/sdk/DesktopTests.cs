/*
 * Checks what the desktop platform tells the game about starts, days and language, and how the
 * back key treats an open question. The first two tests set the clock or the system language and
 * read the answers through Info. The other two open the platform's views first and step the engine
 * after each key, so that a question has time to open or close.
 */
using Varnlake.Desktop;
using Varnlake.Tests.UI;

namespace Varnlake.Tests.Sdk;

public sealed class DesktopTests : WindowTest
{
    static AppInfoManager Info => AppInfoManager.Instance;

    [Fact]
    public void It_knows_its_starts_and_counts_days_from_midnight_to_midnight()
    {
        Time.Zone = TimeSpan.FromHours(-5);
        // Five hours behind UTC this is 23:59 on 1 July, so sixty seconds later a new local day
        // begins and InstallDay goes from 0 to 1.
        Time.UtcNow = new DateTime(2030, 7, 2, 4, 59, 0, DateTimeKind.Utc);
        // Only the first launch is forgotten. The count of starts stays, which is why the next
        // Register is already start 2.
        Engine.Settings.Delete("FirstLaunch");
        DesktopPlatform.Register(Engine);
        Assert.Equal((0, 2, false), (GlobalData.InstallDay, Info.GetStartNum(), Info.IsFirstStartVer()));
        Time.Advance(60);
        Assert.Equal(1, GlobalData.InstallDay);
        DesktopPlatform.Register(Engine);
        Assert.Equal((1, 3), (GlobalData.InstallDay, Info.GetStartNum()));
        Assert.Equal(new DateTimeOffset(2030, 7, 1, 0, 0, 0, TimeSpan.FromHours(-5)).ToUnixTimeMilliseconds(), Info.GetFirstInstallTime());
        // The last launch is the one before the current start: 04:59 UTC against 05:00 now, which
        // makes 60,000 ms.
        Assert.Equal(60_000, new DateTimeOffset(Time.UtcNow).ToUnixTimeMilliseconds() - Info.GetAppLastLaunchTimeStatic());
    }

    /// <summary>
    /// A language without a number gives -1 and still keeps its country.
    /// </summary>
    [Theory]
    [InlineData("de-AT", 5, 0, "AT")]
    [InlineData("zh-Hans-CN", 1, 1, "CN")]
    [InlineData("zh-TW", 2, 0, "TW")]
    [InlineData("en", 0, 0, "")]
    [InlineData("sw-KE", -1, 0, "KE")]
    public void It_speaks_what_the_system_speaks(string system, int language, int isChinese, string country)
    {
        Engine.SystemLanguage = system;
        Assert.Equal((language, isChinese, country), (Info.GetLocaleLanguageCode(), Info.GetSystemLanguage(), Info.GetOsCountryCode()));
    }

    [Fact]
    public void The_back_key_asks_before_it_ends_the_game_and_takes_the_question_back()
    {
        Begin();
        OpenPlatformViews();
        Engine.Input.Type(Key.Escape);
        Engine.StepFor(.5);
        Assert.True(ConfirmTips.IsOpen);
        Engine.Input.Type(Key.Escape);
        Engine.StepFor(.5);
        Assert.Equal((false, false), (ConfirmTips.IsOpen, Engine.IsQuitting));
        Engine.Input.Type(Key.Escape);
        Engine.StepFor(.5);
        // In this question btnFalse is the button that quits.
        Click(Engine.Scenes.Find("btnFalse")!);
        Assert.True(Engine.IsQuitting);
    }

    [Fact]
    public void The_back_key_answers_no_question_that_needs_an_answer()
    {
        Begin();
        OpenPlatformViews();
        var retries = 0;
        StartFailure.Show(() => retries++);
        Engine.StepFor(.5);
        // Escape must leave this one open, since only btnTrue runs the retry.
        Engine.Input.Type(Key.Escape);
        Engine.StepFor(.5);
        Assert.True(ConfirmTips.IsOpen);
        Click(Engine.Scenes.Find("btnTrue")!);
        Assert.Equal((1, false), (retries, ConfirmTips.IsOpen));
    }
}
