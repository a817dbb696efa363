namespace GameFrame;

/// <summary>Turns its picture to ice while time stands: a filling gets another one, anything else a tint.</summary>
public sealed class IceLook : Component
{
    static readonly Color Ice = Color.Parse("8FDCFF");

    public Sprite? frozen;

    [NotSaved] public Sprite? thawed;

    public void Show(bool isFrozen)
    {
        var picture = Node.Get<Image>()!;
        if (frozen == null) picture.Color = isFrozen ? Ice : Color.White;
        else
        {
            thawed ??= picture.Sprite;
            picture.Sprite = isFrozen ? frozen : thawed;
        }
    }
}
