namespace Varnlake.UI.MainMenu;

/// <summary>
/// Somebody on the market, or a good in its stall. He breathes, blinks, looks where something happens, hops when he is pressed and
/// waves to whoever comes home. His node turns and grows about his foot. All of it is small and seldom, and each does it in his own time: the
/// page is open for minutes and has to cost next to nothing.
/// </summary>
public sealed class Friend : Component, IEachFrame, IPressHandler
{
    /// <summary>Changes below these aren't seen, and would only be drawn.</summary>
    const float Grain = .003f, Step = .4f;

    /// <summary>From one side to the other, and the seconds for which each of these is shown on the way.</summary>
    static readonly string[] Headings = ["ToLeft", "HalfLeft", "Front", "HalfRight", "ToRight"];
    const float Turning = .06f;
    const int Straight = 2;

    const float Crouch = .08f, Air = .34f, Rest = .26f, Waving = 1.7f;

    /// <summary>Nearer than this to his middle nobody turns his head.</summary>
    const float Ahead = 130;

    /// <summary>How much of his height comes and goes with a breath; 0 for those who don't breathe.</summary>
    public float breath;

    /// <summary>Seconds of a breath.</summary>
    public float pace = 3.6f;

    /// <summary>Seconds between two hops that nobody asked for, about; 0 for those who sit still.</summary>
    public float restless;

    /// <summary>The sound of a press.</summary>
    public int sound;

    Random chance = new(0);
    Vector2 home, pointer;
    string face = "Front";
    float shownTall = 1, shownUp, shownLean;
    bool isTurning;

    /// <summary>The menu may stay open for weeks.</summary>
    double time, turnedAt, hopAt = double.MinValue, waveAt = double.MinValue, watchUntil, nextBlink, nextGlance, nextHop;
    float? watched;

    bool IsHopping => time - hopAt < Crouch + Air + Rest;
    bool IsWaving => time - waveAt < Waving;

    /// <summary>A hop needs more pictures than a breath.</summary>
    public Pace Pace => IsHopping ? Pace.Full : IsWaving || isTurning ? Pace.Calm : Pace.Slow;

    public void OnPress(PointerEvent e)
    {
        if (IsHopping) return;
        if (Has("Wave")) Wave(0);
        else Hop();
        if (sound > 0) UIAudioManager.PlaySound(sound);
    }

    public void Hop(float later = 0)
    {
        if (!IsHopping) hopAt = time + later;
    }

    /// <summary>Somebody comes home with a win.</summary>
    public void Wave(float later) => (waveAt, hopAt) = (time + later, time + later);

    /// <summary>Something happens there, in pixels of the screen.</summary>
    public void Watch(float x, float seconds) => (watched, watchUntil) = (x, time + seconds);

    /// <summary>In a picture he stands as always, so that from one to the next nobody jumps.</summary>
    public void Pose(RectNode picture)
    {
        (picture.Anchored, picture.LocalScale, picture.LocalAngles) = (home, Vector3.One, Vector3.Zero);
        if (picture.Find("Front") is not { } front) return;
        picture.Find(face)!.Active = false;
        front.Active = true;
    }

    protected override void OnCreated()
    {
        home = Rect.Anchored;
        // Nobody is in step with another, and no level is dealt otherwise because of them.
        chance = new Random((int)Rect.ToScreen(Vector2.Zero).X + (int)(home.Y * 31));
        time = chance.NextSingle() * 100;
        (nextBlink, nextGlance, nextHop) = (Soon(3), Soon(6), Soon(restless));
    }

    public void EachFrame()
    {
        if (Engine.View.IsShaded(Node)) return;
        time += Engine.Clock.WatchedDelta;
        if (restless > 0 && time > nextHop)
        {
            nextHop = Soon(restless);
            Hop();
        }
        if (Node.ChildCount > 1) Show(Turn(Face()));
        Stand();
    }

    /// <summary>After about so many seconds, never as often as anybody else.</summary>
    double Soon(float seconds) => time + seconds * (.6f + .9f * chance.NextSingle());

    // ---- his face

    string Face()
    {
        if (IsWaving && time > waveAt && Has("Wave")) return (int)((time - waveAt) * 5.5f) % 2 == 0 ? "Wave" : "Waved";
        if (time > nextBlink && Has("Asleep"))
        {
            if (time > nextBlink + .13f || Heading(face) != Straight) nextBlink = Soon(3.4f);
            else return "Asleep";
        }
        NoticePointer();
        if (time > nextGlance)
        {
            // Nothing is there; he only wonders.
            nextGlance = Soon(9);
            if (time > watchUntil) Watch(chance.Next(2) * Engine.Screen.Size.X, 1.4f);
        }
        if (time > watchUntil) watched = null;
        return (watched - Rect.ToScreen(Vector2.Zero).X) switch { > Ahead => "ToRight", < -Ahead => "ToLeft", _ => "Front" };
    }

    /// <summary>A head goes there by all that lies between. Whoever waves looks ahead.</summary>
    string Turn(string wanted)
    {
        var (from, to) = (Heading(face), Heading(wanted));
        isTurning = from != to;
        if (!isTurning) return wanted;
        if (time < turnedAt + Turning) return face;
        turnedAt = time;
        return Headings[from + Math.Sign(to - from)];
    }

    static int Heading(string face) => Array.IndexOf(Headings, face) is >= 0 and var heading ? heading : Straight;

    void NoticePointer()
    {
        var (at, before) = (Engine.Input.Position, pointer);
        pointer = at;
        if (at != before && Engine.Input.IsOverScreen) Watch(at.X, 2.2f);
    }

    bool Has(string name) => Node.Find(name) != null;

    void Show(string next)
    {
        if (next == face || Node.Find(next) is not { } shown) return;
        Node.Find(face)!.Active = false;
        shown.Active = true;
        face = next;
    }

    // ---- his body

    void Stand()
    {
        var (tall, up, lean) = (1 + breath * (float)Math.Sin(time / pace * Math.Tau), 0f, 0f);
        if (IsHopping && time > hopAt) (tall, up) = Leap((float)(time - hopAt));
        if (IsWaving && time > waveAt) lean = 4 * (float)Math.Sin((time - waveAt) / Waving * Math.Tau * 2);
        if (MathF.Abs(tall - shownTall) < Grain && MathF.Abs(up - shownUp) < Step && MathF.Abs(lean - shownLean) < Step) return;
        (shownTall, shownUp, shownLean) = (tall, up, lean);
        // What he loses in height he gains in width.
        Node.LocalScale = new Vector3(1 + (1 - tall) * .7f, tall, 1);
        Rect.Anchored = home + new Vector2(0, up);
        Node.LocalAngles = new Vector3(0, 0, lean);
    }

    /// <summary>Gathers himself, is in the air, and gives way when he lands.</summary>
    (float Tall, float Up) Leap(float at)
    {
        if (at < Crouch) return (1 - .14f * at / Crouch, 0);
        var part = (at - Crouch) / Air;
        if (part < 1) return (1.05f, Rect.Height * .22f * 4 * part * (1 - part));
        var rest = (at - Crouch - Air) / Rest;
        return (1 - .15f * MathF.Exp(-4 * rest) * MathF.Cos(rest * 9) * (1 - rest), 0);
    }
}
