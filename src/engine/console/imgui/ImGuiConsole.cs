using ImGuiNET;

namespace Awning;

/// <summary>
/// The console on the screen, for builds that aren't given to players. Loads its native library when it is made.
/// </summary>
public sealed partial class ImGuiConsole : ConsoleBackend
{
    const float LetterHeight = 22;
    const ImGuiWindowFlags Fixed =
        ImGuiWindowFlags.NoResize | ImGuiWindowFlags.NoCollapse | ImGuiWindowFlags.NoSavedSettings
        | ImGuiWindowFlags.NoScrollbar | ImGuiWindowFlags.NoScrollWithMouse;

    readonly nint context = ImGui.CreateContext();
    readonly ImGuiFonts letters = new();
    readonly TextMarks marks = new();
    readonly Dictionary<string, Box> places = [];
    readonly Dictionary<string, int> seen = [];
    bool takesText;

    public ImGuiConsole()
    {
        var io = ImGui.GetIO();
        io.BackendFlags |= ImGuiBackendFlags.RendererHasVtxOffset;
        io.ConfigWindowsMoveFromTitleBarOnly = true;
        unsafe { io.NativePtr->IniFilename = null; }
        ImGuiLook.Apply(ImGui.GetStyle());
    }

    public override Vector2 PressedAt => ImGui.GetIO().MouseClickedPos[0];
    public override Vector2 Dragged => ImGui.GetIO().MouseDown[0] ? ImGui.GetMousePos() - PressedAt : Vector2.Zero;
    public override bool TakesKeys => takesText;

    protected override void BeginPass()
    {
        seen.Clear();
        rows.Clear();
        var io = ImGui.GetIO();
        // Drawn in real pixels, shown in units: letters stay sharp at every scale.
        var density = Scale * Engine.Screen.Density;
        letters.Prepare(MathF.Max(8, MathF.Round(LetterHeight * density)));
        io.FontGlobalScale = 1 / density;
        io.DisplaySize = Size;
        io.DeltaTime = MathF.Max(Engine.Clock.UnscaledDelta, 1e-4f);
        ImGuiInput.Feed(Engine.Input.Events, pixel => FromScreen(Engine.Screen.FromWindow(pixel)));
        ImGui.NewFrame();
    }

    protected override void EndPass(DrawList picture)
    {
        ImGui.Render();
        ImGuiPicture.Write(ImGui.GetDrawData(), letters.Page!, picture, Engine.Screen.Size, Scale);
        if (takesText == ImGui.GetIO().WantTextInput) return;
        takesText = !takesText;
        Engine.Window?.SetTextInput(takesText, default);
    }

    protected override Box OpenWindow(string title, Box place)
    {
        // Set only when a page moved it, or it could not be dragged.
        if (!places.TryGetValue(title, out var last) || last != place)
        {
            ImGui.SetNextWindowPos(place.Min);
            ImGui.SetNextWindowSize(place.Size);
        }
        ImGui.Begin(Name(title), Fixed);
        Enter();
        var corner = ImGui.GetWindowPos();
        return places[title] = new Box(corner, corner + place.Size);
    }

    protected override Vector2 OpenScroll(Vector2 position, float height)
    {
        var width = StartControl();
        ImGui.BeginChild(Name("scroll"), new Vector2(width, height));
        Enter();
        if (MathF.Abs(position.Y - ImGui.GetScrollY()) > 0.5f) ImGui.SetScrollY(position.Y);
        return new Vector2(ImGui.GetScrollX(), ImGui.GetScrollY());
    }

    protected override void Close(Group group)
    {
        var row = rows.Pop();
        if (group == Group.Window) ImGui.End();
        else if (group == Group.Scroll) ImGui.EndChild();
        else LeaveRow(row, hasFrame: group == Group.Frame);
        EndControl();
    }

    /// <summary>A name that tells equal texts of one pass apart.</summary>
    string Name(string text)
    {
        var count = seen[text] = seen.GetValueOrDefault(text) + 1;
        letters.Ask(text);
        // The part after the signs is the name; what is before them shows.
        return $"{marks.Read(text).Replace("##", "# #")}###{text}{count}";
    }

    public override void Dispose()
    {
        ImGui.DestroyContext(context);
        letters.Dispose();
        base.Dispose();
    }
}
