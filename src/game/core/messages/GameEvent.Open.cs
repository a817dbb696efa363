namespace Varnlake;

// Messages of which this game has only one end, or none: they are kept for others that know them by name.
public static partial class GameEvent
{
    // ---- sent for whoever wants to know

    public const string onItemRemoved = nameof(onItemRemoved); // string, Vector3: a set of this good was cleared there
    public const string AddSkin_Wall = nameof(AddSkin_Wall); // the row of a wall that the player was given
    public const string AddSkin_Floor = nameof(AddSkin_Floor); // of a floor
    public const string AddSkin_Slot = "AddSkin_Mat"; // of a rack
    public const string SetCollectBtn = nameof(SetCollectBtn); // bool: whether the egg hunt is on

    // ---- heard, whoever sends them

    public const string CloseTagUI = nameof(CloseTagUI); // true or 0: the tabs go. false or 1: they come back
    public const string AddLittleFill = nameof(AddLittleFill); // a little more time for the combo
    public const string ResetFreezeTip = nameof(ResetFreezeTip); // enough pointing at the freeze booster
    public const string ResetStickTip = nameof(ResetStickTip); // at the wand
    public const string CheckCloseAllSlot = nameof(CheckCloseAllSlot); // after the last set: racks look whether they are done
    public const string CheckSlotFail = nameof(CheckSlotFail); // is any move left?
    public const string CheckEgg = nameof(CheckEgg); // shells crack
    public const string BreakOneChain = nameof(BreakOneChain); // a link of the first chain breaks
    public const string SetSlotFall = nameof(SetSlotFall); // Vector2: column and row of a rack that has left

    // ---- only known by name

    public const string RestartScene = nameof(RestartScene);
    public const string CloseGamePlayUI = nameof(CloseGamePlayUI);
    public const string OpenGamePlayUI = nameof(OpenGamePlayUI);
    public const string ClosePreviewMask = nameof(ClosePreviewMask);
    public const string PlayWoodenSound = nameof(PlayWoodenSound);
    public const string SetPasteEffectRot = nameof(SetPasteEffectRot);
    public const string ChangeRotTop = nameof(ChangeRotTop);
    public const string ChangeBubble = nameof(ChangeBubble);
    public const string CreateNewLotu = nameof(CreateNewLotu);
    public const string FinshOneNail = nameof(FinshOneNail);
    public const string RefreshModel = nameof(RefreshModel);
    public const string CLOSEMAININPUT = nameof(CLOSEMAININPUT);
    public const string FLYEFF = nameof(FLYEFF);
}
