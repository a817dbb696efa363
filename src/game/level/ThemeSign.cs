namespace Varnlake;

/// <summary>The little sign of a look on a roof, which each roof has on a canvas of its own.</summary>
static class ThemeSign
{
    const int Nothing = -1;

    /// <summary>Hangs any one of these pictures there; one that hangs there already may stay.</summary>
    /// <param name="roof">Has the canvas.</param>
    /// <param name="atlas">Has the pictures.</param>
    /// <param name="picture">Their name, up to the number.</param>
    /// <param name="ids">The numbers.</param>
    public static void Change(Node roof, string atlas, string picture, int[] ids)
    {
        if (roof.Find("ThemeCanvas") is not { } canvas || canvas.Find("ThemeBg")?.Get<Image>() is not { } sign) return;
        canvas.Active = ids is [not Nothing, ..];
        if (!canvas.Active) return;
        // Also the one that hangs there is asked for: another may still be on its way.
        var same = Array.FindIndex(ids, id => sign.Sprite?.Name == picture + id);
        sign.SetSprite(picture + ids[same >= 0 ? same : DataHelpTool.Range(0, ids.Length)], atlas);
    }
}
