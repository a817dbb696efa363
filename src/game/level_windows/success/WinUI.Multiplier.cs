using System.Collections;

namespace Varnlake.UI.MainMenu;

// A pointer sweeps over five fields, and the one it is in says how many times the stars a video brings.
public abstract partial class WinUI
{
    const float Sweep = 2;

    /// <summary>For a bar without fields.</summary>
    const float Usual = 5;

    [Part] protected UIVideoBtn BtnAD;
    [Part] Label MultiTxt, MultiCoinTxt;
    [Part("Text_", 5)] Label[] Fields;
    [Part] RectNode pointer, pointers;

    readonly List<float> marks = [];
    float[] multipliers = [];
    Coroutine? following;

    /// <summary>Of the field that the pointer is in; beyond its ends that of the last one.</summary>
    protected float Multiplier => Player.HideVideoBtn ? 1 : multipliers.Length == 0 ? Usual : multipliers[Field];

    int Field
    {
        get
        {
            var next = marks.FindIndex(mark => mark > pointer.Anchored.X);
            return Math.Clamp((next < 0 ? marks.Count : next) - 1, 0, multipliers.Length - 1);
        }
    }

    void SetUpMultiplier()
    {
        multipliers = [.. ConfigMgr.Instance.setConfig.multiList.Select(times => (float)times)];
        for (var i = 0; i < Fields.Length; i++) Fields[i].Text = i < multipliers.Length ? $"X{multipliers[i]}" : "";
        while (pointers.Find($"p{marks.Count}") is RectNode mark) marks.Add(mark.Anchored.X);
        BtnAD.Node.Active = !Player.HideVideoBtn;
        if (!Player.HideVideoBtn && marks.Count > 1) StartPointer(marks[0], marks[^1]);
        following = Run(Follow());
    }

    /// <summary>Somewhere, and on to the right as fast as ever.</summary>
    void StartPointer(float left, float right)
    {
        var part = Engine.Current.Random.Value;
        pointer.Anchored = pointer.Anchored with { X = right - (right - left) * part };
        pointer.SlideXTo(right, Sweep * part).Then(() => Go(left, right));

        void Go(float to, float back) => pointer.SlideXTo(to, Sweep).Then(() => Go(back, to));
    }

    void StopPointer()
    {
        pointer.StopTweens();
        following?.Stop();
    }

    /// <summary>Whatever field the pointer enters nods, and so does what it would bring.</summary>
    IEnumerator Follow()
    {
        for (int field, last = -1; ; last = field)
        {
            field = multipliers.Length == 0 ? 0 : Field;
            if (field != last) ShowField(last < 0 ? null : Fields.ElementAtOrDefault(field));
            yield return null;
        }
    }

    void ShowField(Label? entered)
    {
        (MultiTxt.Text, MultiCoinTxt.Text) = ($"x{Multiplier}", ((int)(reward * Multiplier)).ToString());
        if (entered == null) return;
        entered.Node.Kick(1.25f);
        MultiCoinTxt.Node.Kick(1.15f);
    }
}
