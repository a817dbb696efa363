using ImGuiNET;

namespace Awning;

/// <summary>Colors and measures of the console, large enough for a finger.</summary>
static class ImGuiLook
{
    public static readonly Color Plain = Color.Parse("#D5DEE8"), Strong = Color.White;
    public static readonly Color Lit = Color.Parse("#2490A6"), Line = Color.Parse("#43566C");
    static readonly Color Sheet = Color.Parse("#16212EF0"), Tile = Color.Parse("#2B3B4E"), Over = Color.Parse("#3A4F68");

    public static void Apply(ImGuiStylePtr style)
    {
        style.WindowPadding = new Vector2(8, 4);
        style.FramePadding = new Vector2(4, 5);
        style.ItemSpacing = new Vector2(6, 5);
        style.WindowRounding = style.ChildRounding = 10;
        style.FrameRounding = 6;
        style.ScrollbarSize = 22;
        style.GrabMinSize = 22;
        style.AntiAliasedLinesUseTex = false;
        style.SelectableTextAlign = new Vector2(0, 0.5f);
        foreach (var (part, color) in (ReadOnlySpan<(ImGuiCol, Color)>)
        [
            (ImGuiCol.WindowBg, Sheet), (ImGuiCol.Border, Line), (ImGuiCol.TitleBg, Tile), (ImGuiCol.TitleBgActive, Lit),
            (ImGuiCol.FrameBg, Tile), (ImGuiCol.FrameBgHovered, Over), (ImGuiCol.CheckMark, Strong),
            (ImGuiCol.Button, Tile), (ImGuiCol.ButtonHovered, Over), (ImGuiCol.ButtonActive, Lit),
            (ImGuiCol.Header, Lit), (ImGuiCol.HeaderHovered, Over), (ImGuiCol.HeaderActive, Lit),
            (ImGuiCol.SliderGrab, Lit), (ImGuiCol.SliderGrabActive, Strong), (ImGuiCol.ScrollbarBg, default),
        ])
            style.Colors[(int)part] = new Vector4(color.R, color.G, color.B, color.A);
    }
}
