namespace GameFrame;

/// <summary>Shows a model from all sides.</summary>
public class ModelDoRotate : Component, IEachFrame
{
    /// <summary>Degrees a second.</summary>
    public float speed = 50;

    Vector3 angles;

    protected override void OnStarted() => angles = Node.WorldAngles;

    public void EachFrame()
    {
        angles.Y += Engine.Clock.Delta * speed;
        Node.WorldAngles = angles;
    }
}

/// <summary>The same, twice as fast.</summary>
public sealed class Rotate : ModelDoRotate
{
    public Rotate() => speed = 100;
}
