using System.Collections;

namespace Varnlake;

// How the room and the racks are dressed: as the level wants it, or else as the player does.
public sealed partial class BoxContent
{
    const int Nothing = -1;

    /// <summary>Seconds in which one look turns into another.</summary>
    const double TriesOn = .25;

    /// <summary>What was asked for last, by piece. What arrives late for something else is too late.</summary>
    readonly Dictionary<string, int> wanted = [];
    Node? effectModel, storeRacks;
    int[] signs = [Nothing];
    bool storeLoaded;

    /// <summary>The display of the shop stands there, with all its racks.</summary>
    public bool IsStoreReady { get; private set; }

    void ListenForSkins()
    {
        Listen(GameEvent.OnChangeWall, args => ChangeWall((int)args![0]));
        Listen(GameEvent.OnChangeFloor, args => ChangeFloor((int)args![0]));
        Listen(GameEvent.OnChangeSlot, args => ChangeSlot((int)args![0]));
        Listen(GameEvent.OnChangeBase, args => ChangeBase((int)args![0]));
        Listen(GameEvent.OnChangeEffect, args => ChangeEffectModel((int)args![0]));
        Listen(GameEvent.OnChangeWidget, args => HangSigns((int[])args![0]));
        Listen(GameEvent.ShowShopModel, args => ShowStore(args is [true, ..]));
    }

    /// <summary>What the level wears, or else what the player has chosen.</summary>
    void DressLevel()
    {
        var theme = Player.GetLevelConfigByID(Player.Level).theme;
        if (theme != "")
        {
            Looks.SetSceneByTheme(Looks.GetThemeOfLevel(theme));
            return;
        }
        ChangeWall(Looks.CurrentWallRes);
        ChangeFloor(Looks.CurrentFloorRes);
        ChangeSlot(Looks.CurrentSlotRes);
        ChangeBase(Looks.CurrentBaseRes);
        ChangeEffectModel(Looks.CurrentEffectRes);
        HangSigns(Looks.CurrentWidgetRes);
    }

    void ChangeWall(int number)
    {
        Dress("wall", WallMat!, "Wall", number);
        Dress("vista", VistaMat!, "Vista", number);
    }

    void ChangeFloor(int number) => Dress("floor", FloorMat!, "Floor", number);
    void ChangeSlot(int number) => Dress("slot", SlotMat!, null, number);
    void ChangeBase(int number) => Dress("base", BaseMat!, "WallBase", number);

    void HangSigns(int[] ids)
    {
        signs = ids;
        foreach (var rack in board?.slotList ?? []) rack.OnChangeWidgetSkin(IsFridge ? [Nothing] : ids);
    }

    /// <param name="piece">A part of its name.</param>
    /// <param name="surface">Shows it.</param>
    /// <param name="thing">In the room; hidden when there is to be nothing. The racks always have some cloth.</param>
    /// <param name="number">Of the look.</param>
    void Dress(string piece, Material surface, string? thing, int number)
    {
        wanted[piece] = number;
        if (thing != null && backGround!.Find(thing) is { } part) part.Active = number != Nothing;
        var name = NameOf(piece, number);
        if (number == Nothing || surface.MainTexture?.Name == name) return;
        ResLoadHelper.LoadTexture(PathOf(piece, name), loaded =>
        {
            if (!this.Exists() || wanted[piece] != number) Forget(piece, name);
            else if (loaded?.mainObject is not Texture texture) return;
            // The player is trying them on.
            else if (IsStoreReady) Engine.View.Dissolve.Over(TriesOn, () => Lay(texture));
            else Lay(texture);
        });

        void Lay(Texture texture)
        {
            var before = surface.MainTexture?.Name;
            surface.MainTexture = texture;
            if (before != null) Forget(piece, before);
        }
    }

    static string NameOf(string piece, int number) => $"cloth{piece}_{number}";
    static string PathOf(string piece, string name) => $"cloth_{piece}/{name}.png";

    /// <summary>Some are as large as the screen. Only what the player has chosen is wanted again soon, after a level that wears its own look.</summary>
    void Forget(string piece, string name)
    {
        var chosen = piece switch
        {
            "floor" => Looks.CurrentFloorRes,
            "slot" => Looks.CurrentSlotRes,
            "base" => Looks.CurrentBaseRes,
            _ => Looks.CurrentWallRes,
        };
        if (name == NameOf(piece, chosen) || name == NameOf(piece, wanted[piece])) return;
        if (ResLoadHelper.LoadedTexture(PathOf(piece, name)) != null) ResLoadHelper.ForgetTexture(PathOf(piece, name));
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
            made.LocalPosition = Vector3.Zero;
            made.Add(new AtTheSides { camera = sceneCamera! });
            effectModel = made;
            HangEffect();
        });
    }

    /// <summary>In the room that the player sees.</summary>
    void HangEffect()
    {
        if (effectModel.Exists()) effectModel.SetParent(shopParent!.Active ? shopParent : backGround);
    }

    /// <summary>While the player chooses a look, a display of the shop takes the place of the level.</summary>
    void ShowStore(bool show)
    {
        (slotParent!.Active, shopParent!.Active) = (!show, show);
        HangEffect();
        IsStoreReady = false;
        if (show && storeRacks.Exists()) StartCoroutine(FillStore(storeRacks));
        if (!show || storeLoaded) return;
        storeLoaded = true;
        ResLoadHelper.LoadPrefab("Scene/StoreParent", loaded =>
        {
            if (!this.Exists() || loaded?.Instantiate() is not { } display) return;
            display.SetParent(shopParent);
            (display.LocalPosition, display.LocalScale) = (Vector3.Zero, Vector3.One);
            StartCoroutine(FillStore(storeRacks = display.Find("Display")!));
        });
    }

    /// <summary>A rack in each frame: all at once they would take too long to draw, also when the camera comes from elsewhere.</summary>
    IEnumerator FillStore(Node display)
    {
        foreach (var rack in display.Children) rack.Active = false;
        // On the way there each would have to be drawn several times.
        if (sceneCamera!.Node.LocalPosition != ShopPosition) yield return Wait.Seconds(CameraTime);
        foreach (var rack in display.Children.ToArray())
        {
            yield return null;
            if (!rack.Exists()) yield break;
            rack.Active = true;
            // It has come with the sign of the level, which may wear another look than the player tries on.
            ThemeSign.Change(rack, "theme", "widget_", signs);
        }
        IsStoreReady = true;
    }
}
