using System.Globalization;
using System.Text;

namespace Awning;

/// <summary>
/// One line of text while it is edited: the caret, the selection between it and an anchor, and the longest it may get.
/// What looks like one character is one, however many codes it has.
/// </summary>
sealed class EditedText
{
    public string Text { get; private set; } = "";
    public int Caret { get; private set; }
    public int Anchor { get; private set; }

    /// <summary>In characters; 0 is any.</summary>
    public int Limit { get; set; }

    /// <summary>What may be inserted; none is anything.</summary>
    public Func<Rune, bool>? Accepts { get; set; }

    public int From => Math.Min(Caret, Anchor);
    public int To => Math.Max(Caret, Anchor);
    public string Selected => Text[From..To];

    /// <summary>All new, with the caret at its end.</summary>
    public void Set(string text)
    {
        Text = Fitting(text, 0, null);
        Caret = Anchor = Text.Length;
    }

    /// <summary>
    /// Puts text in the place of the selection, as much as is accepted and the limit allows. Line ends and the like are left out.
    /// </summary>
    public void Insert(string text)
    {
        var rest = Text.Remove(From, To - From);
        var added = Fitting(text, new StringInfo(rest).LengthInTextElements, Accepts);
        if (added == "" && text != "") return;
        var caret = From + added.Length;
        Text = rest.Insert(From, added);
        Caret = Anchor = caret;
    }

    public void MoveTo(int index, bool select)
    {
        Caret = Math.Clamp(index, 0, Text.Length);
        if (!select) Anchor = Caret;
    }

    /// <summary>A character further; without selecting, first to the edge of what is selected.</summary>
    public void Move(bool ahead, bool select)
    {
        if (!select && Caret != Anchor) MoveTo(ahead ? To : From, select);
        else MoveTo(Next(ahead), select);
    }

    /// <summary>The selection, or the character beside the caret.</summary>
    public void Erase(bool ahead)
    {
        if (Caret == Anchor) Caret = Next(ahead);
        Insert("");
    }

    public void SelectAll() => (Anchor, Caret) = (0, Text.Length);

    int Next(bool ahead)
    {
        if (ahead) return Caret + StringInfo.GetNextTextElementLength(Text, Caret);
        var before = 0;
        for (var at = 0; at < Caret; at += StringInfo.GetNextTextElementLength(Text, at)) before = at;
        return before;
    }

    string Fitting(string text, int present, Func<Rune, bool>? accepts)
    {
        var fitting = new StringBuilder();
        foreach (var rune in text.EnumerateRunes())
            if (!Rune.IsControl(rune) && accepts?.Invoke(rune) != false) fitting.Append(rune);
        text = fitting.ToString();
        if (Limit <= 0) return text;
        var characters = new StringInfo(text);
        var free = Math.Max(0, Limit - present);
        return characters.LengthInTextElements <= free ? text : free == 0 ? "" : characters.SubstringByTextElements(0, free);
    }
}
