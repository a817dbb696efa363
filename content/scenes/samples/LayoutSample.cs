namespace Varnlake.Content;

/// <summary>The racks of a level as the game puts them up, with a good in every place in front.</summary>
static class LayoutSample
{
    /// <summary>What the bars of the screen leave free.</summary>
    const float Width = 3.56f, Top = 2, Bottom = -1.86f;

    public static void Fill(BoxContent field, SceneMapConfig layout)
    {
        Theme.Corner.Dress(field);
        var scale = Math.Min(Width / layout.Size[0], (Top - Bottom) / layout.Size[1]);
        field.slotParent!.LocalPosition = new Vector3(0, (Top + Bottom) / 2, 0);
        field.slotParent.LocalScale = new Vector3((float)scale);
        foreach (var place in layout.Info) Put(place.datas, field.slotParent);
    }

    static void Put(int[] place, Node to)
    {
        var rack = LevelSample.Copy($"Box/base_{place[0]}", to);
        var (cells, isBlindBox) = (rack.Get<BoxItem>()!.frontTList, rack.Get<BoxItem>()!.IsBlindBox);
        var width = RackPlan.Width(cells.Count);
        rack.LocalPosition = new Vector3(place[1] / 10f * width, place[2] / 10f * BoxItem.Height, 0);
        for (var i = isBlindBox ? 1 : 0; i < (isBlindBox ? 2 : cells.Count); i++)
            LevelSample.Copy("Item/fruit_" + (i + 1), cells[i]).LocalAngles = new Vector3(0, 180, 0);
    }
}
