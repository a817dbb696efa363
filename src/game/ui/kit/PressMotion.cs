namespace GameFrame;

/// <summary>
/// The face of a button sinks onto its lip under the finger and springs back. It moves while the game stands, too,
/// for the buttons of a pause window. What takes the hits must not be part of the face, or it would slip away from the pointer.
/// </summary>
public sealed class PressMotion : Component, IControlLook
{
    const double Sink = 0.06, Spring = 0.24;
    const float Lift = 1.03f;

    public RectNode? face;

    /// <summary>How far it sinks.</summary>
    public float depth;

    Vector2 rest;
    bool isStarted, isDown;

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
        (face.Anchored, face.LocalScale, isDown) = (rest, Vector3.One, false);
    }

    public void Show(ControlState state)
    {
        if (!isStarted || !face.Exists()) return;
        var wasDown = isDown;
        isDown = state == ControlState.Pressed;
        var scale = state == ControlState.Hovered ? Lift : 1;
        face.StopTweens();
        if (isDown)
        {
            face.SlideTo(rest - new Vector2(0, depth), Sink).RealTime();
            face.ScaleTo(1, Sink).RealTime();
        }
        else
        {
            face.SlideTo(rest, Spring).Ease(Ease.OutBack).RealTime();
            face.ScaleTo(scale, Spring).Ease(wasDown ? Ease.OutBack : Ease.OutQuad).RealTime();
        }
    }
}
