using System.Text;

namespace Awning;

/// <summary>
/// A line of text that the player edits once it is pressed, until he presses elsewhere, Enter or Escape.
/// Its label shows the text as typed and shrinks to hold it. Listeners hear of every change, also by code.
/// </summary>
public sealed class InputField : Control, IDragHandler, ITextTarget
{
    /// <summary>Seconds between the halves of a double click, and how far the pointer may move meanwhile.</summary>
    const double Twice = .35;
    const float Still = 12;

    static readonly (double, Vector2) Never = (double.MinValue, default);

    [Saved] Label? label;
    [Saved] Node? hint;
    [Saved] CaretMark? mark;
    [Saved] string text = "";
    [Saved] int limit;
    readonly EditedText edited = new();
    string composition = "";

    /// <summary>The last press has selected all. Dragged on, it begins a selection where it was.</summary>
    bool hasTakenAll;

    (double Time, Vector2 Place) pressed = Never;

    public InputField() => (Changed, Submitted, Cancelled, Refused) = (new(this), new(this), new(this), new(this));

    public Signal<string> Changed { get; }

    /// <summary>The player has pressed Enter.</summary>
    public Signal<string> Submitted { get; }

    /// <summary>The player has pressed Escape.</summary>
    public Signal<string> Cancelled { get; }

    /// <summary>The player has typed or pasted this, and not all of it is accepted.</summary>
    public Signal<string> Refused { get; }
    public bool IsEditing { get; private set; }

    public string Text
    {
        get => text;
        set
        {
            Alive();
            edited.Limit = limit;
            edited.Set(value ?? "");
            Show();
        }
    }

    /// <summary>Longest text in characters; 0 is any.</summary>
    public int Limit { get => limit; set { Alive(); edited.Limit = limit = value; } }

    /// <summary>Letters that may be typed and pasted; none is any. A text set by code is taken as it is.</summary>
    public Func<Rune, bool>? Accepts { get => edited.Accepts; set => edited.Accepts = value; }

    public Label? Label
    {
        get => label;
        set
        {
            label = value;
            if (value != null) (value.ReadsMarks, value.Shrinks, value.Wraps) = (false, true, false);
            Show();
        }
    }

    /// <summary>Shown while there is no text.</summary>
    public Node? Hint
    {
        get => hint;
        set
        {
            hint = value;
            Show();
        }
    }

    protected override void OnCreated()
    {
        edited.Limit = limit;
        edited.Set(text);
        Show();
    }

    protected override void OnDisabled()
    {
        EndEditing();
        base.OnDisabled();
    }

    // ---- by pointer

    public override void OnPress(PointerEvent e)
    {
        base.OnPress(e);
        var begins = !IsEditing;
        // Still the selected one, but hidden or left since: then nobody tells it again.
        if (IsSelected) OnSelect();
        var (before, now) = (pressed, Engine.Clock.UnscaledTime);
        pressed = (now, e.Position);
        var isTwice = composition == "" && now - before.Time < Twice && Vector2.Distance(e.Position, before.Place) < Still;
        // The press that begins selects all, so that one types a new text over the old one. So does a double click.
        hasTakenAll = begins || isTwice;
        if (!Interactable || begins) return;
        if (isTwice) SelectAll();
        else PlaceCaret(e.Position, select: Engine.Input.Keyboard.IsDown(Key.Shift));
    }

    public void OnDragBegin(PointerEvent e)
    {
        if (hasTakenAll) PlaceCaret(e.PressPosition, select: false);
        PlaceCaret(e.Position, select: true);
    }

    public void OnDrag(PointerEvent e) => PlaceCaret(e.Position, select: true);

    void PlaceCaret(Vector2 place, bool select)
    {
        if (!label.Exists() || composition != "") return;
        edited.MoveTo(label.IndexAt(label.Rect.ToLocal(place)), select);
        Show();
    }

    public override void OnSelect()
    {
        if (!Interactable || !label.Exists() || IsEditing) return;
        IsEditing = true;
        edited.SelectAll();
        Engine.Input.Keyboard.Target = this;
        mark = mark.Exists() ? mark : new RectNode("Caret", label.Rect).Stretch().Add<CaretMark>();
        Show();
    }

    /// <summary>The player has pressed something that belongs to it, and types on at its end.</summary>
    public void GoOn()
    {
        Engine.Pointer.Select(Node);
        edited.MoveTo(text.Length, select: false);
        Show();
    }

    /// <summary>Whatever the player types takes the place of the text.</summary>
    public void SelectAll()
    {
        Engine.Pointer.Select(Node);
        edited.SelectAll();
        Show();
    }

    public override void OnDeselect() => EndEditing();

    void EndEditing()
    {
        if (!IsEditing) return;
        IsEditing = false;
        composition = "";
        Engine.Input.Keyboard.Target = null;
        Engine.Window?.SetTextInput(false, default);
        Show();
    }

    // ---- by keys

    void ITextTarget.OnTyped(in InputEvent e, bool shift, bool command)
    {
        pressed = Never;
        if (e.Kind == InputKind.Composition)
        {
            if (e.Text != "" && edited.Selected != "") edited.Insert("");
            composition = e.Text;
        }
        else if (e.Kind == InputKind.Text)
        {
            composition = "";
            Insert(e.Text);
        }
        // While the input method puts a character together, keys are its business.
        else if (composition == "")
        {
            if (command) Command(e.Key);
            else Press(e.Key, shift);
        }
        Show();
    }

    void Press(Key key, bool select)
    {
        if (key is Key.Left or Key.Right) edited.Move(key == Key.Right, select);
        else if (key is Key.Home or Key.End) edited.MoveTo(key == Key.Home ? 0 : text.Length, select);
        else if (key is Key.Backspace or Key.Delete) edited.Erase(key == Key.Delete);
        else if (key is Key.Enter or Key.Escape) Engine.Pointer.Select(null);
        if (key == Key.Enter) Submitted.Raise(text);
        else if (key == Key.Escape) Cancelled.Raise(text);
    }

    void Command(Key key)
    {
        if (key is Key.C or Key.X && edited.Selected != "") Engine.Input.Clipboard = edited.Selected;
        if (key == Key.X) edited.Insert("");
        if (key == Key.V) Insert(Engine.Input.Clipboard);
        if (key == Key.A) edited.SelectAll();
    }

    void Insert(string typed)
    {
        edited.Insert(typed);
        // Nobody misses the end of a line.
        var letters = typed.EnumerateRunes().Where(static letter => !Rune.IsControl(letter));
        if (Accepts != null && !letters.All(Accepts)) Refused.Raise(typed);
    }

    // ---- look

    /// <summary>Brings everything to the state of the edited text, then tells of a change.</summary>
    void Show()
    {
        if (label.Exists()) label.Text = edited.Text.Insert(edited.Caret, composition);
        if (hint.Exists()) hint.Active = edited.Text == "" && composition == "";
        if (mark.Exists()) mark.Show(label!, IsEditing, edited, composition.Length);
        if (text == edited.Text) return;
        text = edited.Text;
        Changed.Raise(text);
    }
}
