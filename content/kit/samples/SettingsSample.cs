using static Varnlake.Content.Kit;

namespace Varnlake.Content;

static class SettingsSample
{
    public static RectNode Make() => View(
        MenuSample.Scene(), Dark(),
        Window("Ui.Settings", 800, 1010,
            CloseButton().AtTopRight(-30, -34),
            Choice("thing_sound", "Ui.Sound", 668, Switch("VoiceOn", "VoiceOff")).AtTop(222),
            Choice("thing_music", "Ui.Music", 668, Switch("MusicOn", "MusicOff")).AtTop(338),
            Choice("thing_shake", "Ui.Shake", 668, Off(Switch("ShakeOn", "ShakeOff"))).AtTop(454),
            Row(668, 100,
                Picture("land_1", 84).AtLeft(20, 2), Text("Lena", 42, 340).Align(TextAlign.Left).AtLeft(122, 2),
                IconButton(Hue.Sky, "ic_pen", 76).AtRight(22, 3)).AtTop(570),
            Across(28, Button(Hue.Sky, "Ui.Feedback", 320, 120), Button(Hue.Coral, "Ui.Home", 320, 120)).AtBottom(184),
            Across(60, Text("Ui.Privacy", 30, 200).Quiet(), Text("Ui.Terms", 30, 200).Quiet()).AtBottom(98)).At(0, 20));

    static RectNode Off(RectNode toggle)
    {
        toggle.Find("ShakeOn")!.LocalScale = Vector3.Zero;
        return toggle;
    }

    static RectNode Quiet(this RectNode text) => text.Tinted(Style.OnPaperQuiet);
}
