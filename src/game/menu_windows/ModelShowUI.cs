namespace Varnlake.UI.MainMenu;

/// <summary>The goods that were new in this level, and will come again.</summary>
public sealed class ModelShowUI : PopupUI
{
    /// <summary>So many stand side by side; fewer are shown larger.</summary>
    const int InRow = 4;

    /// <summary>For a good in its place. Large and small ones fill it alike.</summary>
    static readonly Vector2 Room = new(170, 196);

    /// <summary>Seconds: the first good comes, and the next one.</summary>
    const double First = .2, Next = .12;

    [Part] Button BtnGet;
    [Part] RectNode ModelParent;

    protected override void OnCreate()
    {
        PlaySound(AudioParams.Reward);
        var names = Player.CurrentLevelConfig.unlockItems;
        ModelParent.LocalScale = new Vector3(Math.Clamp((float)InRow / names.Length, 1, 1.9f));
        for (var i = 0; i < ModelParent.ChildCount; i++)
        {
            var slot = (RectNode)ModelParent.ChildAt(i);
            slot.Active = i < names.Length;
            if (!slot.Active) continue;
            ShownGood.Put(names[i], (RectNode)slot.ChildAt(1), Room);
            slot.SpringIn(from: 0).Delay(First + Next * i);
        }
        OnClick(BtnGet, Close);
        GoesByItself(Close);
    }
}

/// <summary>A good on a window, turning to and fro.</summary>
static class ShownGood
{
    /// <summary>A tenth of a unit of the field on the canvas.</summary>
    const float Size = 330, WideSize = 220;

    /// <summary>It stands in the middle of its place as soon as it is loaded.</summary>
    /// <param name="name">Of the good.</param>
    /// <param name="place">Its foot comes there, or the lower edge of its room.</param>
    /// <param name="room">To fill; without it goods are as large as in a level, beside each other.</param>
    /// <param name="turns">To and fro.</param>
    /// <param name="isHatched">Of an egg only who was in it is left.</param>
    public static void Put(string name, RectNode place, Vector2? room = null, bool turns = true, bool isHatched = false) =>
        ResLoadHelper.LoadPrefab("Item/" + (isHatched ? name : FullName(name)), good =>
    {
        if (!place.Exists() || good?.mainObject is not Template template) return;
        var shown = template.Instantiate(place);
        if (isHatched)
            foreach (var shell in shown.Children) shell.Active = false;
        Lay(shown);
        var (size, foot) = (IsWide(name) ? WideSize : Size, 0f);
        if (room is { } whole && SizeOf(shown) is { X: > 0, Y: > 0 } body)
        {
            size = Math.Min(whole.X / body.X, whole.Y / body.Y);
            foot = (whole.Y - body.Y * size) / 2;
        }
        (shown.LocalPosition, shown.LocalAngles, shown.LocalScale) = (new Vector3(0, foot, 0), new Vector3(0, 180, 0), new Vector3(size));
        // Faces, labels and ribbons are on the front.
        if (turns) shown.Need<ModelDoRotate>().swing = 40;
    });

    /// <summary>An egg on a rack is made of pieces.</summary>
    static string FullName(string name) => name.StartsWith("Egg_", StringComparison.Ordinal) ? name + "_whole" : name;

    static Vector3 SizeOf(Node good) => good.Get<ModelView>()?.Mesh is { } mesh ? mesh.Max - mesh.Min : Vector3.Zero;

    static bool IsWide(string name) => Tables.dicPrefabSize.Values.Any(good => good.name == name && good.size > 1);

    /// <summary>Over the window instead of on the field.</summary>
    public static void Lay(Node part)
    {
        part.Layer = Const.Layer_UI;
        foreach (var child in part.Children) Lay(child);
    }
}
