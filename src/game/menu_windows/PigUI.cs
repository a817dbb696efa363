namespace Varnlake.UI.MainMenu;

/// <summary>
/// The piggy bank. Each level won puts some coins into it. From half full on a little show breaks it; a full one opens without. Opened
/// after a level it shows how it grows instead.
/// </summary>
public sealed class PigUI : PopupUI
{
    const float LongestLook = 3;

    [Part] Node SavingPotPanel, GamePlayer;
    [Part] Image bubble, PigProgress;
    [Part] Label deposit_txt, index1_txt, index2_txt, explain_txt, ADTxt, PigMaxCount, PigHalfCount;
    [Part] Button Btn_Close, BtnStart, BtnOpen, NextBtn;
    [Part] UIVideoBtn BtnAD;

    /// <summary>The coins stay in it.</summary>
    public PigUI() => ClosesBeside = true;

    static int Savings => (int)Player.GetSavingPotCount()[0];
    static bool IsFull => Savings > 0 && Savings >= Settings.PigMax;

    protected override void OnCreate()
    {
        var isBank = GetArg<int>(0) == (int)SavingType.Main_Panel;
        (SavingPotPanel.Active, GamePlayer.Active) = (isBank, !isBank);
        if (!Player.GetDesignMode()) Player.SavingGoldCount = Settings.PigMax;
        if (isBank) ShowBank();
        else Grow();
        OnClick(Btn_Close, Close);
        OnClick(NextBtn, Close);
        OnClick(BtnStart, () =>
        {
            Close();
            MsgDispatcher.SendMessage(GameEvent.MainMenuStart);
        });
        OnClick(BtnOpen, Break);
        OnVideo(BtnAD, OnWatched);
        Listen(GameEvent.DrawMoney, Break);
    }

    // ---- the bank

    void ShowBank()
    {
        UserDataPrefs.SetInt(UserDataKey.SeenPig, Savings);
        MsgDispatcher.SendMessage(GameEvent.REDCHANGE);
        (index1_txt.Text, index2_txt.Text) = (Settings.PigStage.ToString(), Settings.PigMax.ToString());
        deposit_txt.Text = Savings.ToString();
        bubble.Fill = (float)Savings / Settings.PigMax;
        explain_txt.Text = Lang(Savings < Settings.PigStage ? "SavingPotUI_Pig_Null"
            : Savings < Settings.PigMax ? "SavingPotUI_Pig_Half" : "SavingPotUI_Pig_All").Replace("XX", Settings.PigStage.ToString());
        (ADTxt.Text, ADTxt.Node.Active) = ($"{Player.LookPigADCount}/{Settings.PigADCount}", Settings.PigADCount > 1);
        var isHalf = Savings > 0 && Savings * 2 >= Settings.PigMax;
        BtnAD.Node.Active = isHalf && !IsFull && Settings.IsPigAD == 1;
        BtnOpen.Node.Active = isHalf && !BtnAD.Node.Active;
        // Out of the shop over a lost level nothing can be started.
        BtnStart.Node.Active = !isHalf && (MainUI.IsOpen || Module.GetUI<StoreUI>() == null);
    }

    void OnWatched()
    {
        Player.LookPigADCount++;
        if (Player.LookPigADCount >= Settings.PigADCount) MsgDispatcher.SendMessage(GameEvent.DrawMoney);
        else Player.OnSave();
        ShowBank();
    }

    /// <summary>Together with the shows that were seen for it. For reviewers it stays full.</summary>
    void Break()
    {
        var coins = Savings;
        DataManagerPool.Instance.Transact(() =>
        {
            Player.LookPigADCount = 0;
            if (Player.GetDesignMode())
            {
                (Player.PigHalfOpen, Player.PigOpen) = (false, false);
                Player.CloseSavingPotDataSave();
            }
            Player.CoinChange(true, coins);
        });
        Events.RewardAni(GameMode.CoinItem, coins, bubble.Rect);
        ShowBank();
        Drain(coins);
    }

    /// <summary>It gets empty while they fly, and what is said and offered now comes in.</summary>
    void Drain(int coins)
    {
        const double Seconds = .4;
        deposit_txt.CountTo(coins, Savings, Seconds);
        bubble.FillUp((float)coins / Settings.PigMax, (float)Savings / Settings.PigMax, Seconds);
        explain_txt.Node.FadeIn(Seconds);
        BtnStart.Node.Pop();
    }

    // ---- after a level

    void Grow()
    {
        var (before, most) = (Savings, Settings.PigMax);
        Player.SavingPotDataSave();
        (PigMaxCount.Text, PigHalfCount.Text) = (most.ToString(), Settings.PigStage.ToString());
        var coins = GamePlayer.Get<LittlePigControl>()!;
        (coins.Coin, coins.MaxCoin, coins.Award, coins.stepCount) = (before, most, Settings.PigAddCount, Settings.PigAddCount / 50);
        coins.start = true;
        PigProgress.FillUp((float)before / most, (float)Savings / most, 2);
        After(LongestLook, Close, gameTime: false);
    }
}
