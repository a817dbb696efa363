namespace Varnlake;

/// <summary>The chains over a locked rack, with a lock that counts the links left.</summary>
public sealed class ChainLinkItem : Component
{
    public Canvas? canvas;

    /// <summary>Opens the rack for a video.</summary>
    public ModelVideoBtn? BtnAD;

    /// <summary>One for each link, in the order in which they break: switched on, it shows how.</summary>
    public List<Node> animList = [];

    /// <summary>The whole chain.</summary>
    public List<Node> showList = [];

    public Node? NumBg;
    public Label? NumTxt;
}
