using System.Globalization;

namespace Awning;

/// <summary>One lit point: what the surface is made of there and how much light its model lets through.</summary>
public readonly record struct Surface(Vector3 Color, float Gloss, float Warmth, float Metal, float Openness, float Light);

/// <summary>
/// The light that models stand in: a soft key light from the upper left front, sky from above, warm bounce from below. Pictures
/// that are drawn ahead use it as it is written here; the graphics card has the same formula in "shaders/lighting.glsl" and takes its
/// numbers from here. Colors are linear; directions are as the player sees them: x right, y up, z towards him.
/// </summary>
public static class Shading
{
    public static readonly Vector3 KeyLight = Vector3.Normalize(new(-.50f, .78f, .62f));

    static readonly Vector3 KeyColor = new(1.02f, .974f, .887f);
    static readonly Vector3 Sky = new(.458f, .478f, .541f), Ground = new(.34f, .252f, .211f), Rim = new(.506f, .528f, .605f);
    static readonly Vector3 Skin = new(1, .5f, .36f);

    // Where highlights are mirrored from: a window up on the left, a tall strip on the right.
    static readonly SoftBox Window = new(new(-.52f, .74f, .80f), .26f, .20f, .16f);
    static readonly SoftBox Strip = new(new(.85f, .25f, .45f), .14f, .50f, .26f);

    /// <summary>How dark shadows are: in pictures of a single thing, and among many, where else what stands at the back drowns.</summary>
    internal const float ShadowDepth = .80f, SoftShadowDepth = .62f;

    /// <summary>The numbers as definitions for shaders.</summary>
    internal static string Definitions => $"""
        #define KEY {Text(KeyLight)}
        #define KEY_COLOR {Text(KeyColor)}
        #define SKY {Text(Sky)}
        #define BOUNCE {Text(Ground)}
        #define RIM {Text(Rim)}
        #define SKIN_GLOW {Text(Skin)}
        #define SHADOW {Text(SoftShadowDepth)}
        #define WINDOW {Window}
        #define STRIP {Strip}
        """;

    static string Text(Vector3 v) => $"vec3({Text(v.X)}, {Text(v.Y)}, {Text(v.Z)})";
    static string Text(float number) => number.ToString("0.0#####", CultureInfo.InvariantCulture);

    public static Vector3 Shade(Vector3 normal, Vector3 eye, in Surface s)
    {
        var facing = Clamp(Vector3.Dot(normal, eye));
        var edge = 1 - facing;
        var lit = 1 - (1 - s.Light) * ShadowDepth;
        var mirrored = Vector3.Reflect(-eye, normal);
        var shade = Saturated(s.Color);

        var color = Diffuse(normal, s, shade, lit);
        if (s.Metal > 0) color = Vector3.Lerp(color, Polished(normal, mirrored, s, lit), s.Metal * .8f);

        var rim = edge * edge * MathF.Sqrt(edge) * (.35f + .65f * Clamp(normal.Y * .6f + normal.X * .45f + .35f));
        color += (Rim * .55f + s.Color * .45f) * (rim * .55f * (.25f + .75f * s.Openness));

        var half = MathF.Max(Vector3.Dot(normal, Vector3.Normalize(KeyLight + eye)), 0);
        var sheen = MathF.Pow(half, float.Lerp(10, 42, s.Gloss)) * (.07f + .14f * s.Gloss);
        var grazing = edge * edge * edge * edge;
        var window = Window.Seen(mirrored) * s.Gloss * (.55f + 1.2f * grazing) * .8f;
        var strip = Strip.Seen(mirrored) * s.Gloss * .16f;
        var visible = (.3f + .7f * lit) * (.3f + .7f * s.Openness);
        return Tone(color + new Vector3(1, .985f, .95f) * ((sheen + window + strip) * visible));
    }

    static Vector3 Diffuse(Vector3 normal, in Surface s, Vector3 shade, float lit)
    {
        var towards = Vector3.Dot(normal, KeyLight);
        var wrapped = Clamp((towards + .3f) / 1.3f);
        wrapped = wrapped * (.65f + .35f * wrapped);
        var around = Vector3.Lerp(Ground, Sky, .5f + .5f * normal.Y);
        var band = Step(-.55f, .05f, towards) * (1 - Step(.05f, .65f, towards));
        return s.Color * KeyColor * (wrapped * lit)
            + shade * around * (.35f + .65f * s.Openness)
            + shade * Skin * (.16f * s.Warmth * band * (.4f + .6f * s.Openness));
    }

    /// <summary>The color of the shaded side: deeper and warmer, never gray.</summary>
    static Vector3 Saturated(Vector3 color)
    {
        var most = MathF.Max(color.X, MathF.Max(color.Y, color.Z)) + 1e-4f;
        var share = color / most;
        return new Vector3(MathF.Pow(share.X, 1.55f) * 1.10f, MathF.Pow(share.Y, 1.55f),
            MathF.Pow(share.Z, 1.55f) * 1.04f) * most;
    }

    /// <summary>Metal mirrors a small studio: bright above, warm below, a dark line between.</summary>
    static Vector3 Polished(Vector3 normal, Vector3 mirrored, in Surface s, float lit)
    {
        var y = mirrored.Y;
        var studio = y > 0
            ? Vector3.Lerp(new(.78f, .80f, .86f), new(1, 1.02f, 1.08f), Step(0, .7f, y))
            : Vector3.Lerp(new(.50f, .42f, .42f), new(.80f, .70f, .62f), Step(0, .9f, -y));
        studio *= float.Lerp(.62f, 1, Step(0, .22f, MathF.Abs(y + .06f)));
        var towards = Clamp((Vector3.Dot(normal, KeyLight) + .3f) / 1.3f);
        return s.Color * studio * (1.15f * (.45f + .55f * s.Openness) * (.6f + .4f * lit))
            + s.Color * KeyColor * (towards * .28f * lit);
    }

    static float Clamp(float x) => Math.Clamp(x, 0, 1);

    static float Step(float from, float to, float x)
    {
        var t = Clamp((x - from) / (to - from));
        return t * t * (3 - 2 * t);
    }

    static Vector3 Tone(Vector3 c) => new(Tone(c.X), Tone(c.Y), Tone(c.Z));

    static float Tone(float x) => x < .72f ? MathF.Max(x, 0) : .72f + .28f * (1 - MathF.Exp(-(x - .72f) / .28f));

    /// <summary>A lamp with a cloth in front, seen as a soft rectangle in the polish of a surface.</summary>
    sealed class SoftBox
    {
        readonly Vector3 towards, right, up;
        readonly float width, height, soft;

        public SoftBox(Vector3 towards, float width, float height, float soft)
        {
            this.towards = Vector3.Normalize(towards);
            right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, this.towards));
            up = Vector3.Cross(this.towards, right);
            (this.width, this.height, this.soft) = (width, height, soft);
        }

        public override string ToString() => $"{Text(towards)}, {Text(width)}, {Text(height)}, {Text(soft)}";

        public float Seen(Vector3 direction)
        {
            var ahead = Vector3.Dot(direction, towards);
            if (ahead <= .05f) return 0;
            var x = MathF.Max(MathF.Abs(Vector3.Dot(direction, right) / ahead) - width + soft, 0);
            var y = MathF.Max(MathF.Abs(Vector3.Dot(direction, up) / ahead) - height + soft, 0);
            return 1 - Step(-soft, soft * .6f, MathF.Sqrt(x * x + y * y) - soft);
        }
    }
}
