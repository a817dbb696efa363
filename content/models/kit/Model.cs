namespace Varnlake.Content.Modelling;

/// <summary>A thing made of parts, each a solid of one finish that may be painted over.</summary>
/// <remarks>Written as one chain: a part, what is painted on it, the next part.</remarks>
public sealed class Model
{
    readonly List<Part> parts = [];

    public IReadOnlyList<Part> Parts => parts;

    /// <summary>Degrees by which the thing stands turned, so that the player sees a second side.</summary>
    public double Turned { get; private set; }

    /// <summary>How far around a place its neighbors darken it.</summary>
    public double Reach { get; private set; } = .7;

    /// <summary>The point of the model that becomes the origin of its mesh: a hinge, a hook.</summary>
    public Vector3 Pivot { get; private set; }

    /// <summary>The finished thing is made larger or smaller by this.</summary>
    public double Size { get; private set; } = 1;

    public Model Add(Solid shape, Finish finish)
    {
        parts.Add(new Part(shape, finish));
        return this;
    }

    /// <summary>Paints the last part where the formula is below zero. Borders stay razor sharp.</summary>
    public Model Paint(Func<Vector3, double> where, Finish finish)
    {
        parts[^1].Paints.Add(new Paint(p => (float)where(p), finish));
        return this;
    }

    /// <summary>Paints a figure onto the front of the last part.</summary>
    public Model Paint(Figure figure, double x, double y, Finish finish) =>
        Paint(p => p.Z > 0 ? figure.Distance(new(p.X - (float)x, p.Y - (float)y)) : 1, finish);

    /// <summary>The last part is small or thin and needs a finer grid.</summary>
    public Model Fine(double cell = .036)
    {
        parts[^1].Cell = (float)cell;
        return this;
    }

    /// <summary>The last part is large and plain.</summary>
    public Model Coarse(double cell = .15) => Fine(cell);

    public Model Turn(double degrees)
    {
        Turned = degrees;
        return this;
    }

    /// <summary>The last part only keeps light away: it is a mesh of its own elsewhere.</summary>
    public Model Ghost()
    {
        parts[^1].IsGhost = true;
        return this;
    }

    /// <summary>For furniture, whose corners are darker from further away than those of toys.</summary>
    public Model Depth(double reach)
    {
        Reach = reach;
        return this;
    }

    public Model TurnsRound(double x, double y)
    {
        Pivot = new((float)x, (float)y, 0);
        return this;
    }

    public Model Resize(double factor)
    {
        Size = factor;
        return this;
    }

    /// <summary>A shiny dark eye with a white dot.</summary>
    public Model Eye(double x, double y, double z, double radius) =>
        Add(Solid.Ellipsoid(radius, radius * 1.2, radius * .7).At(x, y, z), Finish.Ink).Fine()
            .Add(Solid.Ball(radius * .34).At(x - radius * .28, y + radius * .45, z + radius * .55), Finish.Glow("FFFFFF"))
                .Fine(.025);

    /// <summary>Two eyes, as far left as right. The light falls on both from the same side.</summary>
    public Model Eyes(double x, double y, double z, double radius) => Eye(x, y, z, radius).Eye(-x, y, z, radius);

    /// <summary>The lids are down: a dark line is left of each eye.</summary>
    public Model Asleep()
    {
        for (var i = parts.Count - 1; i > 0; i--)
        {
            var (eye, shine) = (parts[i - 1], parts[i]);
            if (eye.Finish != Finish.Ink || !shine.Finish.Glows) continue;
            parts.RemoveAt(i);
            var (low, high) = (eye.Shape.Bounds.Min.Y, eye.Shape.Bounds.Max.Y);
            var skin = parts[0].Finish.ColorAt(new Vector3(0, (low + high) / 2, 0), parts[0].Shape.Bounds);
            eye.Paints.Add(new Paint(p => low + (high - low) * .36f - p.Y, parts[0].Finish with { Low = skin, High = skin }));
        }
        return this;
    }

    /// <summary>Distance to the nearest part.</summary>
    public float Distance(Vector3 p)
    {
        var near = float.MaxValue;
        foreach (var part in parts)
        {
            var square = part.Shape.Bounds.SquaredDistance(p);
            if (square > 0 && near < float.MaxValue && (near <= 0 || square > near * near)) continue;
            // Far from a part, its box is near enough.
            near = MathF.Min(near, square > 1.2f ? MathF.Sqrt(square) : part.Shape.Distance(p));
        }
        return near;
    }
}

/// <summary>A solid of one finish, with what is painted on it.</summary>
public sealed class Part(Solid shape, Finish finish)
{
    public Solid Shape { get; } = shape;
    public Finish Finish { get; } = finish;
    public List<Paint> Paints { get; } = [];

    /// <summary>Size of the grid the surface is found on; 0 = by the size of the part.</summary>
    public float Cell { get; set; }

    /// <summary>Darkens its neighbors, but is not meshed.</summary>
    public bool IsGhost { get; set; }

    public Vector3 Normal(Vector3 p)
    {
        var slope = Shape.Slope(p, .02f);
        return slope.LengthSquared() > 1e-9f ? Vector3.Normalize(slope) : Vector3.UnitY;
    }
}

/// <summary>Another finish where "where" is below zero.</summary>
public sealed record Paint(Func<Vector3, float> Where, Finish Finish);
