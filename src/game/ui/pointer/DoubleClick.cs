namespace GameFrame;

/// <summary>
/// Both halves of a double click belong to the button that the first one has hit. What comes up in its place meanwhile, such as the
/// cross of a window, does not take the second for an answer.
/// </summary>
sealed class DoubleClick
{
    internal const double Longest = .5;
    const float Nearby = 40;

    Button? first;
    Vector2 place;
    double until;

    /// <summary>Told of every click on any button.</summary>
    public bool IsSecondHalf(Button pressed)
    {
        var (input, now) = (Engine.Current.Input, Engine.Current.Clock.UnscaledTime);
        // Keys press buttons, too, and may do so one after the other.
        if (!input.IsReleased) return false;
        if (pressed != first && now < until && Vector2.Distance(input.Position, place) < Nearby) return true;
        (first, place, until) = (pressed, input.Position, now + Longest);
        return false;
    }

    /// <summary>
    /// A click that began there has brought buttons up, and the second half may find one. If it hit one itself, that has been noted; if it
    /// was a drag, there is no second half.
    /// </summary>
    public void BeginAnywhere(Vector2 pressed)
    {
        var (now, end) = (Engine.Current.Input.Position, Engine.Current.Clock.UnscaledTime + Longest);
        if (until != end && Vector2.Distance(now, pressed) < Nearby) (first, place, until) = (null, now, end);
    }

    /// <summary>The button that was hit asks something else now, which the second half doesn't answer either.</summary>
    public void TurnPage() => first = null;
}
