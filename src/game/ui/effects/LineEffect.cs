namespace GameFrame;

/// <summary>Stretches its object from one point to another, like a beam. Both lie in the world.</summary>
public sealed class LineEffect(EffectData row, Node? parent, Vector3 position, Vector3 rotation, Vector3 start, Vector3 end)
    : BaseEffect(row, position, rotation, parent)
{
    /// <summary>Height of the art, which points upwards.</summary>
    const float ArtHeight = 256;

    public override void Play()
    {
        base.Play();
        if (!effectObject.Exists()) return;
        var effects = GameFrameEntry.GetModule<EffectModule>();
        var length = Vector2.Distance(effects.WorldToRectLocalPoint(start), effects.WorldToRectLocalPoint(end));
        effectObject.Rotation = Angles.Between(Vector3.UnitY, end - start);
        effectObject.LocalScale = effectObject.LocalScale with { Y = length / ArtHeight };
        effectObject.Position = start;
    }
}
