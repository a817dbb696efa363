namespace Varnlake.Content;

/// <summary>Things with volume, on flat pictures.</summary>
static class ModelSketch
{
    /// <summary>A model by its name. Look it up before drawing starts, or any changed model draws the picture anew.</summary>
    public static ModelEntry Thing(string name) => Trinkets.All.FirstOrDefault(t => t.Name == name) ?? Models.Find(name);

    /// <summary>As large as fits into the box, with a soft shadow that stays inside, too.</summary>
    public static void Put(this Sketch s, ModelEntry thing, float x, float y, int width, int height, float shadow = .3f) =>
        s.Put(Photograph(width, height, thing), x, y - height * .012f, shadow);

    public static Snapshot Photograph(int width, int height, params ModelEntry[] things) =>
        ModelPicture.Draw(Together(things), width, height, new Viewpoint { Facing = things[0].Facing, Margin = .055 });

    /// <summary>Several are seen as they stand to each other.</summary>
    public static Mesh Together(ModelEntry[] things) => things.Length == 1 ? Meshes.Of(things[0])
        : Arrangement.Join(things[0].Name, things.Select(thing => (Meshes.Of(thing), Matrix4x4.Identity)));

    /// <summary>A sprite that shows a model and nothing else.</summary>
    public static SpritePlan Icon(string sprite, string model, int width, int height = 0)
    {
        var thing = Thing(model);
        return new(sprite, width, height == 0 ? width : height, s => s.Put(thing, 0, 0, s.Width, s.Height));
    }
}
