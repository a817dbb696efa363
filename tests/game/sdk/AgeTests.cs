/*
 * Checks two signs about a player's age: the advice that runs across the screen and the button
 * with the age limit. The constructor opens the platform views and sets the phone as a Chinese
 * one, and Speak then chooses the language on which the advice depends. The button follows what
 * the faked desktop platform answers.
 */
using Varnlake.Tests.UI;

namespace Varnlake.Tests.Sdk;

public sealed class AgeTests : WindowTest
{
    public AgeTests()
    {
        Begin();
        OpenPlatformViews();
        LangModule.IsChinaPhone = true;
    }

    static AppUserManager Platform => AppUserManager.Instance;

    void Speak(string language)
    {
        // Has to be set first, as the language module chooses by it in the next line.
        Engine.SystemLanguage = language;
        Started<LangModule>().SetLocalLangLibrary(LocalELangLibrary.EN | LocalELangLibrary.ZH_CN, ELangType.EN);
    }

    RectNode? Band => Module.GetUINode("UIMessage")!.GetBelow<AntiAddiction>()?.Rect;

    [Fact]
    public void The_advice_runs_along_the_lower_edge_once()
    {
        Speak("zh-CN");
        Platform.ShowAntiAddiction(false, 0, "#FF0000", "");
        var (band, text) = (Band!, Band!.GetBelow<Label>()!);
        Assert.Equal((new Vector2(0, -1870), 1080f), (band.Anchored, band.Width));
        Assert.Equal((true, true, new Color(1, 0, 0)),
            (text.Text.StartsWith("抵制不良游戏"), text.Text.Contains("8周岁"), text.Color));

        // In twenty seconds from beyond the right edge to beyond the left one, and again.
        float Left() => text.Rect.ToScreen(text.Rect.Box.Min).X;
        // Just after the start the left end is near the right edge at 1080. At 19.9 seconds the
        // right end, which is Left plus the width of the text, has almost reached 0, and at 20.2
        // the text comes in anew.
        Engine.StepFor(0.1);
        Assert.InRange(Left(), 1040, 1080);
        Engine.StepFor(19.8);
        Assert.InRange(Left() + text.PreferredWidth, 0, 60);
        Engine.StepFor(0.3);
        Assert.InRange(Left(), 1000, 1080);

        Platform.CloseAntiAddiction();
        // Closing does not allow a second showing. The call is refused with a log line.
        Platform.ShowAntiAddiction(true, 0, "", "again");
        Engine.StepFor(0.1);
        Assert.Null(Band);
        Assert.True(Lines.Have("已经显示过防沉迷提示了"));
    }

    [Fact]
    public void Elsewhere_it_never_comes()
    {
        Speak("en");
        Platform.ShowAntiAddiction(false, 0, "", "");
        Assert.Null(Band);
        // The call in English has used up the one chance, so a change to Chinese comes too late.
        Speak("zh-CN");
        Platform.ShowAntiAddiction(false, 0, "", "");
        Assert.Null(Band);
    }

    [Theory]
    [InlineData(8, 0, "8+")]
    [InlineData(12, 0, "12+")]
    [InlineData(16, 0, "16+")]
    [InlineData(0, 0, null)]
    [InlineData(16, 2, null)]
    public void The_button_tells_the_age_that_the_platform_names(int age, int infoPage, string? icon)
    {
        // The answers have to stand before the button is made, since it asks for them when it
        // starts.
        Desktop.Answer("getUnderAgeLimitLevelStatic", age);
        Desktop.Answer("getAppInfoPageVersion", infoPage);
        var page = new Texture("page", 8, 8);
        Sprite Icon(string name) => new(name, page, Box.At(0, 0, 8, 8), default, default);
        var image = new Image();
        var button = new Button();
        var mark = new RectNode("age", Module.GetUINode("UIMain")) { With = { image, button } };
        mark.Add(new UnderAgeLimitLevel { m_button = button, imgs = [Icon("8+"), Icon("12+"), Icon("16+")] });
        Engine.Step();
        // Age 16 shows its icon with info page 0 but hides the mark with 2, and age 0 hides it as
        // well.
        Assert.Equal((icon != null, icon), (mark.Active, image.Sprite?.Name));
        if (icon == null) return;
        Click(mark);
        Assert.True(Lines.Have("showEligibleAgeAlertStatic"));
    }
}
