using ImGuiNET;

namespace Awning;

/// <summary>
/// The console on the screen, for builds that aren't given to players. Loads its native library when it is made.
/// </summary>
public sealed partial class ImGuiConsole : ConsoleBackend
{
    const float LetterHeight = 26;
    const ImGuiWindowFlags Fixed =
        ImGuiWindowFlags.NoResize | ImGuiWindowFlags.NoCollapse | ImGuiWindowFlags.NoSavedSettings
        | ImGuiWindowFlags.NoScrollbar | ImGuiWindowFlags.NoScrollWithMouse;
    const ImGuiHoveredFlags Held = ImGuiHoveredFlags.AllowWhenBlockedByActiveItem;

    readonly nint context = ImGui.CreateContext();
    readonly ImGuiFonts letters = new();
    readonly TextMarks marks = new();
    readonly Dictionary<string, (string Name, Box Place)> places = [];
    readonly Func<Vector2, Vector2> fromWindow;
    readonly Dictionary<uint, Vector2> scrolls = [];
    readonly Dictionary<string, (string Text, uint Color)> labels = [];
    bool takesText, isScrolling;

    /// <summary>A control needs the way of the pointer for itself.</summary>
    bool isHeld, holds;

    public ImGuiConsole()
    {
        fromWindow = pixel => FromScreen(Engine.Screen.FromWindow(pixel));
        var io = ImGui.GetIO();
        io.BackendFlags |= ImGuiBackendFlags.RendererHasVtxOffset;
        io.ConfigWindowsMoveFromTitleBarOnly = true;
        unsafe { io.NativePtr->IniFilename = null; }
        ImGuiLook.Apply(ImGui.GetStyle());
    }

    public override bool TakesKeys => takesText;

    protected override void BeginPass()
    {
        rows.Clear();
        var io = ImGui.GetIO();
        // Drawn in real pixels, shown in units: letters stay sharp at every scale.
        var density = Scale * Engine.Screen.Density;
        letters.Prepare(MathF.Max(8, MathF.Round(LetterHeight * density)));
        io.FontGlobalScale = 1 / density;
        io.DisplaySize = Size;
        io.DeltaTime = MathF.Max(Engine.Clock.UnscaledDelta, 1e-4f);
        ImGuiInput.Feed(Engine.Input.Events, fromWindow);
        ImGui.NewFrame();
        (isHeld, holds) = (holds, false);
        if (ImGui.IsMouseClicked(ImGuiMouseButton.Left)) isScrolling = false;
    }

    protected override void EndPass(DrawList picture)
    {
        ImGui.Render();
        ImGuiPicture.Write(ImGui.GetDrawData(), letters.Page!, picture, Engine.Screen, Scale);
        if (takesText == ImGui.GetIO().WantTextInput) return;
        takesText = !takesText;
        Engine.Window?.SetTextInput(takesText, default);
    }

    protected override Box OpenWindow(string title, Box place)
    {
        // Set only when a page moved it, or it could not be dragged.
        var isKnown = places.TryGetValue(title, out var last);
        if (!isKnown || last.Place != place)
        {
            ImGui.SetNextWindowPos(place.Min);
            ImGui.SetNextWindowSize(place.Size);
        }
        var name = isKnown ? last.Name : LabelOf(title).Text + title;
        ImGui.Begin(name, Fixed);
        Enter();
        var corner = ImGui.GetWindowPos();
        place = new Box(corner, corner + place.Size);
        places[title] = (name, place);
        return place;
    }

    protected override Vector2 OpenScroll(Vector2 position, float height)
    {
        var width = StartControl();
        var name = ImGui.GetID("scroll");
        ImGui.BeginChild(name, new Vector2(width, height));
        Enter();
        // Set only when a page moved it, or the player could not.
        if (!scrolls.TryGetValue(name, out var last) || last != position)
        {
            ImGui.SetScrollY(position.Y);
            return scrolls[name] = position;
        }
        DragContent();
        return scrolls[name] = new Vector2(0, ImGui.GetScrollY());
    }

    /// <summary>As a finger does it. What it lets go of then has not been pressed.</summary>
    void DragContent()
    {
        var pressedAt = ImGui.GetIO().MouseClickedPos[0];
        var place = Box.At(ImGui.GetWindowPos().X, ImGui.GetWindowPos().Y, ImGui.GetWindowWidth(), ImGui.GetWindowHeight());
        if (ImGui.GetScrollMaxY() == 0 || isHeld || !ImGui.IsMouseDragging(ImGuiMouseButton.Left)) return;
        if (!place.Contains(pressedAt + new Vector2(ImGui.GetStyle().ScrollbarSize, 0)) || !ImGui.IsWindowHovered(Held)) return;
        ImGui.SetScrollY(ImGui.GetScrollY() - ImGui.GetIO().MouseDelta.Y);
        isScrolling = true;
    }

    protected override void Close(Group group)
    {
        var row = rows.Pop();
        if (group == Group.Window) ImGui.End();
        else if (group == Group.Scroll) ImGui.EndChild();
        else LeaveRow(row, hasFrame: group == Group.Frame);
        EndControl();
    }

    /// <summary>
    /// A text as the library wants it, in the color it begins with. What follows the signs is its name; what is before them
    /// shows.
    /// </summary>
    (string Text, uint Color) LabelOf(string text)
    {
        if (labels.TryGetValue(text, out var label)) return label;
        if (labels.Count > 1000) labels.Clear();
        letters.Ask(text);
        var shown = marks.Read(text).Replace("##", "# #") + "###";
        return labels[text] = (shown, ColorOf(marks.Spans.FindLast(static s => s.Start == 0)));
    }

    public override void Dispose()
    {
        ImGui.DestroyContext(context);
        letters.Dispose();
        base.Dispose();
    }
}
