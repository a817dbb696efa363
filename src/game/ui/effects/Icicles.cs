namespace GameFrame;

/// <summary>Frost that hangs from an edge as long as time stands. The shorter its ice, the sooner time goes on.</summary>
public sealed class Icicles : Component
{
    const float Shortest = 0.35f, Depth = 900;

    public RectNode? ice;

    /// <summary>Seconds for which the rest of it still falls.</summary>
    public const float FallTime = 0.8f;

    /// <param name="left">Of the time that it hangs, 1 to 0. It is as short as that a second later.</param>
    public void Melt(float left)
    {
        // By now it has grown.
        Node.Get<ClipAnimator>()!.Enabled = false;
        ice!.StopTweens();
        ice!.ScaleYTo(Shortest + (1 - Shortest) * left, 1).Ease(Ease.Linear);
    }

    public void Fall()
    {
        ice!.StopTweens();
        ice!.SlideYTo(ice!.Anchored.Y - Depth, 0.5).Ease(Ease.InQuad);
        ice!.Get<Image>()!.FadeTo(0, 0.3).Delay(0.1);
        foreach (var flakes in Node.GetAllBelow<ParticleEffect>()) flakes.Loops = false;
    }
}
