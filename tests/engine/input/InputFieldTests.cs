/*
 * Plays presses, keys and text to a single input field and checks its text, hint, caret and
 * selection. The constructor puts the field on a canvas with a label and a hint, and collects each
 * change the field tells in one list. The field takes typing only while it is being edited, so
 * tests first click it or select its text by code. Keys sends strokes through Play, while With
 * packs a held key and others into one frame.
 */
namespace Awning.Tests;

public class InputFieldTests : Headless
{
    readonly InputField field;
    readonly List<string> heard = [];

    public InputFieldTests()
    {
        var canvas = Canvas.ForScreen().Rect;
        canvas.Add<HitTester>();
        var rect = new RectNode("field", canvas) { Size = new Vector2(600, 100) };
        rect.Add<EmptyGraphic>();
        field = rect.Add<InputField>();
        // The label must not take the press away from the field that lies behind it.
        field.Label = new RectNode("text", rect).Stretch().Add(new Label { TakesHits = false, Align = TextAlign.Left });
        field.Hint = new Node("hint", rect);
        field.Changed.Add(heard.Add);
    }

    void Keys(params Key[] keys) => Play(i => { foreach (var key in keys) i.Type(key); });

    /// <summary>All within one frame, as fast fingers do it.</summary>
    void With(Key held, params Key[] keys)
    {
        // The held key goes down and up again before the only step. The strokes between must count
        // as made with it, although it is up by the end of the frame.
        Engine.Input.Push(new InputEvent(InputKind.KeyDown, Key: held));
        foreach (var key in keys) Engine.Input.Type(key);
        Engine.Input.Push(new InputEvent(InputKind.KeyUp, Key: held));
        Engine.Step();
    }

    [Fact]
    public void Typing_needs_a_press_and_goes_nowhere_else()
    {
        // Nothing has been pressed yet, so the text goes nowhere and the hint stays.
        Play(i => i.Type("x"));
        Assert.Equal(("", true), (field.Text, field.Hint!.Active));
        Play(i => { i.Click(field.Node); i.Type("An"); i.Type("n"); });
        Assert.Equal(("Ann", false), (field.Text, field.Hint.Active));
        // The first Escape only ends the editing and is hidden from the game. The second finds no
        // field being edited and reaches it.
        Engine.Input.Type(Key.Escape);
        Engine.Step();
        Assert.False(Engine.Input.Keyboard.WentDown(Key.Escape));
        Assert.False(field.IsEditing);
        Engine.Input.Type(Key.Escape);
        Engine.Step();
        Assert.True(Engine.Input.Keyboard.WentDown(Key.Escape));
        field.Text = "Bo";
        // The same text again is no change, so "Bo" is heard once.
        field.Text = "Bo";
        Assert.Equal(["An", "Ann", "Bo"], heard);
    }

    [Fact]
    public void Carets_selections_and_the_clipboard_work_on_whole_characters()
    {
        field.Limit = 8;
        // The family is one character on screen but eight UTF-16 units. With the "a" that makes
        // nine, so a limit of 8 counted in units would have cut it off.
        Play(i => { i.Click(field.Node); i.Type("a👩‍👩‍👧é"); });
        // Left steps over the é, and a single Backspace removes the whole family.
        Keys(Key.Left, Key.Backspace);
        Assert.Equal("aé", field.Text);
        Keys(Key.Home, Key.Delete);
        Play(i => i.Type("bcd"));
        Assert.Equal("bcdé", field.Text);
        // The caret stands behind the typed "bcd", so two steps left with Shift select "cd".
        With(Key.Shift, Key.Left, Key.Left);
        With(Key.Control, Key.X);
        Assert.Equal(("bé", "cd"), (field.Text, Engine.Input.Clipboard));
        // The line break and the tab are dropped. Of the nine digits only six fit, as "bé" already
        // takes two of the eight places.
        Engine.Input.Clipboard = "12\n345\t6789";
        Keys(Key.End);
        With(Key.Control, Key.V);
        Assert.Equal("bé123456", field.Text);
        With(Key.Control, Key.A);
        Play(i => i.Type("new"));
        Assert.Equal("new", field.Text);
    }

