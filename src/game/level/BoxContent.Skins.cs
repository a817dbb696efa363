namespace Varnlake;

// How the room and the racks are dressed: as the level wants it, or else as the player does.
public sealed partial class BoxContent
{
    const int Nothing = -1;

    /// <summary>What was asked for last, by piece. What arrives late for something else is too late.</summary>
    readonly Dictionary<string, int> wanted = [];
    Node? effectModel;

    void ListenForSkins()
    {
        Listen(GameEvent.OnChangeWall, args => Dress("wall", WallMat!, "Wall", (int)args![0]));
        Listen(GameEvent.OnChangeFloor, args => Dress("floor", FloorMat!, "Floor", (int)args![0]));
        Listen(GameEvent.OnChangeSlot, args => Dress("slot", SlotMat!, null, (int)args![0]));
        Listen(GameEvent.OnChangeBase, args => Dress("base", BaseMat!, "WallBase", (int)args![0]));
        Listen(GameEvent.OnChangeEffect, args => ChangeEffectModel((int)args![0]));
    }

    void DressLevel()
    {
        Dress("wall", WallMat!, "Wall", 0);
        Dress("floor", FloorMat!, "Floor", 0);
        Dress("slot", SlotMat!, null, 0);
        Dress("base", BaseMat!, "WallBase", 0);
        ChangeEffectModel(Nothing);
    }

    /// <param name="piece">A part of its name.</param>
    /// <param name="surface">Shows it.</param>
    /// <param name="thing">In the room; hidden when there is to be nothing. The racks always have some cloth.</param>
    /// <param name="number">Of the look.</param>
    void Dress(string piece, Material surface, string? thing, int number)
    {
        wanted[piece] = number;
        if (thing != null && backGround!.Find(thing) is { } part) part.Active = number != Nothing;
        var name = $"cloth{piece}_{number}";
        if (number == Nothing || surface.MainTexture?.Name == name) return;
        ResLoadHelper.LoadTexture($"cloth_{piece}/{name}.png", loaded =>
        {
            if (this.Exists() && wanted[piece] == number && loaded?.mainObject is Texture texture) surface.MainTexture = texture;
        });
    }

    /// <summary>What drifts through the room.</summary>
    void ChangeEffectModel(int number)
    {
        if (wanted.GetValueOrDefault("effect", Nothing) == number) return;
        wanted["effect"] = number;
        if (effectModel.Exists()) effectModel.Destroy();
        if (number == Nothing) return;
        ResLoadHelper.LoadPrefab($"ClothEffect/E_{number}", loaded =>
        {
            if (!this.Exists() || wanted["effect"] != number || loaded?.Instantiate() is not { } made) return;
            made.SetParent(backGround);
            made.LocalPosition = Vector3.Zero;
            effectModel = made;
        });
    }
}
