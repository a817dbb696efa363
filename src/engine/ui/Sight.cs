namespace Awning;

/// <summary>A lens as a view-projection, made ready for a frame: where things lie on the screen, in game pixels.</summary>
readonly struct Sight
{
    readonly Lens lens;
    readonly Vector2 scale, middle;
    readonly Vector3 forward;
    readonly bool isPlain;

    public Sight(Lens lens)
    {
        this.lens = lens;
        // The camera of the interface looks straight ahead: then a point needs a multiplication, no turning.
        isPlain = lens is { IsFlat: true, Rotation.IsIdentity: true, Rise: 0 };
        scale = lens.Screen / lens.Half / 2;
        middle = lens.Screen / 2 - new Vector2(lens.Position.X, lens.Position.Y) * scale;
        forward = Vector3.Transform(Vector3.UnitZ, lens.Rotation);
        Screen = new Box(Vector2.Zero, lens.Screen);
    }

    public Box Screen { get; }

    /// <summary>Distance along the camera's axis.</summary>
    public float DepthOf(Vector3 world) => Vector3.Dot(world - lens.Position, forward);

    /// <summary>The upright box around a flat area.</summary>
    public Box Project(Box area, in Matrix4x4 toWorld)
    {
        if (!isPlain) return Project(new Vector3(area.Min, 0), new Vector3(area.Max, 0), toWorld);
        var (right, up) = (new Vector2(toWorld.M11, toWorld.M12), new Vector2(toWorld.M21, toWorld.M22));
        var center = new Vector2(toWorld.M41, toWorld.M42) + right * area.Center.X + up * area.Center.Y;
        var half = (Vector2.Abs(right) * area.Width + Vector2.Abs(up) * area.Height) / 2;
        return new Box((center - half) * scale + middle, (center + half) * scale + middle);
    }

    /// <summary>The upright box around a body. One that reaches behind the camera covers the screen.</summary>
    public Box Project(Vector3 min, Vector3 max, in Matrix4x4 toWorld)
    {
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var corner = 0; corner < 8; corner++)
        {
            var at = new Vector3(
                (corner & 1) == 0 ? min.X : max.X, (corner & 2) == 0 ? min.Y : max.Y, (corner & 4) == 0 ? min.Z : max.Z);
            var seen = lens.ToScreen(Vector3.Transform(at, toWorld));
            if (!lens.IsFlat && seen.Z <= 0) return Screen;
            low = Vector2.Min(low, new Vector2(seen.X, seen.Y));
            high = Vector2.Max(high, new Vector2(seen.X, seen.Y));
        }
        return new Box(low, high);
    }

    /// <summary>Moves something upright and unscaled to the nearest whole pixel of the window.</summary>
    public Matrix4x4 OnPixels(Matrix4x4 toWorld, Screen screen)
    {
        if (!isPlain || toWorld.M12 != 0) return toWorld;
        if (MathF.Abs(toWorld.M11 * scale.X - 1) > 0.001f || MathF.Abs(toWorld.M22 * scale.Y - 1) > 0.001f) return toWorld;
        var pixels = screen.Area.Size / screen.Size;
        var at = (new Vector2(toWorld.M41, toWorld.M42) * scale + middle) * pixels;
        var moved = (Vector2.Round(at) - at) / pixels / scale;
        return toWorld with { M41 = toWorld.M41 + moved.X, M42 = toWorld.M42 + moved.Y };
    }

    public DrawCamera ToCamera(Camera? camera)
    {
        var view =
            Matrix4x4.CreateTranslation(-lens.Position) * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(lens.Rotation));
        if (lens.Rise != 0) view *= Matrix4x4.Identity with { M32 = lens.Rise, M42 = -lens.Rise * lens.Focus };
        var near = MathF.Max(camera?.Near ?? 0.1f, 0.001f);
        var far = MathF.Max(camera?.Far ?? 1000, near * 2);
        var size = lens.Half * 2;
        var projection = lens.IsFlat
            ? Matrix4x4.CreateOrthographicLeftHanded(size.X, size.Y, near, far)
            : Matrix4x4.CreatePerspectiveLeftHanded(size.X * near, size.Y * near, near, far);
        return new DrawCamera(view, projection, camera?.Background);
    }
}
