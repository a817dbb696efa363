namespace Varnlake;

// The player's look on the roof.
public sealed partial class BoxItem
{
    public void OnChangeWidgetSkin(int[] ids) => ThemeSign.Change(Node, "cloth", "attach_", ids);
}
