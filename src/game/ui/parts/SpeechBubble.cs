namespace GameFrame;

/// <summary>What somebody says. Its tail points at whom it is about.</summary>
public sealed class SpeechBubble : Component
{
    /// <summary>From the edge of a bubble to the tip of its tail, and as far as it leaves the middle of the screen.</summary>
    const float Tail = 38, Farthest = 130;

    /// <summary>The picture; drawn with the tail down on the left.</summary>
    public Node? Box;

    /// <param name="whole">The bubble with everything on it.</param>
    /// <param name="x">From the middle of the screen.</param>
    /// <param name="isAbove">The point is above the bubble.</param>
    public void PointAt(RectNode whole, float x, bool isAbove = false)
    {
        var side = x > 0 ? -1 : 1;
        whole.Anchored = whole.Anchored with { X = Math.Clamp(x + side * (Rect.Width / 2 - Tail), -Farthest, Farthest) };
        Box!.LocalScale = new Vector3(side, isAbove ? -1 : 1, 1);
    }
}
