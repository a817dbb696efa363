namespace GameFrame;

/// <summary>Testers knock many times at the upper or lower edge of the screen. One tap between them begins anew.</summary>
sealed class HiddenTaps
{
    const int Needed = 10;
    const double Seconds = 5;
    const float Band = 100;

    int taps;
    double end;

    /// <summary>True for the last one.</summary>
    public bool AreDone(Engine engine)
    {
        if (engine.Clock.Time >= end) taps = 0;
        if (engine.Input.Touches is not [{ Phase: TouchPhase.Began } touch, ..]) return false;
        var isAtEdge = touch.Position.Y <= Band || touch.Position.Y >= engine.Screen.Height - Band;
        taps = isAtEdge ? taps + 1 : 0;
        if (taps == 1) end = engine.Clock.Time + Seconds;
        if (taps < Needed) return false;
        taps = 0;
        return true;
    }
}
