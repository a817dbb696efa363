using System.Collections;

namespace Varnlake.UI.MainMenu;

// Now and then a win brings more, and that of a hard level always does: a pointer sweeps over five fields, and the one where the player
// stops it multiplies the stars.
public abstract partial class WinUI
{
    const float Sweep = 2;

    /// <summary>At the latest each of so many wins. Every time it would be a habit.</summary>
    const int Seldom = 3;

    /// <summary>For a bar without fields.</summary>
    const float Usual = 5;

    [Part] protected Button BtnAD;
    [Part] Label MultiTxt, MultiCoinTxt;
    [Part("Text_", 5)] Label[] Fields;
    [Part] RectNode pointer, pointers;

    readonly List<float> marks = [];
    float[] multipliers = [];
    Coroutine? following;

    /// <summary>When the pointer has left each field that it was in.</summary>
    readonly Dictionary<int, double> left = [];

    /// <summary>That the player sees marked. From the press on the button on it stays so.</summary>
    int marked = -1;

    protected bool OffersMore { get; } = Player.IsHard || Player.WinsUntilBonus <= 0;

    float Multiplier => multipliers.Length == 0 ? Usual : multipliers[Math.Max(0, marked)];

    /// <summary>The one that the pointer is in; beyond the ends the last one.</summary>
    int Entered
    {
        get
        {
            var next = marks.FindIndex(mark => mark > pointer.Anchored.X);
            return Math.Clamp((next < 0 ? marks.Count : next) - 1, 0, multipliers.Length - 1);
        }
    }

    void SetUpMultiplier()
    {
        multipliers = [.. Settings.multiList.Select(times => (float)times)];
        for (var i = 0; i < Fields.Length; i++) Fields[i].Text = i < multipliers.Length ? "X" + Tell(multipliers[i]) : "";
        while (pointers.Find($"p{marks.Count}") is RectNode mark) marks.Add(mark.Anchored.X);
        (BtnAD.Node.Active, Bar.Active) = (false, OffersMore);
        Player.WinsUntilBonus = OffersMore ? Seldom - 1 : Player.WinsUntilBonus - 1;
        if (!OffersMore) return;
        if (marks.Count > 1) pointer.Anchored = pointer.Anchored with { X = Engine.Current.Random.Range(marks[0], marks[^1]) };
        following = Run(Follow());
        Swing();
    }

    /// <summary>From where it is on to the right, as fast as ever.</summary>
    void Swing()
    {
        if (marks.Count < 2) return;
        var (left, right) = (marks[0], marks[^1]);
        Go(right, left, Sweep * (right - pointer.Anchored.X) / (right - left));

        // Evenly: a wheel that dawdles at its worst prizes would be rigged.
        void Go(float to, float back, double seconds) =>
            pointer.SlideXTo(to, seconds).Ease(Ease.Linear).Then(() => Go(back, to, Sweep));
    }

    void StopPointer()
    {
        pointer.StopTweens();
        following?.Stop();
    }

    /// <summary>
    /// Whatever field the pointer enters nods, and so does what it would bring. It stands still while the button is held down: what the
    /// player saw when he pressed is what he gets.
    /// </summary>
    IEnumerator Follow()
    {
        for (var isHeld = false; ;)
        {
            if (BtnAD.State == ControlState.Pressed != isHeld)
            {
                isHeld = !isHeld;
                if (isHeld) Catch();
                else Swing();
            }
            if (isHeld)
            {
                yield return null;
                continue;
            }
            var (before, now) = (marked, multipliers.Length == 0 ? 0 : Entered);
            marked = now;
            if (now != before)
            {
                left[before] = Now;
                ShowField(before < 0 ? null : Fields.ElementAtOrDefault(now));
            }
            yield return null;
        }
    }

    /// <summary>Eye and hand need a moment: whoever has aimed at a better field, which the pointer has left since, hits it.</summary>
    void Catch()
    {
        const double Moment = .35;
        const float Inside = .3f;
        pointer.StopTweens();
        var before = marked;
        // In this very frame it may have come into the next one.
        if (multipliers.Length > 0 && Entered != marked) (left[marked], marked) = (Now, Entered);
        var better = left.Where(field => field.Key >= 0 && field.Key + 1 < marks.Count && Now - field.Value <= Moment
            && multipliers[field.Key] > multipliers[marked]).Select(field => field.Key).ToList();
        if (better.Count > 0)
        {
            marked = better.MaxBy(field => multipliers[field]);
            // Just behind the line that it had crossed.
            var (first, last) = (marks[marked], marks[marked + 1]);
            var edge = (last - first) * Inside;
            pointer.Anchored = pointer.Anchored with { X = Math.Clamp(pointer.Anchored.X, first + edge, last - edge) };
        }
        if (marked != before) ShowField(Fields.ElementAtOrDefault(marked));
    }

    /// <summary>Half of the languages write a comma.</summary>
    static string Tell(float times) =>
        Lang("Ui.OneAndHalf") is ['1', var point, '5'] ? times.ToString().Replace('.', point) : times.ToString();

    void ShowField(Label? entered)
    {
        (MultiTxt.Text, MultiCoinTxt.Text) = ("x" + Tell(Multiplier), ((int)(reward * Multiplier)).ToString());
        if (entered == null) return;
        entered.Node.Kick(1.25f);
        MultiCoinTxt.Node.Kick(1.15f);
    }
}
