namespace GameFrame;

/// <summary>Shows a model from all sides.</summary>
public class ModelDoRotate : Component, IEachFrame
{
    /// <summary>Degrees a second.</summary>
    public float speed = 50;

    /// <summary>So many degrees to either side and back, for what has no good side behind; 0 turns all the way round.</summary>
    public float swing;

    Vector3 angles;
    float turned;

    protected override void OnStarted() => angles = Node.WorldAngles;

    public void EachFrame()
    {
        turned += Engine.Clock.Delta * speed;
        Node.WorldAngles = angles with { Y = angles.Y + (swing == 0 ? turned : swing * MathF.Sin(turned / swing)) };
    }
}

/// <summary>The same, twice as fast.</summary>
public sealed class Rotate : ModelDoRotate
{
    public Rotate() => speed = 100;
}
