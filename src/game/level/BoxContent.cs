namespace Varnlake;

/// <summary>The play field: the shop room with its racks, and the camera that looks at them.</summary>
public sealed class BoxContent : Component
{
    public Camera? sceneCamera;

    /// <summary>Outlines for goods: picked up, without room, and hinted at.</summary>
    public Highlight? highEffect_green, highEffect_red, highEffect_white;

    /// <summary>The edges of the field. Its lower one never rises above where it stands in the scene.</summary>
    public Node? Top, Bot, Right, Left;

    /// <summary>Holds the wall, the floor and the skirting board, and what drifts through the room.</summary>
    public Node? backGround;

    /// <summary>Holds the racks, and the shop display that takes their place while skins are chosen.</summary>
    public Node? slotParent, shopParent;

    public ModelLoad? AssetLoad;
    public BoxControl? RackControl;

    /// <summary>The magnet, and the points at its two ends that goods cling to.</summary>
    public Node? Magnet, Magnet_Left, Magnet_Right;

    /// <summary>Surfaces whose pictures the player chooses.</summary>
    public Material? WallMat, FloorMat, SlotMat, BaseMat;
}
