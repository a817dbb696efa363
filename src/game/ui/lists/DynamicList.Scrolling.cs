namespace GameFrame;

// Ways to an element.
public sealed partial class DynamicList
{
    Tween? glide;

    public void Centered2Top(float duration) => CenteredWithIndex(0, duration);
    public void Centered2Bottom(float duration) => CenteredWithIndex(DataCount - 1, duration);

    /// <summary>Brings the line of the element to the middle, as far as the ends of the list allow.</summary>
    /// <param name="index">One that does not exist counts as the nearest that does.</param>
    /// <param name="duration">Seconds it glides; 0 is at once.</param>
    public void CenteredWithIndex(int index, float duration)
    {
        if (index < 0 || index > DataCount - 1) Log.Warning("Locate Index Error " + index);
        var line = Math.Clamp(index, 0, Math.Max(0, DataCount - 1)) / PerLine;
        ScrollTo(Middle(LineStart(line)), duration);
    }

    /// <summary>Brings the middle between two elements to the middle of the view.</summary>
    /// <exception cref="ArgumentOutOfRangeException">One of them does not exist.</exception>
    public void CenteredWithTwoIndex(int first, int second, float duration)
    {
        foreach (var index in (ReadOnlySpan<int>)[first, second])
            if (index < 0 || index >= DataCount) throw new ArgumentOutOfRangeException(null, "Locate Index Error " + index);
        var half = MathF.Ceiling(viewSize[Axis] / LineStep) * 0.5f;
        // Further spaces don't count here.
        var target = Middle((first / PerLine + second / PerLine) * LineStep / 2);
        if (half > first && half < second) target = 0;
        else if (first > DataCount - half && second > DataCount - half) target = float.PositiveInfinity;
        ScrollTo(target, duration);
    }

    /// <summary>For a row that rides over a vertical list of one column.</summary>
    /// <param name="place">An element, or a point between two.</param>
    /// <returns>
    /// How far the list is scrolled with that place in the middle, as far as its ends allow; and the height of the row there, from the
    /// upper edge of the view to its own middle.
    /// </returns>
    public (float Scrolled, float Row) LookAt(float place)
    {
        var scrolled = Within(Middle(place * LineStep));
        return (scrolled, scrolled - place * LineStep - itemSize.Y / 2);
    }

    /// <summary>The height of a row that stays in sight: at its place, or at the edge of the view beyond which that lies.</summary>
    /// <param name="lip">What is empty at the foot of the row, where those below it would peep out.</param>
    public float InSight(float place, float lip = 0) =>
        Math.Clamp(Scrolled - place * LineStep - itemSize.Y / 2, itemSize.Y / 2 - viewSize.Y - lip, -itemSize.Y / 2);

    /// <summary>For rows that are passed by one that rides: it stands so many rows above its place, as long as it is in view.</summary>
    public void Lift(int index, float rows)
    {
        if (GetItem(index)?.itemObject is { } row) row.Anchored = CellOf(index).Min + new Vector2(0, rows * LineStep);
    }

    /// <summary>How far to scroll for a line that starts there to be in the middle.</summary>
    float Middle(float lineStart) => lineStart + (LineStep - viewSize[Axis]) / 2;

    void ScrollTo(float distance, float duration)
    {
        // An older glide would go on pulling to its own goal.
        glide?.Stop();
        scrollView?.Stop();
        if (duration <= 0) MoveTo(distance);
        else glide = this.Animate(static list => list.Scrolled, static (list, at) => list.MoveTo(at), Within(distance), duration)
            .Ease(Ease.Linear);
        needsRefresh = true;
    }

    void MoveTo(float distance)
    {
        var at = Within(distance);
        Rect.Anchored = m_direction == Direction.Vertical ? Rect.Anchored with { Y = at } : Rect.Anchored with { X = -at };
    }

    /// <summary>Not beyond the ends, which may have come nearer since somebody set out for them.</summary>
    float Within(float distance) => Math.Clamp(distance, 0, MathF.Max(0, Rect.Size[Axis] - viewSize[Axis]));
}
