/*
 * Draws the editing marks of a text field as plain quads, placed by asking the label where its
 * characters stand. Show stores the positions and restarts the blink, EachFrame asks for a rebuild
 * only when the caret turns on or off, and Build makes the quads from what both left.
 */
namespace Awning;

/// <summary>
/// What shows over the text of a field while it is edited: the blinking caret, the selection, the line below a composition.
/// </summary>
public sealed class CaretMark : Graphic, IEachFrame
{
    const float Blink = 0.5f, Width = 6, Thickness = 3;

    Label? label;
    int caret, from, to, composed;
    double since;
    bool isLit;

    public CaretMark() => TakesHits = false;

    /// <summary>
    /// The composed characters count as standing just before the drawn caret: with the text's caret
    /// at 3 and 2 composing, it is drawn at 5 and the line runs from 3 to 5.
    /// </summary>
    internal void Show(Label on, bool visible, EditedText text, int composing)
    {
        (label, composed) = (on, composing);
        (caret, from, to) = (text.Caret + composing, text.From, text.To);
        Node.Active = visible;
        since = Engine.Clock.UnscaledTime;
        isLit = true;
        Color = on.Color;
        Changed();
        if (visible) TellSystem();
    }

    public void EachFrame()
    {
        // Lit in the first half of each second: 1.3 s after Show leaves 0.3, lit; 1.7 s leaves
        // 0.7, dark.
        var lit = (Engine.Clock.UnscaledTime - since) % (2 * Blink) < Blink;
        if (lit == isLit) return;
        isLit = lit;
        Changed();
    }

    protected override void Build(UiMesh into)
    {
        if (!label.Exists()) return;
        var at = label.CaretAt(caret);
        if (isLit) Add(into, at.Min.X - Width / 2, at.Min.Y, Width, at.Height, Color);
        if (to > from) Span(from, to, at.Height, Color.WithAlpha(0.35f));
        if (composed > 0) Span(caret - composed, caret, Thickness, Color);

        void Span(int first, int end, float height, Color color)
        {
            var left = label.CaretAt(first).Min.X;
            Add(into, left, at.Min.Y, label.CaretAt(end).Min.X - left, height, color);
        }
    }

    static void Add(UiMesh into, float x, float y, float width, float height, Color color) =>
        into.AddQuad(Box.At(x, y, width, height), Box.At(0, 0, 1, 1), color.Packed);

    /// <summary>The system's list of characters opens beside the caret.</summary>
    void TellSystem()
    {
        if (Engine.Window is not { } window) return;
        var at = label!.CaretAt(caret);
        Vector2 InWindow(Vector2 point) => Engine.Screen.ToWindow(label.Rect.ToScreen(point));
        var (low, high) = (InWindow(at.Min), InWindow(at.Max));
        // Sorted again, as the conversion may swap which corner is lower.
        window.SetTextInput(true, new Box(Vector2.Min(low, high), Vector2.Max(low, high)));
    }
}
