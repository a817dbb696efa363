namespace GameFrame;

/// <summary>
/// Icons on their way to a counter: they burst out of where they come from, hang for a blink, and fall into their goal faster and
/// faster, one after the other. It takes as long over any distance.
/// </summary>
public sealed class IconFlight
{
    public int Count = 6;

    /// <summary>As wide as they are in the air.</summary>
    public float Size = 92;

    /// <summary>How far they burst apart.</summary>
    public float Ring = 130;

    /// <summary>Seconds: to burst apart, between two of them, and of the fall.</summary>
    public double Open = .22, Gap = .05, Fall = .46;

    /// <summary>The last one lands then.</summary>
    public double Length => Open + (Count - 1) * Gap + Fall;

    /// <param name="icon">Copied for each of them; it stays where it is.</param>
    /// <param name="over">What they fly over.</param>
    /// <param name="to">The counter.</param>
    /// <param name="landed">Called for each, with its number from 0.</param>
    /// <param name="from">Where they burst out; none is the icon itself.</param>
    /// <param name="story">A time line that has just begun. Whoever hurries it has them landed before it ends.</param>
    public void Start(RectNode icon, RectNode over, RectNode to, Action<int> landed, RectNode? from = null, Sequence? story = null)
    {
        var (start, goal) = ((from ?? icon).Spot(over), to.Spot(over));
        for (var i = 0; i < Count; i++)
        {
            var one = (RectNode)icon.Copy(over);
            Fly(one, start, goal, i, landed, story ?? new Sequence(one));
        }
    }

    void Fly(RectNode icon, Vector2 from, Vector2 goal, int index, Action<int> landed, Sequence story)
    {
        const float GoldenTurn = 2.4f;
        var away = new Vector2(MathF.Cos(index * GoldenTurn), MathF.Sin(index * GoldenTurn));
        var ring = from + Ring * (.55f + .45f * (index % 3) / 2f) * away;
        // Every second one takes the other side.
        var side = Vector2.Normalize(new Vector2(goal.Y - ring.Y, ring.X - goal.X) + new Vector2(.01f)) * (index % 2 == 0 ? 1 : -1);
        var bend = (ring + goal) / 2 + side * Vector2.Distance(ring, goal) * .18f;

        (icon.Anchor, icon.Pivot, icon.Anchored, icon.Active) = (new Vector2(.5f), new Vector2(.5f), from, true);
        var usual = Size / icon.Width;
        icon.LocalScale = new Vector3(.3f * usual);
        var falls = Open + index * Gap;
        story.Insert(0, icon.ScaleTo(1.1f * usual, Open).Ease(Ease.OutBack));
        story.Insert(0, icon.SlideTo(ring, Open));
        story.Insert(falls, icon.ScaleTo(.62f * usual, Fall).Ease(Ease.InQuad));
        story.Insert(falls, icon.Animate(_ => 0, (n, t) => n.Anchored = Bent(ring, bend, goal, t), 1, Fall).Ease(Ease.InQuad).Then(() =>
        {
            icon.Destroy();
            landed(index);
        }));
    }

    static Vector2 Bent(Vector2 a, Vector2 b, Vector2 c, float t) => (1 - t) * (1 - t) * a + 2 * t * (1 - t) * b + t * t * c;
}
