/*
 * Copies the vertices, indices and commands of ImGui into the engine's draw list, under one camera
 * that maps game pixels straight onto the screen. Positions and clips are scaled and turned over,
 * because ImGui counts y down from the top and the engine up from the bottom. ImGui's own memory
 * is read in place, so this has to run after Render and before the next frame begins.
 */
using ImGuiNET;

namespace Awning;

/// <summary>Turns what the console has drawn into a draw list of the engine.</summary>
static unsafe class ImGuiPicture
{
    public static void Write(ImDrawDataPtr from, Texture letters, DrawList into, Vector2 screen, float scale)
    {
        var flat = Matrix4x4.CreateOrthographicOffCenterLeftHanded(0, screen.X, 0, screen.Y, -1, 1);
        var camera = into.Add(new DrawCamera(Matrix4x4.Identity, flat, null));
        for (var i = 0; i < from.CmdListsCount; i++) Write(from.CmdListsRange[i], letters, into, camera, screen, scale);
    }

    static void Write(ImDrawListPtr list, Texture letters, DrawList into, int camera, Vector2 screen, float scale)
    {
        // Indices count from the start of the engine's list: with 400 corners there already,
        // offset 0 and index 5 give 405.
        var first = into.Vertices.Length;
        var corners = new ReadOnlySpan<ImDrawVert>((void*)list.VtxBuffer.Data, list.VtxBuffer.Size);
        var placed = into.TakeVertices(corners.Length);
        for (var i = 0; i < corners.Length; i++)
        {
            var (at, corner) = (corners[i].pos * scale, corners[i]);
            placed[i] = new DrawVertex { Position = new Vector3(at.X, screen.Y - at.Y, 0), Color = corner.col, Uv = corner.uv };
        }
        var order = new ReadOnlySpan<ushort>((void*)list.IdxBuffer.Data, list.IdxBuffer.Size);
        for (var i = 0; i < list.CmdBuffer.Size; i++)
        {
            var command = list.CmdBuffer[i];
            // Read before TakeIndices makes the list longer.
            var start = into.Indices.Length;
            var indices = into.TakeIndices((int)command.ElemCount);
            for (var k = 0; k < indices.Length; k++)
                indices[k] = first + (int)command.VtxOffset + order[(int)command.IdxOffset + k];
            // Holds left, top, right and bottom, so the bottom becomes Min.Y: at height 1080 and
            // scale 2, 10 to 60 turns into 960 to 1060.
            var cut = command.ClipRect * scale;
            into.Add(new DrawCommand
            {
                FirstIndex = start,
                IndexCount = indices.Length,
                Texture = letters,
                Camera = camera,
                Clip = new Box(new Vector2(cut.X, screen.Y - cut.W), new Vector2(cut.Z, screen.Y - cut.Y)),
            });
        }
    }
}
