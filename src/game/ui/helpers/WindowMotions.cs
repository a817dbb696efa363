namespace GameFrame;

/// <summary>
/// The few motions that windows are made of, by themselves or as parts of a <see cref="Sequence"/>. All leave a part as it was
/// designed.
/// </summary>
public static class WindowMotions
{
    /// <summary>From nothing to its size, a little beyond, and back.</summary>
    public static Tween Pop(this Node part, double seconds = .32) => part.ScaleFrom(0, seconds).Ease(Ease.OutBack);

    /// <summary>The frame of a window, before what lies on it.</summary>
    public static Tween FrameIn(this Node frame) => frame.ScaleFrom(.8f, .3).Ease(Ease.OutBack);

    /// <summary>Out of nothing, with all that lies on it.</summary>
    public static Tween FadeIn(this Node part, double seconds) => part.Need<CanvasGroup>().FadeTo(1, seconds).From(0);

    /// <summary>What was hit gives way and comes back: counters, boxes, numbers. What is hidden stays so.</summary>
    public static void Kick(this Node part, float size = 1.22f)
    {
        if (!part.IsVisible()) return;
        part.StopScaling();
        part.LocalScale = new Vector3(size * .94f, size * 1.04f, 1);
        part.ScaleTo(1, .22).Ease(Ease.OutBack);
    }

    /// <summary>In from so far outside, to its place with a little swing.</summary>
    public static Tween SlideIn(this RectNode part, Vector2 from, double seconds = .4)
    {
        var home = part.Anchored;
        part.Anchored = home + from;
        return part.SlideTo(home, seconds).Ease(Ease.OutBack);
    }

    /// <summary>From now on it grows and turns about its upper edge. It stays where it is.</summary>
    public static void Hang(this RectNode part) => part.Hold(1);

    /// <summary>The same about its foot.</summary>
    public static void Stand(this RectNode part) => part.Hold(0);

    /// <summary>A bar, or a picture that fills up, begins there at once.</summary>
    public static Tween FillUp(this Image part, float from, float to, double seconds) =>
        part.Animate(static f => f.Fill, static (f, v) => f.Fill = v, to, seconds).From(from);

    /// <summary>A number on its way: it runs fast, settles, and comes to rest with a kick.</summary>
    /// <param name="write">How it is written; none is the number alone.</param>
    public static Tween CountTo(this Label label, int from, int to, double seconds, Func<int, string>? write = null)
    {
        var shown = int.MinValue;
        return label.Animate(_ => from, (_, v) => Write((int)MathF.Round(v)), to, seconds).From(from)
            .Then(() => label.Node.Kick(1.3f));

        void Write(int value)
        {
            if (value == shown) return;
            shown = value;
            label.Text = write?.Invoke(value) ?? value.ToString();
        }
    }

    /// <summary>Where the middle of a part lies in another.</summary>
    public static Vector2 Spot(this RectNode part, Node inside)
    {
        var at = inside.ToLocal(part.ToWorld(new Vector3(part.Box.Center, 0)));
        return new Vector2(at.X, at.Y);
    }

    static void Hold(this RectNode part, float height)
    {
        part.Anchored += new Vector2(0, part.Height * (height - part.Pivot.Y));
        part.Pivot = part.Pivot with { Y = height };
    }
}
