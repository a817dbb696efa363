namespace Varnlake.UI.MainMenu;

// The boosters at the foot of the screen. The field does what they promise; only the clock is frozen here.
public sealed partial class GameUI
{
    [Part("Hint")] PropSlot hint;
    [Part("Refresh")] PropSlot refresh;
    [Part("Freeze")] PropSlot freeze;
    [Part("Stick")] PropSlot stick;

    PropSlot[] props = [];
    PropSlot? pressed;
    double pressEnds;
    float betweenProps;

    void SetUpProps()
    {
        props = [hint, refresh, freeze, stick];
        (hint.Prop, refresh.Prop, freeze.Prop, stick.Prop) = (PropType.Hint, PropType.Refresh, PropType.Freeze, PropType.Stick);
        betweenProps = refresh.Whole.Anchored.X - hint.Whole.Anchored.X;
        foreach (var prop in props)
        {
            prop.EndTip();
            OnClick(prop.Button, () => Press(prop));
            OnClick(prop.LockedButton, () => TellLevel(prop));
            ExplainUnderPointer(prop);
        }
        Listen(GameEvent.UseFreezeProp, FreezeClock);
    }

    /// <summary>How many there are of each, or the level that brings them.</summary>
    public void InitProp()
    {
        Bot.Active = Player.Level != 1;
        // On the way into the level that brings it a booster is still a surprise.
        foreach (var prop in props)
            if (Game.GameState != GameState.Success || !Player.IsNew(prop.Prop)) prop.Refresh();
    }

    /// <summary>The others leave no gap.</summary>
    void ShowProps(PropSlot[] shown)
    {
        foreach (var prop in props) prop.Whole.Active = shown.Contains(prop);
        for (var i = 0; i < shown.Length; i++)
            shown[i].Whole.Anchored = shown[i].Whole.Anchored with { X = (i - (shown.Length - 1) / 2f) * betweenProps };
    }

    /// <summary>
    /// Only while there is something to help with. A second press on "Play" must not cost a booster, nor a double click two.
    /// </summary>
    void Press(PropSlot prop)
    {
        var now = Engine.Current.Clock.UnscaledTime;
        if (Game.GameState != GameState.Gaming || BoxContent.Instance is { IsArriving: true } || prop == pressed && now < pressEnds) return;
        (pressed, pressEnds) = (prop, now + DoubleClick.Longest);
        Use(prop);
    }

    void Use(PropSlot prop)
    {
        if (prop.IsLocked) TellLevel(prop);
        else if (prop.IsUsedUp) Game.PauseFor(nameof(BuyItemUI), prop.Prop);
        else
        {
            Player.hasUseProp |= prop == hint || prop == refresh;
            var held = prop.Count;
            SendUse(prop);
            if (prop.Count == held) Refuse(prop);
            else if (offered == prop) EndOffer();
            MsgDispatcher.SendMessage(GameEvent.ResetHintTip);
            if ((prop == stick || prop == freeze && Player.IsChampion) && prop.Count != held) SayOnce(prop);
            if (prop != hint && prop != refresh) return;
            MsgDispatcher.SendMessage(GameEvent.ResetWhiteTip);
            MsgDispatcher.SendMessage(GameEvent.ResetRefreshTip);
        }
    }

    void Refuse(PropSlot prop)
    {
        prop.Refuse();
        // People press it for their last set.
        if (prop == stick && BoxContent.Instance?.Board is { CanStick: false }) ToastManager.Instance.Show(Lang("Ui.NothingToTurn"));
    }

    public void onClickBtnRefresh()
    {
        ClickSound();
        Use(refresh);
    }

    /// <param name="success">The video was watched to its end.</param>
    public void onClickBtnRefresh_Video(bool success)
    {
        if (!success) return;
        ClickSound();
        MsgDispatcher.SendMessage(GameEvent.UseRefreshProp);
    }

    static void SendUse(PropSlot prop)
    {
        var (message, args) = prop.Prop switch
        {
            PropType.Hint => (GameEvent.UseHintProp, new object[] { false }),
            PropType.Refresh => (GameEvent.UseRefreshProp, null),
            PropType.Freeze => (GameEvent.UseFreezeProp, null),
            _ => (GameEvent.UseStickProp, [false]),
        };
        MsgDispatcher.SendMessage(message, args);
    }

    static void TellLevel(PropSlot prop) =>
        ToastManager.Instance.Show(Lang("ChampionLockTip").Replace("XX", prop.Config.unlockedLevel.ToString()));
}
