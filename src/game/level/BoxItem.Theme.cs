namespace Varnlake;

// The little sign of the player's look on the roof.
public sealed partial class BoxItem
{
    const string Atlas = "cloth", Sign = "attach_";
    const int NoSign = -1;

    /// <summary>Any one of these signs; one that hangs there already may stay.</summary>
    public void OnChangeWidgetSkin(int[] ids)
    {
        if (Node.Find("ThemeCanvas") is not { } canvas || canvas.Find("ThemeBg")?.Get<Image>() is not { } sign) return;
        canvas.Active = ids[0] != NoSign;
        if (!canvas.Active || Array.Exists(ids, id => sign.Sprite?.Name == Sign + id)) return;
        sign.SetSprite(Sign + ids[DataHelpTool.Range(0, ids.Length)], Atlas);
    }
}
