namespace Varnlake;

/// <summary>A rack: two rows of cells with goods in them, and what hangs on it.</summary>
public sealed partial class BoxItem : Component
{
    /// <summary>A node for each cell, from the left. Goods hang in them.</summary>
    public List<Node> frontTList = [], backTList = [];

    /// <summary>Holds the goods that are not to be seen yet.</summary>
    public Node? reserveT;

    /// <summary>The shutter. It turns about its left edge; scaled to nothing it is open.</summary>
    public Node? Lid;

    internal bool LooksOpen => Lid!.LocalScale == Vector3.Zero;

    /// <summary>Cells of a row.</summary>
    public int frontMax = 3, backMax = 3;

    /// <summary>It may hop out of the field once it is empty.</summary>
    public bool jumpSlot = true;

    /// <summary>It hands out one hidden good after the other, from its middle cell.</summary>
    public bool IsBlindBox;

    /// <summary>The sign of a rack against the clock: at rest, running, and the seconds left.</summary>
    public Canvas? clockCanvas;
    public Node? clock_1, clock_2;
    public Label? clockTxt;

    /// <summary>What locks it in this level.</summary>
    internal ChainLinkItem? chainItem;

    /// <summary>How many goods a blind box still has.</summary>
    public Canvas? BlindCanvas;
    public Image? BlindFill;
    public Label? FillTxt;

    /// <summary>And had when the level began.</summary>
    internal int initItemCount;
}
