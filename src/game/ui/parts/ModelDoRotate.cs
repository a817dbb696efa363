namespace GameFrame;

/// <summary>Shows a model from all sides.</summary>
public sealed class ModelDoRotate : Component, IEachFrame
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
