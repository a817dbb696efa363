namespace Varnlake;

/// <summary>
/// The play field: the shop room with its racks, and the camera that looks at them. It puts up each level, tells the board what the
/// player does, and everybody else what happens there.
/// </summary>
public sealed partial class BoxContent : Component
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

    /// <summary>Of the goods.</summary>
    public float modelSize => AssetLoad!.modelSize;

    public BoxControl? RackControl;

    /// <summary>The magnet, and the points at its two ends that goods cling to.</summary>
    public Node? Magnet, Magnet_Left, Magnet_Right;

    /// <summary>Surfaces whose pictures the player chooses.</summary>
    public Material? WallMat, FloorMat, SlotMat, BaseMat;

    /// <summary>The room as it goes on beside the game.</summary>
    public Material? VistaMat;

    readonly List<(string Name, MsgDispatcher.EventHandler Handler)> listeners = [];

    /// <summary>The field of the level scene, once there is one.</summary>
    public static BoxContent? Instance => RunningGame.Slot<BoxContent>();

    protected override void OnStarted()
    {
        RunningGame.Slot<BoxContent>() = this;
        FindHomePose();
        FitField();
        SetCameraPosDirect(CameraPos.Far);
        RackControl!.Init();
        Listen(GameEvent.OnGameRestart, _ => Restart());
        Listen(GameEvent.SetCameraPos, args => SetCameraPos((CameraPos)args![0]));
        Listen(GameEvent.SetCameraPos_Direct, args => SetCameraPosDirect((CameraPos)args![0]));
        Listen(GameEvent.FLY_STAR, args => FlyComboStars((int)args![0], (Vector3)args[1]));
        Listen(GameEvent.StepRevive, _ =>
        {
            board?.StepRevive();
            ForgetMove();
        });
        Listen(GameEvent.SetWhiteTip, _ => ShowWhiteTip());
        Listen(GameEvent.ResetWhiteTip, _ => EndWhiteTip());
        ListenForSkins();
        ListenForBoosters();
        ListenForRacks();
        ListenForRequests();
        ListenForSaves();
        Game.ReportGameRestart(RestartType.True);
        Game.OnFieldReady();
        MsgDispatcher.SendMessage(GameEvent.SetCameraPos, CameraPos.Near);
    }

    protected override void OnDestroyed()
    {
        foreach (var (name, handler) in listeners) MsgDispatcher.RemoveEventListener(name, handler);
        if (Instance == this) RunningGame.Slot<BoxContent>() = null;
    }

    void Listen(string name, MsgDispatcher.EventHandler handler)
    {
        MsgDispatcher.AddEventListener(name, handler);
        listeners.Add((name, handler));
    }
}
