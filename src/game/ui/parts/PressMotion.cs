namespace GameFrame;

/// <summary>
/// The face of a button rises a little under the pointer, sinks onto its lip when it is pressed and springs back. It moves
/// while the game stands, too, for the buttons of a pause window. What takes the hits must not be part of the face, or it would
/// slip away from the pointer.
/// </summary>
public sealed class PressMotion : Component, IControlLook
{
    const double Sink = 0.06, Spring = 0.24;
    const float Lift = 5;

    public RectNode? face;

    /// <summary>How far it sinks.</summary>
    public float depth;

    Vector2 rest;
    bool isStarted;

    protected override void OnEnabled()
    {
        if (isStarted || !face.Exists()) return;
        (isStarted, rest) = (true, face.Anchored);
    }

    /// <summary>Switched off under the finger it would stay down: the release does not reach it any more.</summary>
    protected override void OnDisabled()
    {
        if (!isStarted || !face.Exists()) return;
        face.StopTweens();
        face.Anchored = rest;
    }

    public void Show(ControlState state)
    {
        if (!isStarted || !face.Exists()) return;
        face.StopTweens();
        // Never wider than its lip: it moves up and down only.
        if (state == ControlState.Pressed) Move(-depth, Sink);
        else Move(state == ControlState.Hovered ? Lift : 0, Spring).Ease(Ease.OutBack);
    }

    Tween Move(float height, double seconds) => face!.SlideYTo(rest.Y + height, seconds).RealTime();
}
