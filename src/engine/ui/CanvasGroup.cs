namespace Awning;

/// <summary>One transparency for a whole branch, and switches for its hits.</summary>
public sealed class CanvasGroup : Component
{
    [Saved] float alpha = 1;
    [Saved] bool takesHits = true, interactable = true;

    /// <summary>0 to 1, times that of the groups above.</summary>
    public float Alpha
    {
        get => alpha;
        set
        {
            Alive();
            alpha = Math.Clamp(value, 0, 1);
            if (IsAttached) Engine.VisualVersion++;
        }
    }

    /// <summary>Off: the pointer finds nothing in the branch.</summary>
    public bool TakesHits { get => takesHits; set { Alive(); takesHits = value; } }

    /// <summary>Off: the branch still covers what lies behind it, but nothing in it answers.</summary>
    public bool Interactable { get => interactable; set { Alive(); interactable = value; } }
}

public static class CanvasGroupMotions
{
    public static ValueTween<CanvasGroup, float> FadeTo(this CanvasGroup g, float alpha, double seconds) =>
        new(g, static g => g.Alpha, static (g, v) => g.Alpha = v, Mix.Float, alpha, seconds);
}
