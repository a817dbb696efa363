namespace Varnlake.UI.MainMenu;

/// <summary>A booster that can be taken along into a level. It is only chosen here; the level uses it up.</summary>
sealed class BoosterSlot : PartGroup
{
    [Part("Btn*")] public Button Button;
    [Part("*Lock")] Node Lock;
    [Part("*Icon")] public RectNode Icon;
    [Part("*CountBg")] Node CountBg;
    [Part("*Add")] Node Add;
    [Part("*TimeBg")] Node TimeBg;
    [Part("*Tick")] Image Tick;
    [Part("*Level")] Label Level;
    [Part("*Count")] Label Count;
    [Part("*TimeTxt")] Label TimeTxt;

    public PropType Prop { get; private set; }

    public UseItemConfig Config => Player.GetPropConfig(Prop);
    public PropData Stock => Player.GetPropData(Prop);
    public bool IsLocked => Player.Level < Config.unlockedLevel;
    public bool IsNew => Player.Level == Config.unlockedLevel;

    /// <summary>The level will have it.</summary>
    public bool IsTaken => Player.Brings(Prop);

    public ref bool IsChosen => ref Player.Wants(Prop);
    public bool IsFree => Events.IsFree(Prop);

    /// <summary>The player has been shown what it does.</summary>
    public ref bool IsKnown =>
        ref Prop == PropType.Magnet ? ref Player.magnetTip : ref Prop == PropType.AddTime ? ref Player.addTimeTip : ref Player.addStarTip;

    public void Begin(PropType prop) => Prop = prop;

    public void Refresh()
    {
        var (isLocked, isThere) = (IsLocked, !IsLocked && Player.Has(Prop));
        var isFree = isThere && IsFree;
        if (isFree) IsChosen = true;
        Lock.Active = Level.Node.Active = isLocked;
        Icon.Active = !isLocked;
        Add.Active = !isLocked && !isThere;
        CountBg.Active = isThere && !IsChosen;
        Tick.Node.Active = isThere && IsChosen;
        TimeBg.Active = isFree;
        (Level.Text, Count.Text) = ($"Lv.{Config.unlockedLevel}", (Stock.count - PurseUI.OnTheWay(Prop)).ToString());
        Tick.SetSprite(isFree ? "InfiniteIcon" : "Tick", "ahead");
        TimeTxt.Text = Events.GetFreeTime(Prop);
    }

    /// <summary>The tick stamps down, and the tile gives way.</summary>
    public void Stamp()
    {
        Button.Node.Kick(1.08f);
        if (!IsTaken) return;
        Tick.Node.StopTweens();
        Tick.Node.ScaleTo(1, .16).From(new Vector3(2.2f)).Ease(Ease.InQuad);
    }
}
