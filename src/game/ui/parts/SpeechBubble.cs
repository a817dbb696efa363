namespace GameFrame;

/// <summary>What somebody says. Its tail points at whom it is about.</summary>
public sealed class SpeechBubble : Component
{
    /// <summary>From the edge of a bubble to the tip of its tail.</summary>
    public const float Tail = 38;

    /// <summary>From the middle of the screen to where it ends at most.</summary>
    const float Farthest = 480;

    /// <summary>The picture; drawn with the tail down on the left.</summary>
    public RectNode? Box;

    /// <summary>The same without a tail.</summary>
    public Sprite? Plain;

    Sprite? tailed;

    /// <summary>Its tail hangs out of it, so its middle is not that of the words.</summary>
    Vector2? offset;

    /// <param name="whole">The bubble with everything on it.</param>
    /// <param name="x">From the middle of the screen.</param>
    /// <param name="isAbove">The point is above the bubble.</param>
    /// <param name="isFar">Something else lies between, which the tail would seem to mean.</param>
    public void PointAt(RectNode whole, float x, bool isAbove = false, bool isFar = false)
    {
        var picture = Box!.Get<Image>()!;
        tailed ??= picture.Sprite;
        picture.Sprite = isFar ? Plain : tailed;
        var side = x > 0 ? -1 : 1;
        var farthest = MathF.Max(0, Farthest - Rect.Width / 2);
        whole.Anchored = whole.Anchored with { X = Math.Clamp(x + side * (Rect.Width / 2 - Tail), -farthest, farthest) };
        var middle = offset ??= Box.Anchored;
        Box.Anchored = isAbove ? -middle : middle;
        Box.LocalScale = new Vector3(side, isAbove ? -1 : 1, 1);
    }
}
