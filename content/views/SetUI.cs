using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

sealed class SetView : WindowView<SetUI>
{
    const float Width = 700, Half = 340, Gap = 20, Tight = 12, LinkHeight = 88;

    protected override RectNode Make() => View(
        Window("Ui.Settings", 840, "BtnClose",
            Down(Tight,
                Player(),
                Choice("thing_sound", "Ui.Sound", Width, Switch("VoiceOn", "VoiceOff").Called("BtnVoice"), Slide("Volume", Width - 60)),
                Choice("thing_music", "Ui.Music", Width, Switch("MusicOn", "MusicOff").Called("BtnMusic"), Slide("MusicVolume", Width - 60)),
                Choice("thing_shake", "Ui.Shake", Width, Switch("ShakeOn", "ShakeOff").Called("BtnShake")),
                Choice("thing_screen", "Ui.FullScreen", Width, Switch("ScreenOn", "ScreenOff").Called("BtnScreen"))),
            Button(Hue.Sky, "Ui.Quit", Width, LinkHeight).Called("BtnQuit").Off(),
            Accounts(),
            Down(Tight,
                Across(Gap, Link("Ui.Privacy", Half, 76).Called("BtnPrivacy"), Link("Ui.Terms", Half, 76).Called("BtnAggrement")),
                Across(Gap, Link("Ui.AdChoice", Half, 76).Called("BtnGDPR"), Link("Ui.Feedback", Half, 76).Called("BtnFeedBack"))),
            Button(Hue.Leaf, "Ui.Continue", Width).Called("BtnContinue"),
            Across(Gap,
                Button(Hue.Sky, "Ui.Restart", Half, 112).Called("BtnRestart"),
                Button(Hue.Sky, "Ui.Home", Half, 112).Called("BtnHome"))));

    static RectNode Player() => Row(Width, 120,
        Picture(Live("NameIcon", "land_1"), 84).AtLeft(20, 2),
        Text(Live("NameTxt", "Lena"), Style.Value, 420).Align(TextAlign.Left).AtLeft(126, 2),
        IconButton(Hue.Sky, "ic_pen", 84).AtRight(24, 2).Called("BtnName"));

    /// <summary>Ways to take the progress to another device.</summary>
    static RectNode Accounts() => Down(Tight,
        Button(Hue.Sky, "Ui.Save", Width, LinkHeight).Called("BtnSave"),
        Across(Gap,
            IconButton(Hue.Sky, "ic_friends", LinkHeight).Called("BtnFacebook"),
            IconButton(Hue.Sky, "ic_mail", LinkHeight).Called("BtnGoogle")).Called("Friends").Off()).Called("Accounts");
}
