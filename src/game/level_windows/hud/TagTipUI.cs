namespace Varnlake.UI.MainMenu;

/// <summary>The first rack against the clock: how long it runs, and what it pays.</summary>
public sealed class TagTipUI : DimmedUI
{
    [Part] Label StarCountTxt, TimeTxt, CloseTxt;
    [Part] Button CloseBtn;

    protected override void OnCreate()
    {
        Game.OnGamePause();
        Player.timeSlotTip = true;
        OnClick(CloseBtn, () =>
        {
            Close();
            Game.OnGameResume();
        });
    }

    protected override void ShowTexts()
    {
        var seconds = Player.TimeSlotDuration;
        StarCountTxt.Text = "+" + Player.TimeSlotReward;
        TimeTxt.Text = seconds + "S";
        CloseTxt.Text = Lang("Close door in XX s").Replace("XX", seconds.ToString());
    }
}

/// <summary>The time of a rack has run out, and its stars are gone unless a video gives it more. It stays open in any case.</summary>
public sealed class TagFailUI : DimmedUI
{
    [Part] Label StarCountTxt, RewardTxt;
    [Part] UIVideoBtn BtnAD;
    [Part] Button BtnClose, BtnGiveUp;

    protected override void OnCreate()
    {
        Game.OnGamePause();
        IgnoreHurry();
        AtEnd(Game.OnGameResume);
        PlaySound(AudioParams.TimeSlotFail);
        (StarCountTxt.Text, RewardTxt.Text) = ("+" + Player.TimeSlotRevive, "+" + Player.TimeSlotReward);
        OnClick(BtnClose, () => Answer(isRevived: false));
        OnClick(BtnGiveUp, () => Answer(isRevived: false));
        OnVideo(BtnAD, () => Answer(isRevived: true));
        BtnGiveUp.Node.SetVisible(false);
        After(Player.TimeSlotCloseFail, () => BtnGiveUp.Node.SetVisible(true), gameTime: false);
    }

    void Answer(bool isRevived)
    {
        MsgDispatcher.SendMessage(GameEvent.TimeSlot_Revive, isRevived);
        if (isRevived) MsgDispatcher.SendMessage(GameEvent.AddTimeRevive);
        Close();
    }
}
