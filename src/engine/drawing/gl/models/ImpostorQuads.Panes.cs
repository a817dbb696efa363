namespace Awning;

// Walls and plates: all in one plane, so that no light has to be worked out.
sealed partial class ImpostorQuads
{
    /// <summary>
    /// One that stands straight before the player is a plain quad. There is a fast way for those if their corners agree to the
    /// last digit.
    /// </summary>
    Run? TryPane(in DrawCommand command, in Matrix4x4 toScreen)
    {
        const float Nothing = 1e-5f;
        var mesh = command.Model!;
        if (mesh.Vertices.Length != 4 || mesh.Triangles.Length != 6) return null;
        Span<Vector2> places = stackalloc Vector2[4];
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        var depth = Vector4.Transform(mesh.Vertices[0].Position, toScreen).W;
        for (var i = 0; i < 4; i++)
        {
            var at = Vector4.Transform(mesh.Vertices[i].Position, toScreen);
            if (MathF.Abs(at.W - depth) > Nothing * depth) return null;
            places[i] = new Vector2(at.X, at.Y) / depth;
            (low, high) = (Vector2.Min(low, places[i]), Vector2.Max(high, places[i]));
        }
        foreach (ref var place in places)
        {
            var square = (place - low) / (high - low);
            var corner = Vector2.Round(square);
            if (Vector2.DistanceSquared(square, corner) > Nothing * Nothing) return null;
            place = new Vector2(corner.X > 0 ? high.X : low.X, corner.Y > 0 ? high.Y : low.Y);
        }
        var (first, cover) = (count, new SkinCover(mesh, command.Material));
        for (var i = 0; i < 4; i++) AddCorner(Corner(command, i, cover) with { Position = new Vector3(places[i], 0) });
        return Since(first, command, isFlat: false);
    }

    /// <summary>Any other: its own triangles, running away into the distance.</summary>
    Run AddFlat(in DrawCommand command, in Matrix4x4 toScreen)
    {
        var (mesh, first) = (command.Model!, count);
        var cover = new SkinCover(mesh, command.Material);
        foreach (var corner in mesh.Triangles)
        {
            var at = Vector4.Transform(mesh.Vertices[corner].Position, toScreen);
            var place = new Vector3(at.X, at.Y, 0) / at.W;
            AddCorner(Corner(command, corner, cover) with { Position = place, Extra = new Vector2(at.W, 0) });
            // The quad of a triangle ends where it was.
            if (count % 4 == 3) AddCorner(vertices[count - 1]);
        }
        return Since(first, command, isFlat: true);
    }

    static Color ColorOf(in DrawCommand command)
    {
        var color = command.Material?.GetColor("_Color") ?? Color.White;
        return color.WithAlpha(color.A * (1 - command.Faded));
    }

    static DrawVertex Corner(in DrawCommand command, int index, in SkinCover cover)
    {
        var vertex = command.Model!.Vertices[index];
        var paint = new Color(vertex.Red / 255f, vertex.Green / 255f, vertex.Blue / 255f);
        return new DrawVertex { Color = (paint * ColorOf(command)).Packed, Uv = cover.At(vertex.Position) };
    }

    Run Since(int first, in DrawCommand command, bool isFlat)
    {
        var skin = command.Material?.MainTexture;
        var picture = textures.GetSkin(skin);
        var isOpaque = ColorOf(command).A >= 1 && GlTextures.IsOpaque(skin);
        return new Run(first / 4 * 6, (count - first) / 4 * 6, picture, isFlat, isOpaque);
    }
}
