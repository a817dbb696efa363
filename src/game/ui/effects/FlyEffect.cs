namespace GameFrame;

/// <summary>Flies to a point of the world, head first, and ends there. Its art points upwards.</summary>
public sealed class FlyEffect(EffectData row, Vector3 position, Vector3 rotation, Vector3 target, float flyTime, Node? parent)
    : BaseEffect(row, position, rotation, parent)
{
    public override void Play()
    {
        effectObject!.Active = m_isActive;
        effectObject.Rotation = Angles.Between(Vector3.UnitY, target - effectObject.Position);
        effectObject.MoveWorldTo(target, flyTime);
        EndAfter(flyTime);
    }
}
