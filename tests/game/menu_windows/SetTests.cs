using Varnlake.Content;
using Varnlake.Tests.Level;
using Varnlake.Tests.UI;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.MenuWindows;

public sealed class SetTests : WindowTest
{
    public SetTests()
    {
        Begin(View<SetView>(), View<LoadView>());
        SampleGame.Begin();
        new Node("tools").Add<MyCustomTool>();
        Started<LangModule>().SetLocalLangLibrary(LocalELangLibrary.EN | LocalELangLibrary.JA, ELangType.EN);
    }

    [Fact]
    public void Settings_switch_and_close_once()
    {
        Note("StopComboFill", "Level_Pause_Close", "ResumeComboFill");
        var settings = Open<SetUI>(SetUI.FromMenu);
        Assert.DoesNotContain(["BtnHome", "BtnRestart", "BtnContinue", "BtnPrivacy", "BtnShake"], part => IsSeen(settings, part));

        // Only what can vibrate has a switch for it.
        settings.Get("BtnShake")!.Parent!.Active = true;
        Engine.StepFor(0.1);
        Click(settings.Get("BtnVoice")!);
        Click(settings.Get("BtnShake")!);
        Assert.Equal((false, false, true), (Player.Voice, Player.Vibrates, Player.Music));
        Assert.Equal((0, 0), (GlobalData.SoundGameVolume, GlobalData.Vibration));
        // A game that is killed now remembers.
        Assert.Contains("\"voice\":false", Player.ReadLocalData());
        Assert.Equal(
            (false, true, true), (IsSeen(settings, "VoiceOn"), IsSeen(settings, "VoiceOff"), IsSeen(settings, "MusicOn")));

        var close = settings.Get("BtnClose")!;
        Click(close);
        Click(close);
        Engine.Input.Type(Key.Escape);
        MsgDispatcher.SendMessage("OnGameSuccess");
        Engine.StepFor(1);
        Assert.Null(Module.GetUI<SetUI>());
        Assert.Equal(["StopComboFill", "Level_Pause_Close", "ResumeComboFill"], told);
        Assert.Equal(1, Engine.Clock.Scale);
    }

    [Fact]
    public void The_music_falls_silent_with_its_own_switch_and_with_the_one_for_all_sound()
    {
        var settings = Open<SetUI>(SetUI.FromMenu);
        (string Switch, float Music, float Sound)[] steps =
            [("BtnMusic", 0, 1), ("BtnVoice", 0, 0), ("BtnVoice", 0, 1), ("BtnMusic", 1, 1)];
        foreach (var (part, music, sound) in steps)
        {
            Click(settings.Get(part)!);
            Assert.Equal((music, sound), (GlobalData.MusicGameVolume, GlobalData.SoundGameVolume));
        }
    }

    /// <summary>Also when the program is killed right after it.</summary>
    [Fact]
    public void Whoever_pulls_at_a_volume_hears_it_and_finds_it_again()
    {
        var settings = Open<SetUI>(SetUI.FromMenu);
        foreach (var part in (string[])["BtnVoice", "BtnMusic"]) Click(settings.Get(part)!);
        Pull("MusicVolume", .4f);
        // Whoever wants silence keeps it.
        Assert.Equal((false, true), (Player.Voice, Player.Music));
        Pull("Volume", .25f);
        Pull("MusicVolume", .6f);
        Pull("MusicVolume", .5f);
        Assert.Equal((true, true), (Player.Voice, Player.Music));
        Assert.Equal((.25, .0625), (Round(GlobalData.MusicGameVolume), Round(GlobalData.SoundGameVolume)));
        Click(settings.Get("BtnClose")!);
        Engine.StepFor(1);
        Assert.Contains(UserDataKey.MusicVolume, File.ReadAllText(GamePath.Instance.UserDataPath + GameConst.UserDataFileName));
        Assert.Equal(GlobalData.MusicVolume, Open<SetUI>(SetUI.FromMenu).Get<Slider>("MusicVolume")!.Value);

        static double Round(float volume) => Math.Round(volume, 4);

        void Pull(string name, float to)
        {
            var slider = (RectNode)settings.Get(name)!;
            var end = slider.Box.Center with { X = slider.Box.Min.X + slider.Width * to };
            Engine.Input.Drag(slider.ToScreen(slider.Box.Center), slider.ToScreen(end), .2);
            Engine.StepFor(.5);
        }
    }

    [Fact]
    public void In_a_level_the_settings_lead_out_of_it_once()
    {
        Note("Level_Pause_Restart", "OnGameRestart", "SetPrevious");
        Game.insertPause = false;
        var settings = Open<SetUI>();
        var restart = settings.Get("BtnRestart")!;
        Click(restart);
        Click(restart);
        Engine.StepFor(1);
        Assert.Equal(["Level_Pause_Restart", "OnGameRestart", "SetPrevious"], told);
        Assert.Equal((GameState.Gaming, 4), (Game.GameState, Events.Hp));

        Player.IsChampion = true;
        settings = Open<SetUI>();
        Assert.False(IsSeen(settings, "BtnRestart"));
        Click(settings.Get("BtnHome")!);
        Engine.StepFor(1);
        Assert.Equal((GameState.Main, false), (Game.GameState, Player.IsChampion));
    }

    [Fact]
    public void Accounts_are_offered_only_where_one_can_log_in()
    {
        Settings.LoginOpen = 1;
        Assert.False(IsSeen(Open<SetUI>(SetUI.FromMenu), "BtnSave"));
        Module.CloseAllNow();
        AppContext.SetData(ServerConst.LoginServer, "http://127.0.0.1:9");
        try
        {
            var settings = Open<SetUI>(SetUI.FromMenu);
            // There are no friends on a desktop.
            Assert.Equal((true, false), (IsSeen(settings, "BtnSave"), IsSeen(settings, "BtnGoogle")));
            Click(settings.Get("BtnSave")!);
            Assert.True(Lines.Have("检查服务器连接时得状态"));
        }
        finally { AppContext.SetData(ServerConst.LoginServer, null); }
    }

    [Fact]
    public void The_back_key_closes_the_settings_and_then_belongs_to_the_game()
    {
        Note("AndroidBackKey");
        Open<SetUI>(SetUI.FromMenu);
        using (Engine.Pointer.Lock())
        {
            Engine.Input.Type(Key.Escape);
            Engine.StepFor(1);
        }
        Assert.Single(Module.UIList);
        Engine.Input.Type(Key.Escape);
        Engine.StepFor(1);
        Assert.Empty(Module.UIList);
        Assert.Empty(told);
        Engine.Input.Type(Key.Escape);
        Engine.StepFor(0.1);
        Assert.Equal(["AndroidBackKey"], told);
    }

    [Fact]
    public void Everything_changes_its_language_on_the_spot()
    {
        var (settings, loading) = (Open<SetUI>(SetUI.FromMenu), Open<LoadUI>(() => { }));
        string[] Seen() => [settings.Root.GetAllBelow<UILangText>()[0].Value, Text(loading, "FillTxt")];
        Assert.Equal(["Settings", "Loading..."], Seen());
        GameFrameEntry.GetModule<LangModule>().LangType = ELangType.JA;
        Assert.Equal(["設定", "読み込み中..."], Seen());
    }
}
