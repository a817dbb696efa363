namespace GameFrame;

/// <summary>Sits on the root of a view and names its parts.</summary>
public sealed class UIOutlet : Component, IUIoutlet
{
    public List<OutletInfo> OutletInfos = [];

    public Node OwnerObject => Node;
    List<OutletInfo> IUIoutlet.OutletInfos => OutletInfos;
}
