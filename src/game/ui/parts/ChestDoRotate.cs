namespace GameFrame;

/// <summary>Shakes now and then, to draw the eye: a full chest, a piggy bank, a button with something new behind it.</summary>
public sealed class ChestDoRotate : Component
{
    const float Rest = 1, Swing = .1f;

    /// <summary>Begins by itself.</summary>
    public bool auto = true;

    /// <summary>Degrees to each side.</summary>
    public float power = 15;

    Sequence? shakeSequence;

    protected override void OnStarted()
    {
        if (auto) StartAnim();
    }

    /// <summary>From the beginning, with its pause.</summary>
    public void StartAnim()
    {
        StopAnim();
        shakeSequence = new Sequence(this);
        shakeSequence.Interval(Rest);
        foreach (var angle in (float[])[-power, power, -power, power])
            shakeSequence.Append(Node.TurnTo(new Vector3(0, 0, angle), Swing).Ease(Ease.Linear));
        shakeSequence.Append(Node.TurnTo(Vector3.Zero, Swing).Ease(Ease.OutBounce));
        shakeSequence.Endless();
    }

    public void StopAnim()
    {
        auto = false;
        shakeSequence?.Stop();
        shakeSequence = null;
        Node.WorldAngles = Vector3.Zero;
    }
}
