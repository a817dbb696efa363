using System.Collections.Concurrent;

namespace Varnlake.Content;

/// <summary>Things with volume, on flat pictures.</summary>
static class ModelSketch
{
    static readonly ConcurrentDictionary<string, Lazy<Mesh>> Meshes = new();

    /// <summary>A model as large as fits into the box, with a soft shadow that stays inside, too.</summary>
    public static void Model(this Sketch s, string name, float x, float y, int width, int height, float shadow = .3f, float degrees = 0)
    {
        var entry = Models.Find(name);
        var mesh = Meshes.GetOrAdd(name, _ => new Lazy<Mesh>(entry.Build)).Value;
        s.Put(ModelPicture.Draw(mesh, width, height, new View { Facing = entry.Facing, Margin = .055 }), x, y - height * .012f, shadow, degrees);
    }

    /// <summary>A sprite that shows a model and nothing else.</summary>
    public static SpritePlan Icon(string sprite, string model, int width, int height = 0) =>
        new(sprite, width, height == 0 ? width : height, s => s.Model(model, 0, 0, s.Width, s.Height));
}
