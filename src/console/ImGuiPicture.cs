using ImGuiNET;

namespace Awning;

/// <summary>Turns what the console has drawn into a draw list of the engine.</summary>
static unsafe class ImGuiPicture
{
    public static void Write(ImDrawDataPtr from, Texture letters, DrawList into, Screen screen, float scale)
    {
        var flat = Matrix4x4.CreateOrthographicOffCenterLeftHanded(0, screen.Width, 0, screen.Height, -1, 1);
        var camera = into.Add(new DrawCamera(Matrix4x4.Identity, flat, null));
        for (var i = 0; i < from.CmdListsCount; i++) Write(from.CmdListsRange[i], letters, into, camera, screen, scale);
    }

    static void Write(ImDrawListPtr list, Texture letters, DrawList into, int camera, Screen screen, float scale)
    {
        var first = into.Vertices.Length;
        var corners = new ReadOnlySpan<ImDrawVert>((void*)list.VtxBuffer.Data, list.VtxBuffer.Size);
        var placed = into.TakeVertices(corners.Length);
        var plain = ImGui.GetFontTexUvWhitePixel();
        for (var i = 0; i < corners.Length; i++)
        {
            var (at, corner) = (corners[i].pos * scale, corners[i]);
            if (corner.uv != plain) at = ToPixel(at * screen.Density) / screen.Density;
            at.Y = screen.Height - at.Y;
            placed[i] = new DrawVertex { Position = new Vector3(at, 0), Color = corner.col, Uv = corner.uv };
        }
        var order = new ReadOnlySpan<ushort>((void*)list.IdxBuffer.Data, list.IdxBuffer.Size);
        for (var i = 0; i < list.CmdBuffer.Size; i++)
        {
            var command = list.CmdBuffer[i];
            var start = into.Indices.Length;
            var indices = into.TakeIndices((int)command.ElemCount);
            for (var k = 0; k < indices.Length; k++)
                indices[k] = first + (int)command.VtxOffset + order[(int)command.IdxOffset + k];
            var cut = command.ClipRect * scale;
            into.Add(new DrawCommand
            {
                FirstIndex = start,
                IndexCount = indices.Length,
                Texture = letters,
                Camera = camera,
                Clip = new Box(new Vector2(cut.X, screen.Height - cut.W), new Vector2(cut.Z, screen.Height - cut.Y)),
            });
        }
    }

    /// <summary>
    /// Letters are sharp only there. Not to the nearest even one: both ends of a letter have to go the same way.
    /// </summary>
    static Vector2 ToPixel(Vector2 at) => new(MathF.Floor(at.X + 0.5f), MathF.Floor(at.Y + 0.5f));
}
