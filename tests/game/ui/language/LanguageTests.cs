using Varnlake.Tests.Core;
using Varnlake.Tests.Resources;

namespace Varnlake.Tests.UI;

public sealed class LanguageTests : InterfaceTest
{
    const LocalELangLibrary Asian = LocalELangLibrary.EN | LocalELangLibrary.ZH_TW | LocalELangLibrary.JA;

    public LanguageTests() => KVNSDKManager.InitSDK();

    static LangModule Module => GameFrameEntry.GetModule<LangModule>();

    [Theory]
    [InlineData("en-GB", Asian, ELangType.EN)]
    [InlineData("ja-JP", Asian, ELangType.JA)]
    [InlineData("zh-CN", Asian, ELangType.ZH_TW)]
    [InlineData("zh-Hant-HK", Asian, ELangType.ZH_TW)]
    [InlineData("zh-TW", LocalELangLibrary.ZH_CN, ELangType.Ge)]
    [InlineData("zh", LocalELangLibrary.ZH_CN, ELangType.ZH_CN)]
    [InlineData("de-AT", Asian, ELangType.Ge)]
    [InlineData("sv-SE", Asian, ELangType.Ge)]
    [InlineData("", Asian, ELangType.EN)]
    public void The_game_begins_in_the_language_of_the_system(string system, LocalELangLibrary library, ELangType language)
    {
        Engine.SystemLanguage = system;
        Module.SetLocalLangLibrary(library, ELangType.Ge);
        Assert.Equal((language, language), (Module.LangType, LangModule.LangTypeStatic));
    }

    [Theory]
    [InlineData(5, ELangType.RU)]
    [InlineData(99, ELangType.JA)]
    [InlineData(-1, ELangType.JA)]
    public void What_the_player_once_chose_comes_first_if_it_is_a_language(int stored, ELangType language)
    {
        Engine.SystemLanguage = "ja";
        Engine.Settings.Set("ELangType", stored);
        Module.SetLocalLangLibrary(Asian, ELangType.EN);
        Assert.Equal(language, Module.LangType);
    }

    [Fact]
    public void The_settings_of_the_package_come_before_those_of_the_game()
    {
        Engine.SystemLanguage = "ko";
        AppSetting.PSetting = new ProjectSetting { langLibrary = (int)Asian, defaultLang = (int)ELangType.JA };
        Module.SetLocalLangLibrary(LocalELangLibrary.KO, ELangType.KO);
        Assert.Equal((ELangType.JA, Asian), (Module.LangType, LangModule.LangLibraryStatic));
    }

    [Fact]
    public void Everything_on_the_screen_changes_with_the_language()
    {
        var words = new Dictionary<string, LangData> { ["play"] = new() { id = "play", en = "Play", ja = "あそぶ" } };
        Module.SetLangData(words);
        Module.SetLocalLangLibrary(Asian, ELangType.EN);
        StartInterface(new Package());
        var shown = new RectNode("shown", Screen).Add(new Label());
        shown.Node.Add(new UILangText { Key = "play" });
        var asleep = new RectNode("asleep", Screen) { Active = false }.Add(new Label());
        asleep.Node.Add(new TMPLangText { Key = "play" });
        Engine.Step();
        Assert.Equal("Play", shown.Text);

        Module.LangType = ELangType.JA;
        Assert.Equal(("あそぶ", "あそぶ"), (shown.Text, asleep.Text));
        Assert.Equal(("ja", 3), (Engine.GlyphCache.Language, Engine.Settings.GetInt("ELangType")));

        // A language that the build does not bring is not taken.
        Module.LangType = ELangType.RU;
        Assert.Equal((ELangType.EN, ELangType.JA, "あそぶ"), (Module.LangType, LangModule.LangTypeStatic, shown.Text));
        Assert.Equal(3, Engine.Settings.GetInt("ELangType"));
    }

