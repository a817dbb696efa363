using static Varnlake.Content.Modelling.Blend;

namespace Varnlake.Content.Modelling;

/// <summary>Which way a mesh looks in the game, where the player looks along +z.</summary>
public enum Facing
{
    /// <summary>The front looks along +z; the game turns the thing round when it puts it on a rack. Goods.</summary>
    Away,

    /// <summary>The front looks at the player as it is. Racks and everything else that stands in a scene.</summary>
    Player,
}

/// <summary>Turns models into meshes. The same model always gives the same bytes; one call uses one thread.</summary>
public static class Mesher
{
    const float UnitsPerModelUnit = .1f;

    /// <summary>A part's surface is dropped where it lies deeper than this in another part.</summary>
    const float Hidden = .09f;

    const float SeenError = .009f;

    public static Mesh Build(string name, Model model, Facing facing = Facing.Player, bool centered = false, int most = 4000)
    {
        var skin = Join(model);
        skin = Simplify(skin, model, most);
        return new MeshWriter(model, facing, UnitsPerModelUnit * (float)model.Size).Write(name, skin, centered);
    }

    static Skin Join(Model model)
    {
        var whole = new Skin();
        for (var i = 0; i < model.Parts.Count; i++)
        {
            var part = model.Parts[i];
            if (part.IsGhost) continue;
            var skin = SurfaceNet.Build(part.Shape, Cell(part), i);
            PaintCutter.Cut(skin, part);
            for (var other = 0; other < model.Parts.Count; other++)
                if (other != i && model.Parts[other] is { IsGhost: false, Shape: var shape }
                    && shape.Bounds.Meets(part.Shape.Bounds))
                    PaintCutter.Trim(skin, shape, Hidden);
            whole.Append(skin.Points, skin.Facets);
        }
        return whole;
    }

    static float Cell(Part part)
    {
        if (part.Cell > 0) return part.Cell;
        var size = part.Shape.Bounds.Size;
        return Math.Clamp(MathF.Max(size.X, MathF.Max(size.Y, size.Z)) / 45, .03f, .055f);
    }

    static Skin Simplify(Skin skin, Model model, int most)
    {
        var light = new LightBaker(model);
        var looks = new Look[skin.Points.Count];
        var importance = new float[skin.Points.Count];
        var eye = Vector3.Transform(Vector3.Normalize(new(0, .16f, 1)), Standing.Back(model));
        var cells = model.Parts.Select(part => Cell(part)).ToArray();
        foreach (var f in skin.Facets)
        {
            var part = model.Parts[f.Part];
            // A small ball shows its corners sooner than a large one.
            var small = Math.Clamp(.004f / (cells[f.Part] * cells[f.Part]), 1, 3);
            foreach (var i in (ReadOnlySpan<int>)[f.A, f.B, f.C])
            {
                if (importance[i] > 0) continue;
                var p = skin.Points[i];
                var normal = part.Normal(p);
                var facing = Vector3.Dot(normal, eye);
                // Corners show most in the outline, and least at the back.
                var outline = 1 + 3 * Step(.45f, .1f, MathF.Abs(facing));
                importance[i] = small * outline * Mix(.02f, 1, Step(-.45f, -.1f, facing));
                var lit = .35f + .65f * light.Openness(p, normal) * (.4f + .6f * light.Light(p, normal));
                // Uneven, so that a red cheek differs from green skin.
                var color = Vector3.Dot(part.Finish.ColorAt(p, part.Shape.Bounds), new(.6f, .4f, .2f));
                looks[i] = new(normal, color * lit);
            }
        }
        return Simplifier.Run(skin, looks, importance, SeenError, most);
    }
}
