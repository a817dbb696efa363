namespace Varnlake;

// The player's look on the roof.
public sealed partial class BoxItem
{
    Node? coveredSign;

    public void OnChangeWidgetSkin(int[] ids) => ThemeSign.Change(Node, "cloth", "attach_", ids);

    /// <summary>Of the sign under the awning of a locked rack only the rim would look out.</summary>
    internal void CoverSign()
    {
        coveredSign = Node.Find("ThemeCanvas") is { Active: true } sign ? sign : null;
        coveredSign?.Active = false;
    }

    internal void UncoverSign() => coveredSign?.Active = true;
}
