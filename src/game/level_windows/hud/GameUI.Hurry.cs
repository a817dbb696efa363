using System.Collections;

namespace Varnlake.UI.MainMenu;

// The last seconds are to be felt: red digits that beat, a clock that can be heard, and at the very end a glow all round.
public sealed partial class GameUI
{
    const int HurrySeconds = 10, GlowSeconds = 5;

    /// <summary>On a wall of the opposite color less of it would only look gray.</summary>
    const float GlowAlpha = .5f;

    [Part] Image HurryFill;
    [Part] EdgeGlow HurryGlow;

    static readonly Color HurryDigits = Color.Parse("FF4B3E"), HurryLine = Color.Parse("7A1420");

    TextStyle calmDigits;
    bool isHurried;

    /// <summary>Not while the clock stands, whatever the reason. Only a time that is up stays red, behind the window that says so.</summary>
    bool IsHurry => HasLimit && (gameDuration <= 0
        || gameDuration <= HurrySeconds && freezeTime <= 0 && Game.TimeRuns && !Game.insertPause);

    void SetUpHurry()
    {
        calmDigits = CountDownTxt.Style;
        ShowHurry(false);
        Listen(GameEvent.ResumeComboFill, Hurry);
    }

    void Hurry()
    {
        if (!isHurried && IsHurry) Run(WhileInHurry());
    }

    IEnumerator WhileInHurry()
    {
        ShowHurry(true);
        while (IsHurry) yield return null;
        ShowHurry(false);
    }

    void ShowHurry(bool isOn)
    {
        isHurried = isOn;
        (CountDownTxt.Color, CountDownTxt.Style) = isOn ? (HurryDigits, calmDigits with { Line = HurryLine }) : (Color.White, calmDigits);
        HurryFill.StopTweens();
        HurryGlow.StopTweens();
        HurryGlow.SetAlpha(0);
        if (isOn) HurryFill.FadeTo(1, .25);
        else HurryFill.SetAlpha(0);
    }

    /// <summary>One of the last seconds begins.</summary>
    void BeatHurry()
    {
        Hurry();
        CountDownTxt.Node.ScaleTo(1.25f, .15).Legs(2, backAndForth: true);
        PlaySound(AudioParams.Tick);
        if (gameDuration > GlowSeconds) return;
        HurryGlow.FadeTo(GlowAlpha, .25).Then(() => HurryGlow.FadeTo(0, .65).Ease(Ease.InOutQuad));
        After(.5f, () =>
        {
            if (isHurried) PlaySound(AudioParams.Tock);
        });
    }
}
