namespace Varnlake.UI.MainMenu;

/// <summary>A booster at the foot of a level: its button, or a lock until the level that brings it.</summary>
public sealed class PropSlot : PartGroup
{
    const float Swell = 1.2f;
    const double Beat = 0.4;

    [Part("*Bg")] public RectNode Whole = null!;
    [Part("Btn*")] public Button Button = null!;
    [Part("Btn*Lock")] public Button LockedButton = null!;

    /// <summary>The middle of the button.</summary>
    [Part("*TipPos")] public RectNode TipPos = null!;

    [Part("*Txt")] Label count = null!;
    [Part("*LockTxt")] Label level = null!;
    [Part("*Lock")] Node locked = null!;
    [Part("*Add")] Node plus = null!;
    [Part("*GreenSlot")] Node badge = null!;
    [Part("*SlotBg")] Node ground = null!;
    [Part("*Cycle")] Node ring = null!;

    public PropType Prop;

    public UseItemConfig Config => Player.GetPropConfig(Prop);
    public int Count => Player.GetPropData(Prop).count;

    public bool IsUsedUp => Count <= 0;
    public bool IsLocked => Player.Level < Config.unlockedLevel || IsPresented;

    /// <summary>A window shows it to the player, who has not taken it yet.</summary>
    bool IsPresented => GameFrameEntry.GetModule<UIModule>().GetUI<UnlockItemTipUI>()?.Prop == Prop;

    public void Refresh()
    {
        var isOpen = !IsLocked;
        Button.Node.Active = ground.Active = isOpen;
        LockedButton.Node.Active = locked.Active = level.Node.Active = !isOpen;
        level.Text = isOpen ? "" : "Lv." + Config.unlockedLevel;
        var landed = Count - PurseUI.OnTheWay(Prop);
        plus.Active = isOpen && landed <= 0;
        badge.Active = isOpen;
        count.Text = isOpen && landed > 0 ? landed.ToString() : "";
    }

    /// <summary>There is nothing that it could do now: it shakes its head.</summary>
    public void Refuse()
    {
        const float Lean = 9, Turns = 2;
        UIAudioManager.PlaySound(AudioParams.Timeout);
        Whole.Animate(_ => 0, (whole, time) => whole.LocalAngles = new Vector3(0, 0, Lean * MathF.Sin(time * Turns * MathF.Tau) * (1 - time)), 1, .4);
    }

    // ---- it may draw the eye

    public void StartTip()
    {
        ring.Active = true;
        Button.Node.StopTweens();
        Button.Node.ScaleTo(Swell, Beat).Endless(backAndForth: true);
    }

    public void EndTip()
    {
        ring.Active = false;
        Button.Node.StopTweens();
        Button.Node.LocalScale = Vector3.One;
    }
}
