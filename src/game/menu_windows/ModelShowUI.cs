namespace Varnlake.UI.MainMenu;

/// <summary>The goods that were new in this level: the player has them all now, and will meet them again.</summary>
public sealed class ModelShowUI : PopupUI
{
    /// <summary>So many stand side by side; fewer are shown larger.</summary>
    const int InRow = 4;

    /// <summary>Seconds: the first good comes, the next one, and its tick.</summary>
    const double First = .2, Next = .12, Ticked = .35;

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
            var (place, tick) = ((RectNode)slot.ChildAt(1), slot.ChildAt(2));
            ShownGood.Put(names[i], place);
            slot.SpringIn(from: 0).Delay(First + Next * i);
            tick.SpringIn(from: 0).Delay(First + Next * i + Ticked);
        }
        OnClick(BtnGet, Close);
    }
}

/// <summary>A good on a window, seen from all sides.</summary>
static class ShownGood
{
    /// <summary>A tenth of a unit of the field on the canvas.</summary>
    const float Size = 330;
    const int InterfaceLayer = 5;

    /// <summary>It stands in the middle of its place as soon as it is loaded.</summary>
    public static void Put(string name, RectNode place) => ResLoadHelper.LoadPrefab("Item/" + name, good =>
    {
        if (!place.Exists() || good?.mainObject is not Template template) return;
        var shown = template.Instantiate(place);
        Lay(shown);
        (shown.LocalPosition, shown.LocalAngles, shown.LocalScale) = (Vector3.Zero, new Vector3(0, 180, 0), new Vector3(Size));
        shown.Need<ModelDoRotate>();
    });

    static void Lay(Node part)
    {
        part.Layer = InterfaceLayer;
        foreach (var child in part.Children) Lay(child);
    }
}
