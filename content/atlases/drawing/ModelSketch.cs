using System.Collections.Concurrent;

namespace Varnlake.Content;

/// <summary>Things with volume, on flat pictures.</summary>
static class ModelSketch
{
    static readonly ConcurrentDictionary<string, Lazy<Mesh>> Meshes = new();

    /// <summary>A model as large as fits into the box, with a soft shadow that stays inside, too.</summary>
    public static void Model(this Sketch s, string name, float x, float y, int width, int height, float shadow = .3f, float degrees = 0)
    {
        s.Put(Picture(name, width, height), x, y - height * .012f, shadow, degrees);
    }

    public static Picture Picture(string name, int width, int height, double yaw = 0, double pitch = 9, double margin = .055)
    {
        var mesh = Meshes.GetOrAdd(name, _ => new Lazy<Mesh>(() => Build(name))).Value;
        var facing = Models.All.FirstOrDefault(m => m.Name == name)?.Facing ?? Facing.Player;
        return ModelPicture.Draw(mesh, width, height, new View { Facing = facing, Yaw = yaw, Pitch = pitch, Margin = margin });
    }

    static Mesh Build(string name)
    {
        if (Trinkets.All.TryGetValue(name, out var make)) return Mesher.Build(name, make(), Facing.Player);
        if (name.StartsWith(Golden)) return Gilded(Models.Find(name[Golden.Length..]).Build());
        // Awnings are meshes of their own, so that they can hang over the goods; without goods they may as well be one.
        if (name.EndsWith(Whole)) return Arrangement.Join(name, [.. from part in (string[])["", "_awning"] select (Models.Find(name[..^Whole.Length] + part).Build(), Matrix4x4.Identity)]);
        return Models.Find(name).Build();
    }

    /// <summary>Before a model's name: all of gold. Behind a rack's name: with its awning.</summary>
    public const string Golden = "golden ", Whole = " whole";

    static Mesh Gilded(Mesh mesh)
    {
        var vertices = mesh.Vertices.ToArray();
        var gold = Finish.Gold;
        var (low, high) = (vertices.Min(v => v.Position.Y), vertices.Max(v => v.Position.Y));
        foreach (ref var v in vertices.AsSpan())
        {
            var colour = Vector3.SquareRoot(Vector3.Lerp(gold.Low, gold.High, (v.Position.Y - low) / (high - low))) * 255;
            (v.Red, v.Green, v.Blue, v.Gloss) = ((byte)colour.X, (byte)colour.Y, (byte)colour.Z, (byte)(gold.Gloss * 255));
        }
        return new Mesh(mesh.Name, vertices, mesh.Triangles.ToArray());
    }

    /// <summary>A sprite that shows a model and nothing else.</summary>
    public static SpritePlan Icon(string sprite, string model, int width, int height = 0) =>
        new(sprite, width, height == 0 ? width : height, s => s.Model(model, 0, 0, s.Width, s.Height));
}
