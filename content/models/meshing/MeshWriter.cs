/*
 * Turns a skin into the vertices and indices of a mesh. Write asks Vertex for each corner: the
 * first request settles the point and works out its look, later ones get the stored index. Finish
 * and light are taken in the model's own axes; only the stored position and normal are turned and
 * mirrored. Vertices pile up in the fields, so a writer serves one mesh.
 */
using System.Runtime.InteropServices;
using static Varnlake.Content.Modelling.Blend;

namespace Varnlake.Content.Modelling;

/// <summary>Puts the last points onto the surface, gives them normal, finish and light, in the game's axes.</summary>
sealed class MeshWriter(Model model, Facing facing, float scale)
{
    readonly LightBaker light = new(model);
    readonly Quaternion stand = Standing.Out(model);
    readonly List<ModelVertex> vertices = [];
    readonly Dictionary<(int Point, int Part, int Paint), int> known = [];

    public Mesh Write(string name, Skin skin, bool centered)
    {
        var triangles = new int[skin.Facets.Count * 3];
        var n = 0;
        foreach (var f in skin.Facets)
        {
            // The game's axes are mirrored against the model's, so the corners change their turn.
            triangles[n++] = Vertex(skin, f, f.A);
            triangles[n++] = Vertex(skin, f, f.C);
            triangles[n++] = Vertex(skin, f, f.B);
        }
        if (centered) Center();
        return new Mesh(name, [.. vertices], triangles);
    }

    void Center()
    {
        // Needs the vertices complete: the box's middle goes to x = z = 0, its lowest point to y =
        // 0.
        var bounds = vertices.Aggregate(BoundsMath.Nothing, (all, v) => all.With(v.Position));
        var shift = bounds.Center with { Y = bounds.Min.Y };
        foreach (ref var v in CollectionsMarshal.AsSpan(vertices)) v.Position -= shift;
    }

    // Painted borders need a vertex on each side.
    int Vertex(Skin skin, in Facet f, int point)
    {
        if (known.TryGetValue((point, f.Part, f.Paint), out var index)) return index;
        var part = model.Parts[f.Part];
        var p = part.Shape.Settle(skin.Points[point], .02f, .12f, 4);
        var normal = part.Normal(p);
        // Paint 0 is the part's own finish, so paint 2 is Paints[1].
        var finish = f.Paint == 0 ? part.Finish : part.Paints[f.Paint - 1].Finish;
        var color = finish.ColorAt(p, part.Shape.Bounds);
        var turned = Game(Vector3.Transform(normal, stand)) * 127;
        // Colors are stored as square roots, which leaves more steps to dark tones: .04 becomes 51
        // instead of 10.
        vertices.Add(new ModelVertex
        {
            Position = Game(Vector3.Transform(p - model.Pivot, stand)) * scale,
            NormalX = (sbyte)MathF.Round(turned.X),
            NormalY = (sbyte)MathF.Round(turned.Y),
            NormalZ = (sbyte)MathF.Round(turned.Z),
            Red = Byte(MathF.Sqrt(color.X)),
            Green = Byte(MathF.Sqrt(color.Y)),
            Blue = Byte(MathF.Sqrt(color.Z)),
            Gloss = Byte(finish.Gloss),
            Occlusion = Byte(finish.Glows ? 1 : light.Openness(p, normal)),
            Shadow = Byte(finish.Glows ? 1 : light.Light(p, normal)),
            Warmth = Byte(finish.Warmth / 1.25f),
            Metal = Byte(finish.Metal),
            Clad = Byte(finish.IsClad ? 1 : 0),
        });
        return known[(point, f.Part, f.Paint)] = vertices.Count - 1;
    }

    /// <summary>
    /// Either case negates exactly one axis; negating two would make the corner swap in Write
    /// wrong.
    /// </summary>
    Vector3 Game(Vector3 p) => facing == Facing.Away ? new(-p.X, p.Y, p.Z) : new(p.X, p.Y, -p.Z);

    /// <summary>
    /// The added half rounds to the nearest step: .5 gives 128.
    /// </summary>
    static byte Byte(float share) => (byte)(Clamp(share) * 255 + .5f);
}
