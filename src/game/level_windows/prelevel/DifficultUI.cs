namespace Varnlake.UI.MainMenu;

/// <summary>A hard level comes next, with more stars in it. It can be left out.</summary>
public sealed class DifficultUI : PopupUI
{
    const int First = 1, Most = 2;
    const float Rocking = 2.5f;

    [Part] Label AddCountTxt, TimeTxt, InfoTxt;
    [Part("Peril_", Most)] Image[] Perils;
    [Part("PerilTxt_", Most)] Label[] PerilTxts;
    [Part] Button BtnJoin, BtnGiveUp;
    [Part] UIVideoBtn BtnAD;

    private protected override bool HasToWait => base.HasToWait || PurseUI.IsFilling;

    protected override void OnCreate()
    {
        var level = Player.CurrentLevelConfig;
        AddCountTxt.Text = level.star.ToString();
        TimeTxt.Text = TimeData.GetNormolTimeFormat(level.duration);
        OnClick(BtnJoin, Join);
        OnClick(BtnGiveUp, GiveUp);
        OnVideo(BtnAD, Join);
        MyReportManage.Instance.OpenDifficultUI();
        MsgDispatcher.SendMessage(GameEvent.SetMainVisible, false);
        MsgDispatcher.SendMessage(GameEvent.SetCameraPos, CameraPos.Far);

        var costsVideo = Settings.HardAD == 1 && Player.HardLevel != First;
        (BtnJoin.Node.Active, BtnAD.Node.Active) = (!costsVideo, costsVideo);
    }

    /// <summary>Only what it is about: words that rock can't be read.</summary>
    protected override void OpenLater() => BtnJoin.Node.Add(new ChestDoRotate { power = Rocking });

    protected override void ShowTexts()
    {
        var perils = Find(Player.CurrentLevelConfig).Take(Most).ToList();
        for (var i = 0; i < Most; i++)
        {
            Perils[i].Node.Parent!.Active = i < perils.Count;
            if (i >= perils.Count) continue;
            Perils[i].SetSprite(perils[i], "ahead");
            PerilTxts[i].Text = Lang(perils[i]).Replace("XX", Player.CurrentLevelConfig.type.ToString());
        }
        InfoTxt.Text = Lang("Ui.HardInfo").Replace("XX", Player.Level.ToString());
    }

    /// <summary>What makes it hard: how its racks behave, or else that there is so much to sort.</summary>
    static IEnumerable<string> Find(LvAConfig level)
    {
        (string Key, int Amount)[] all = [("Hard_chain", level.chain), ("Hard_blind", level.blind + level.blindCount),
            ("Hard_timeSlot", level.timeSlot), ("Hard_slotFall", level.slotFall), ("Hard_slotMove", level.slotMove)];
        return all.Where(peril => peril.Amount > 0).Select(peril => peril.Key).DefaultIfEmpty("Hard_type");
    }

    /// <summary>It is not offered again, also when the program ends.</summary>
    void Answer(Action answer) => Decide(() =>
    {
        Player.IsHardDue = false;
        Player.OnSave();
        answer();
    });

    void Join() => Answer(() =>
    {
        MsgDispatcher.SendMessage(GameEvent.MainMenuStart);
        MsgDispatcher.SendMessage(GameEvent.SetCameraPos, CameraPos.Near);
        Close();
    });

    /// <summary>
    /// The racks bounce, and stand there as those of a plain level, which begins like any other. Until then there is nothing to pause.
    /// </summary>
    void GiveUp() => Answer(() =>
    {
        Game.OnGamePause();
        Game.ForgetLevel();
        MsgDispatcher.SendMessage(GameEvent.MainMenuStart);
        Player.IsHard = false;
        Close();
        MsgDispatcher.SendMessage(GameEvent.SlotParentScale, (Action)(() =>
        {
            MsgDispatcher.SendMessage(GameEvent.SetCameraPos, CameraPos.Near);
            Game.OnGameResume();
            Game.BuildLevel();
            Game.EnterNextLevel();
        }));
    });
}
