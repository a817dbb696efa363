namespace Awning;

/// <summary>The models of a draw list as flat quads, each with the picture of its model.</summary>
sealed partial class ImpostorQuads(ImpostorCache pictures, GlTextures textures)
{
    /// <summary>
    /// Quads that follow each other: pictures out of one atlas, or the triangles of a flat model with its own picture.
    /// </summary>
    public readonly record struct Run(int First, int Count, uint Texture, bool IsFlat = false, bool IsOpaque = false)
    {
        public bool Continues(in Run before) =>
            First == before.First + before.Count && Texture == before.Texture
            && IsFlat == before.IsFlat && IsOpaque == before.IsOpaque;
    }

    /// <summary>A material's "_Color" of this strength is fully gray.</summary>
    const float GrayColor = 0.33f;

    DrawVertex[] vertices = new DrawVertex[1024];
    int[] indices = [];
    int count;
    Vector2 screen;

    public ReadOnlySpan<DrawVertex> Vertices => vertices.AsSpan(0, count);

    public ReadOnlySpan<int> Indices
    {
        get
        {
            FillIndices();
            return indices.AsSpan(0, count / 4 * 6);
        }
    }

    public void Begin(Vector2 screenSize)
    {
        (count, screen) = (0, screenSize);
        pictures.BeginFrame(screenSize);
    }

    /// <summary>Adds what shows this model: nothing, or one run, or two while it changes between gray and colored.</summary>
    public void Add(in DrawCommand command, in DrawCamera camera, List<Run> runs)
    {
        var (mesh, material) = (command.Model!, command.Material);
        var pose = Pose.Of(command.ModelToWorld, camera, screen);
        if (mesh.IsDestroyed || mesh.Vertices.IsEmpty || command.Faded >= 1 || pose.IsFlat) return;
        if (mesh.IsFlat)
        {
            var toScreen = command.ModelToWorld * camera.View * camera.Projection;
            runs.Add(TryPane(command, toScreen) ?? AddFlat(command, toScreen));
            return;
        }
        var (tint, gray) = Split(material?.GetColor("_Color") ?? Color.White);
        tint = tint.WithAlpha(tint.A * (1 - command.Faded));
        var cloth = material?.GetFloat("_Pure") > 0.5f ? material.GetColor("_PureColor") : Color.Clear;
        // Between gray and colored both are shown, the one through the other.
        var finish = new ModelFinish(true, cloth, command.Outline);
        var isShown = gray <= 0 || Show(command, camera, pose, finish, tint, runs);
        if (gray < 1) isShown &= Show(command, camera, pose, finish with { IsGray = false }, tint.WithAlpha(tint.A * (1 - gray)), runs);
        if (isShown && command.Memory is { } memory) (memory.Pose, memory.IsKnown) = (pose, true);
    }

    /// <summary>The hue to tint with, and how gray it is: 0 to 1.</summary>
    static (Color Tint, float Gray) Split(Color color)
    {
        var most = MathF.Max(color.R, MathF.Max(color.G, color.B));
        if (most <= 0) return (color, 0);
        var tint = new Color(color.R / most, color.G / most, color.B / most, color.A);
        return (tint, Math.Clamp((1 - most) / (1 - GrayColor), 0, 1));
    }

    /// <returns>False when its picture has to wait for the next frame.</returns>
    bool Show(in DrawCommand command, in DrawCamera camera, in Pose pose, ModelFinish finish, Color tint, List<Run> runs)
    {
        var first = count;
        var memory = command.Memory;
        var look = ModelLook.Of(command.Model!, command.Material, finish);
        if (pictures.Get(look, pose, camera.View, memory, out var change) is not { } picture) return false;
        if (memory == null || memory.IsKnown && memory.Pose == pose) change = OnPixels(change);
        var frame = picture.Frame;
        if (frame.Gap.To > 0)
        {
            var lower = (int)(frame.Before.Y + frame.Gap.From + frame.After.Y);
            Add(picture, 0, Math.Min(frame.FullHeight, lower), change, tint.Packed);
            Add(picture, frame.Gap.To, frame.FullHeight, change, tint.Packed);
        }
        else Add(picture, 0, frame.FullHeight, change, tint.Packed);
        runs.Add(new Run(first / 4 * 6, (count - first) / 4 * 6, picture.Atlas.Texture));
        return true;
    }

    /// <summary>A resting picture lies on whole pixels, or it would blur.</summary>
    static Matrix3x2 OnPixels(Matrix3x2 change)
    {
        change.Translation = Vector2.Round(change.Translation);
        if (MathF.Abs(change.M11 - 1) + MathF.Abs(change.M22 - 1) + MathF.Abs(change.M12) + MathF.Abs(change.M21) < 0.05f)
            (change.M11, change.M12, change.M21, change.M22) = (1, 0, 0, 1);
        return change;
    }

    /// <summary>The rows of a picture from one to another.</summary>
    void Add(Impostor picture, int from, int to, in Matrix3x2 change, uint tint)
    {
        var (low, high) = (new Vector2(0, from), new Vector2(picture.Frame.FullWidth, to));
        var origin = picture.Frame.Before + picture.Frame.Origin;
        var place = new Vector2(picture.Place.X, picture.Place.Y);
        for (var corner = 0; corner < 4; corner++)
        {
            var at = new Vector2(corner is 1 or 2 ? high.X : low.X, corner < 2 ? high.Y : low.Y);
            AddCorner(new DrawVertex
            {
                Position = new Vector3(Vector2.Transform(at - origin, change) / screen * 2 - Vector2.One, 0),
                Color = tint,
                Uv = (place + at) / picture.Atlas.Size,
                // The same place in the atlas may hold a new picture.
                Extra = new Vector2(0, picture.Painted),
            });
        }
    }

    void AddCorner(in DrawVertex vertex)
    {
        if (count == vertices.Length) Array.Resize(ref vertices, vertices.Length * 2);
        vertices[count++] = vertex;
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
