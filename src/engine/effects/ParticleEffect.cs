using System.Runtime.InteropServices;

namespace Awning;

/// <summary>
/// A particle system: throws out little pictures that fly, turn and fade, at once, steadily, or both. It plays whenever it is
/// switched on, on game time unless told otherwise. Lengths are units of its own node; pairs are the least and the most of a
/// value drawn for each particle.
/// </summary>
public sealed class ParticleEffect : Visual, IEachFrame
{
    /// <summary>Goes on while the game stands.</summary>
    public bool UsesRealTime;

    /// <summary>None is a plain square.</summary>
    public Sprite? Sprite;

    /// <summary>Adds its light to what lies behind instead of covering it.</summary>
    public bool Shines;

    /// <summary>Thrown out at the start of each round, and every second of it.</summary>
    public int Burst = 12;
    public float Rate;

    /// <summary>Length of a round in seconds, and whether one follows the other.</summary>
    public float Round = 1;
    public bool Loops;

    /// <summary>Where they start: anywhere in a box of this size, or on a ring of this radius.</summary>
    public Vector2 Area;
    public float Ring;

    /// <summary>The way they fly, in degrees from the right, and how far they stray from it to both sides.</summary>
    public float Direction = 90, Spread = 180;

    /// <summary>A burst goes evenly to all sides of the spread instead of wherever chance sends it.</summary>
    public bool IsEven;
    public Vector2 Speed = new(200, 400);

    /// <summary>How fast they lose speed, and what pulls at them.</summary>
    public float Drag;
    public Vector2 Pull;

    public Vector2 Life = new(0.5f, 0.9f);
    public Vector2 Size = new(20, 36);

    /// <summary>Size at the end of its life, as a part of the first.</summary>
    public float Shrink = 0.3f;

    /// <summary>Degrees a second; they start at any angle.</summary>
    public Vector2 Spin;

    /// <summary>Each takes one of these. It appears in the first part of its life and fades in the last.</summary>
    public Color[] Colors = [Color.White];
    public float FadeIn = 0.05f, FadeOut = 0.4f;

    /// <summary>So far to each side of the middle they can be seen. They fade before.</summary>
    public float Reach = float.MaxValue;

    struct Particle
    {
        public Vector2 From, Speed;
        public double Born;
        public float Life, Size, Angle, Spin;
        public Color Color;
    }

    readonly List<Particle> particles = [];
    readonly UiMesh mesh = new();
    double start;
    int burst, thrown;

    double Now => UsesRealTime ? Engine.Clock.UnscaledTime : Engine.Clock.Time;

    public int Count => particles.Count;

    /// <summary>Still throwing out, or with particles in the air.</summary>
    public bool IsPlaying => particles.Count > 0 || Loops || Now < start + Round;

    public Pace Pace => Loops && Node is not RectNode ? Pace.Calm : Pace.Full;

    /// <summary>From the beginning, with nothing in the air.</summary>
    public void Restart()
    {
        (start, burst, thrown) = (Now, 0, 0);
        particles.Clear();
        Changed();
    }

    protected override void OnEnabled() => Restart();

    public void EachFrame()
    {
        if (Loops && Engine.View.IsShaded(Node))
        {
            Wait(UsesRealTime ? Engine.Clock.WatchedDelta : Engine.Clock.Delta);
            return;
        }
        var now = Now;
        var before = particles.Count;
        for (var i = particles.Count - 1; i >= 0; i--)
            if (now >= particles[i].Born + particles[i].Life) particles.RemoveAt(i);
        Throw(now);
        if (before + particles.Count > 0) Changed();
    }

    /// <summary>As if this time had never passed.</summary>
    void Wait(double seconds)
    {
        start += seconds;
        foreach (ref var particle in CollectionsMarshal.AsSpan(particles)) particle.Born += seconds;
    }

    void Throw(double now)
    {
        while (true)
        {
            for (; burst < Burst; burst++)
                particles.Add(Make(start, IsEven ? (burst + Engine.Random.Range(0.2f, 0.8f)) / Burst : Engine.Random.Value));
            for (var due = Math.Min(now - start, Round) * Rate; thrown < due; thrown++)
                particles.Add(Make(start + thrown / Rate, Engine.Random.Value));
            if (!Loops || Round <= 0 || now < start + Round) return;
            (start, burst, thrown) = (start + Round, 0, 0);
        }
    }

    /// <param name="born">On the clock of the game.</param>
    /// <param name="side">From one side of the spread to the other, 0 to 1.</param>
    Particle Make(double born, float side)
    {
        var chance = Engine.Random;
        var way = (Direction + (side * 2 - 1) * Spread) * MathF.PI / 180;
        var ahead = new Vector2(MathF.Cos(way), MathF.Sin(way));
        return new Particle
        {
            From = new Vector2(chance.Range(-Area.X, Area.X), chance.Range(-Area.Y, Area.Y)) / 2 + ahead * Ring,
            Speed = ahead * Draw(Speed),
            Born = born,
            Life = Draw(Life),
            Size = Draw(Size),
            Angle = Spin == Vector2.Zero ? 0 : chance.Range(0f, 360f),
            Spin = Draw(Spin),
            Color = Colors[chance.Range(0, Colors.Length)],
        };
    }

    float Draw(Vector2 range) => Engine.Random.Range(range.X, range.Y);

    protected internal override void Draw(Painter painter)
    {
        mesh.Clear();
        var now = Now;
        foreach (ref readonly var particle in CollectionsMarshal.AsSpan(particles)) Add(particle, (float)(now - particle.Born));
        mesh.Measure();
        painter.Flat(mesh, Sprite?.Texture, Shines ? EffectMesh.Light : null, Node.ToWorldMatrix);
    }

    void Add(in Particle p, float age)
    {
        var part = age / p.Life;
        var way = Drag > 0 ? (1 - MathF.Exp(-Drag * age)) / Drag : age;
        var at = p.From + p.Speed * way + Pull * (age * age / 2);
        var half = p.Size * (1 + (Shrink - 1) * part) / 2;
        var (sin, cos) = MathF.SinCos((p.Angle + p.Spin * age) * MathF.PI / 180);
        var alpha = Math.Clamp(MathF.Min(FadeIn <= 0 ? 1 : part / FadeIn, FadeOut <= 0 ? 1 : (1 - part) / FadeOut), 0, 1);
        alpha *= Math.Clamp((Reach - MathF.Abs(at.X)) / (Reach * .1f), 0, 1);
        EffectMesh.AddTurned(mesh, at, new Vector2(cos, sin) * half, Sprite, p.Color.WithAlpha(p.Color.A * alpha).Packed);
    }
}