    [Fact]
    public void Letters_that_do_not_belong_change_nothing()
    {
        field.Accepts = rune => rune.Value is >= 'a' and <= 'z';
        // Text set by code is not held against Accepts, which forbids the capital, the space and
        // the digit.
        field.Text = "No 1";
        Play(i => { i.Click(field.Node); i.Type(Key.End); i.Type("_"); i.Type("b é!c"); });
        Assert.Equal("No 1bc", field.Text);
        With(Key.Control, Key.A);
        // All is selected, but the refused 7 must not delete it, and no third change may be heard.
        Play(i => i.Type("7"));
        Assert.Equal(["No 1", "No 1bc"], heard);
    }

    [Fact]
    public void The_first_press_selects_all_and_the_next_places_the_caret_but_not_a_double_click()
    {
        field.Text = "old";
        Play(i => i.Click(field.Node));
        Play(i => i.Type("mmmmmmmmmm"));
        var label = field.Label!;
        // Gives the place on the screen of the caret before the character with this index, so that
        // presses hit it whatever the font's widths.
        Vector2 At(int index) => label.Rect.ToScreen(label.CaretAt(index).Center);
        // The field is being edited by now, so this press places the caret instead of selecting
        // all.
        Play(i => i.Click(At(3).X, At(3).Y));
        Play(i => i.Type("-"));
        Assert.Equal("mmm-mmmmmmm", field.Text);
        // Of the eleven characters, those from 4 on are the seven behind the dash.
        Play(i => i.Drag(At(4), At(11), 0.1));
        Keys(Key.Delete);
        Assert.Equal("mmm-", field.Text);
        // Two clicks at the same place within a short time select all, so "new" replaces
        // everything.
        for (var press = 0; press < 2; press++) Play(i => i.Click(At(1).X, At(1).Y));
        Play(i => i.Type("new"));
        Assert.Equal("new", field.Text);
    }

    /// <summary>Whether the player or the window around the field has begun.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Once_all_is_selected_a_press_places_the_caret_and_a_drag_selects_from_where_it_began(bool isPressed)
    {
        field.Text = "0123456789";
        var label = field.Label!;
        Vector2 At(int index) => label.Rect.ToScreen(label.CaretAt(index).Center);
        if (isPressed) Play(i => i.Click(field.Node));
        else field.SelectAll();
        // Long enough that the next press does not make a double click with the one before.
        Engine.StepFor(2);
        Play(i => { i.Click(At(3).X, At(3).Y); i.Type("-"); });
        Assert.Equal("012-3456789", field.Text);
        Engine.Pointer.Select(null);
        // The field was left, so the drag is a first press again. It must select just 4 to 7, the
        // "345", and not everything.
        Play(i => i.Drag(At(4), At(7), .1));
        Keys(Key.Delete);
        Assert.Equal("012-6789", field.Text);
    }

    [Fact]
    public void A_composition_shows_at_the_caret_and_counts_once_it_is_done()
    {
        Play(i => { i.Click(field.Node); i.Type("ab"); i.Type(Key.Left); });
        Play(i => i.Push(new InputEvent(InputKind.Composition, Text: "ni")));
        // While a composition is open, Backspace belongs to the input method and leaves both texts
        // as they are.
        Keys(Key.Backspace);
        Assert.Equal(("anib", "ab"), (field.Label!.Text, field.Text));
        // The finished text takes the place of "ni" at the caret between a and b.
        Play(i => i.Type("你"));
        Assert.Equal(("a你b", "a你b"), (field.Label.Text, field.Text));
        // An input method that has only been put away.
        field.SelectAll();
        // An empty composition brings no text and must not delete what is selected.
        Play(i => i.Push(new InputEvent(InputKind.Composition)));
        field.Node.Active = false;
        Play(i => i.Type("c"));
        Assert.Equal((false, "a你b"), (field.IsEditing, field.Text));
        Assert.Empty(Errors);
    }

    [Fact]
    public void An_edited_field_draws_its_caret_without_garbage()
    {
        Play(i => { i.Click(field.Node); i.Type("abc"); });
        var mark = field.Label!.Node.GetBelow<CaretMark>()!;
        // The caret is a single rectangle with four corners.
        Assert.Equal(4, mark.Mesh.Count);
        // Two seconds of frames come first, so that one-time costs are not measured.
        Engine.StepFor(2);
        Assert.Equal(0, Garbage.OfFrames(() => Engine.Step()));
    }
}
