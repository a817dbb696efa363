namespace Awning;

/// <summary>The models of a draw list as flat quads: each shows its picture, over its soft shadow and its outline.</summary>
sealed class ModelQuads(ModelPictures pictures)
{
    /// <summary>Where the quads of one command lie, and in which atlas their pictures are.</summary>
    public readonly record struct Run(int First, int Count, uint Texture);

    /// <summary>How dark a back row gets: its colour times this counts as fully grey.</summary>
    const float Grey = 0.33f, GreyPart = 0.86f;
    static readonly Color ShadowColor = Color.Parse("#0D2338");

    DrawVertex[] vertices = new DrawVertex[1024];
    int[] indices = [];
    Run[] runs = [];
    int count;

    public ReadOnlySpan<DrawVertex> Vertices => vertices.AsSpan(0, count);
    public ReadOnlySpan<int> Indices => indices.AsSpan(0, count / 4 * 6);
    public Run this[int command] => runs[command];

    public void Build(DrawList list, Vector2 screen)
    {
        count = 0;
        pictures.BeginFrame();
        if (runs.Length < list.Commands.Length) runs = new Run[list.Commands.Length * 2];
        for (var i = 0; i < list.Commands.Length; i++)
            if (list.Commands[i].Model != null) runs[i] = Add(list.Commands[i], list.Cameras[list.Commands[i].Camera], screen);
        FillIndices();
    }

    Run Add(in DrawCommand command, in DrawCamera camera, Vector2 screen)
    {
        var mesh = command.Model!;
        var pose = Pose.Of(command.ModelToWorld, camera, screen);
        if (mesh.IsDestroyed || mesh.Vertices.IsEmpty || command.Faded >= 1 || pose.IsFlat) return default;
        var memory = command.Memory;
        var picture = pictures.Get(ModelLook.Of(mesh, command.Material), pose, camera.View, memory, out var change);
        if (memory == null || memory.IsKnown && memory.Pose == pose) change = OnPixels(change);
        if (memory != null) (memory.Pose, memory.IsKnown) = (pose, true);

        var first = count;
        var there = 1 - command.Faded;
        AddShadow(picture, change, mesh, there, screen);
        var (tint, grey, flat) = Colors(command.Material);
        Add(picture, picture.Place, new Vector2(picture.Width, picture.Height), picture.Origin, change, tint.WithAlpha(tint.A * there), new Vector2(grey, flat), screen);
        return new Run(first / 4 * 6, (count - first) / 4 * 6, picture.Atlas.Texture);
    }

    void AddShadow(ModelPicture picture, Matrix3x2 change, Mesh mesh, float there, Vector2 screen)
    {
        // The deeper a thing, the further its shadow falls.
        var depth = (mesh.Max.Z - mesh.Min.Z) * picture.Pose.Up.Length();
        change.Translation += new Vector2(0.07f, -0.05f) * depth;
        var margin = new Vector2(ModelPainter.ShadeMargin * ModelPainter.ShadeScale);
        var size = new Vector2(picture.Width, picture.Height) + 2 * margin;
        Add(picture, picture.Shade, new Vector2(picture.Shade.Width, picture.Shade.Height), picture.Origin + margin, change, ShadowColor.WithAlpha(0.45f * there), new Vector2(0, 1), screen, size);
    }

    /// <summary>"_Color" below white is the grey of a back row, times whatever hue it has; "_Pure" shows one flat colour.</summary>
    static (Color Tint, float Grey, float Flat) Colors(Material? material)
    {
        if (material == null) return (Color.White, 0, 0);
        if (material.GetFloat("_Pure") > 0.5f) return (material.GetColor("_PureColor"), 0, 1);
        var color = material.GetColor("_Color");
        var most = MathF.Max(color.R, MathF.Max(color.G, color.B));
        var grey = Math.Clamp((1 - most) / (1 - Grey), 0, 1) * GreyPart;
        return most <= 0 ? (color, 0, 0) : (new Color(color.R / most, color.G / most, color.B / most, color.A), grey, 0);
    }

    /// <summary>A resting picture lies on whole pixels, or it would blur.</summary>
    static Matrix3x2 OnPixels(Matrix3x2 change)
    {
        change.Translation = Vector2.Round(change.Translation);
        if (MathF.Abs(change.M11 - 1) + MathF.Abs(change.M22 - 1) + MathF.Abs(change.M12) + MathF.Abs(change.M21) < 0.05f)
            (change.M11, change.M12, change.M21, change.M22) = (1, 0, 0, 1);
        return change;
    }

    void Add(ModelPicture picture, Slot slot, Vector2 used, Vector2 origin, in Matrix3x2 change, Color tint, Vector2 extra, Vector2 screen, Vector2? size = null)
    {
        if (count + 4 > vertices.Length) Array.Resize(ref vertices, vertices.Length * 2);
        var shown = size ?? used;
        var packed = tint.Packed;
        for (var corner = 0; corner < 4; corner++)
        {
            var part = new Vector2(corner is 1 or 2 ? 1 : 0, corner < 2 ? 1 : 0);
            var at = Vector2.Transform(part * shown - origin, change) / screen * 2 - Vector2.One;
            vertices[count++] = new DrawVertex
            {
                Position = new Vector3(at, 0),
                Color = packed,
                Uv = (new Vector2(slot.X, slot.Y) + part * used) / PictureAtlas.Size,
                Extra = extra,
            };
        }
    }

    void FillIndices()
    {
        if (indices.Length >= vertices.Length / 4 * 6) return;
        indices = new int[vertices.Length / 4 * 6];
        for (var quad = 0; quad < vertices.Length / 4; quad++)
            ((ReadOnlySpan<int>)[0, 1, 2, 2, 3, 0]).CopyTo(indices.AsSpan(quad * 6));
        for (var i = 0; i < indices.Length; i++) indices[i] += i / 6 * 4;
    }
}
