using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>The pause. Going on is the loud button; before leaving, the sheet says what that costs.</summary>
sealed class GameSetView : WindowView<GameSetUI>
{
    const float Width = 700, Half = 340, Gap = 20, Tight = 12;

    protected override RectNode Make()
    {
        var window = Window("Ui.Pause", 840, "BtnClose",
            Down(Tight,
                Choice("thing_sound", "Ui.Sound", Width, Switch("VoiceOn", "VoiceOff").Called("BtnVoice"), Slide("Volume", Width - 60)),
                Choice("thing_music", "Ui.Music", Width, Switch("MusicOn", "MusicOff").Called("BtnMusic"), Slide("MusicVolume", Width - 60)),
                Choice("thing_shake", "Ui.Shake", Width, Switch("ShakeOn", "ShakeOff").Called("BtnShake")),
                Button(Hue.Sky, "Ui.PlayedBefore", Width, 88).Called("BtnSave").Off(),
                Across(Gap, Link("Ui.Privacy", Half, 76).Called("BtnPrivacy"), Link("Ui.Terms", Half, 76).Called("BtnAggrement")),
                Across(Gap, Link("Ui.AdChoice", Half, 76).Called("BtnGDPR"), Link("Ui.Feedback", Half, 76).Called("BtnFeedBack"))).Called("OriginBg"),
            GivingUp.Losses().Off(), GivingUp.Streak("Ui.StreakLost").Off(),
            Down(Gap, GoOn("BtnContinue"),
                Text(Live("CostsTxt", "Restarting costs a life."), 40, Width, 2),
                Across(Gap, Out("Ui.Restart", 0).Called("BtnRestart"), Out("Ui.Home", 1).Called("BtnHome"))).Called("BtnGroup_1"),
            Leave("BtnGroup_2", "Ui.Restart", "_Restart"), Leave("BtnGroup_3", "Ui.Home", "_Home"));
        // The title changes with the question.
        window.GetBelow<UILangText>(inactiveToo: true)!.Node.Name = "Tittle";
        return View(window);
    }

    /// <summary>With what it costs on its corner.</summary>
    static RectNode Out(string words, int number)
    {
        var way = Button(Hue.Sky, words, Half, 112);
        GivingUp.LifeCost(number).SetParent(way);
        return way;
    }

    static RectNode GoOn(string name) => Button(Hue.Leaf, "Ui.KeepPlaying", Width, 150).Called(name);

    static RectNode Leave(string name, string words, string way) => Down(Gap,
        GoOn("BtnContinue" + way), Button(Hue.Sky, words, Half, 100).Called("BtnClose" + way)).Called(name).Off();
}