    [Fact]
    public void Pictures_change_with_the_language_where_it_has_one()
    {
        var page = new Texture("signs", 8, 4);
        Sprite[] signs =
            [new("open", page, Box.At(0, 0, 4, 4), Vector2.Zero), new("ひらく", page, Box.At(4, 0, 4, 2), Vector2.Zero)];
        StartInterface(new Package().Add("uiatlas/signs.spriteatlas.engine3d", new SpriteAtlas("signs", signs)));
        Module.SetImageData(new() { ["sign"] = new() { en = ["open", "signs"], ja = ["ひらく", "signs"], zh_tw = ["", ""] } });
        Module.SetLocalLangLibrary(Asian, ELangType.EN);
        var image = new RectNode("sign", Screen).Add(new Image());
        image.Node.Add(new MLangImage { Key = "sign" });
        Engine.StepFor(0.2);
        Assert.Equal(("open", new Vector2(4, 4)), (image.Sprite!.Name, image.Rect.Size));
        Module.LangType = ELangType.JA;
        Engine.StepFor(0.2);
        Assert.Equal(("ひらく", new Vector2(4, 2)), (image.Sprite!.Name, image.Rect.Size));
        Module.LangType = ELangType.ZH_TW;
        image.Get<MLangImage>()!.Key = "unknown";
        Engine.StepFor(0.2);
        Assert.Equal("ひらく", image.Sprite!.Name);
        Assert.True(Lines.Have("str0:ひらく str1:signs"));
    }

    [Fact]
    public void Texts_take_their_arguments_and_survive_a_bad_translation()
    {
        Module.SetLangData(new() { ["time"] = new() { en = "{0} h\\n{1} min", ge = "{0} Std. {1", ja = "" } });
        Assert.Equal("2 h\n5 min", Module.GetFormat("time", ELangType.EN, 2, 5));
        Assert.Equal("{0} Std. {1", Module.GetFormat("time", ELangType.Ge, 2, 5));
        Assert.Equal("", Module.GetFormat("time", ELangType.JA, 2, 5));
        Assert.Equal(("{0} h\\n{1} min", "unknown"), (Module.Get("time", ELangType.EN), Module.Get("unknown")));
    }

    [Fact]
    public void The_framework_has_texts_of_its_own()
    {
        BuiltInTexts("""[{"id":"Sdk_And","en":"and","ja":"と","ko":""},{"id":"Sdk_And","en":"twice"},{"id":"True","ge":"Ja"}]""");
        var and = GFLangKey.Sdk_And;
        Assert.Equal(("and", "と", "", "and", "Sdk_Policy"), (
            GameFrameLang.Get(and), GameFrameLang.Get(and, ELangType.JA), GameFrameLang.Get(and, ELangType.KO),
            GameFrameLang.Get(and, ELangType.AR), GameFrameLang.Get(GFLangKey.Sdk_Policy)));
        Assert.True(Lines.Have("表[GFLanguageConfig]中有相同键(Sdk_And)"));

        var label = new RectNode("and", Screen).Add(new Label());
        label.Node.Add(new GFUILangText { Key = "Sdk_And" });
        Engine.Step();
        Assert.Equal("and", label.Text);

        Assert.Equal("Yes", GameFrameLang.Get(GameFrameLangKey.True));
        Engine.SystemLanguage = "zh-TW";
        Module.SetLocalLangLibrary(LocalELangLibrary.ZH_TW, ELangType.ZH_TW);
        Assert.Equal("確認", GameFrameLang.Get(GameFrameLangKey.True));
        // A question and its answers speak the same language.
        Module.SetLocalLangLibrary(LocalELangLibrary.Ge, ELangType.Ge);
        Assert.Equal(("Ja", "No"), (GameFrameLang.Get(GameFrameLangKey.True), GameFrameLang.Get(GameFrameLangKey.Fasle)));
    }

    void BuiltInTexts(string json) =>
        OpenBuiltIn(new BundleWriter("built in").Add(Package.Text("Config/GFLanguageConfig", json)).ToBytes());
}
