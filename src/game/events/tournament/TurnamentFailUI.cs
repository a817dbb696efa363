namespace Varnlake.UI.MainMenu;

/// <summary>
/// The opponent was faster. The same level again, against somebody else, costs a few coins; whoever gives up leaves the tournament.
/// </summary>
public sealed class TurnamentFailUI : DuelEndUI
{
    const double Asks = 1.1;
    const string Won = "failslot_2", Lost = "failslot_3";

    [Part] RectNode CoinIcon;
    [Part] Label CoinTxt, BattleTxt;
    [Part("Slot_", 3, 1)] Image[] Slots;
    [Part] Button BtnBuy, BtnGiveUp;
    [Part] UIVideoBtn BtnAD;

    protected override void OnCreate()
    {
        Game.ReportGameFail();
        Player.IsBattleLost = true;
        Player.OnSave();
        OnClick(BtnBuy, OnClickCoins);
        OnClick(BtnGiveUp, GiveUp);
        OnVideo(BtnAD, () => Decide(() =>
        {
            Player.PayBattle(0);
            PlayAgain();
        }));
        Listen(GameEvent.OnCoinChange, ShowCoins);
        ShowCoins();
        BtnAD.Node.Active = Player.ChampionReviveADOpen;
        ShowBattles(Battle);

        BtnGiveUp.Node.Active = false;
        var story = ShowEnd(isWon: false);
        story.Insert(Asks, BtnBuy.Node.Pop());
        // The way on comes first: there is no question behind this button.
        After((float)Math.Max(Asks + .4, Player.TimeSlotCloseFail), () =>
        {
            if (IsDecided) return;
            BtnGiveUp.Node.Active = true;
            BtnGiveUp.Node.Pop(.28);
        }, gameTime: false);
    }

    /// <summary>The one that was lost, from 0.</summary>
    int Battle => Math.Clamp(Player.ChampionAddLevel, 0, Slots.Length - 1);

    protected override void ShowTexts() =>
        BattleTxt.Text = Lang("Ui.BattleOf").Replace("XX", $"{Battle + 1}").Replace("YY", $"{Slots.Length}");

    void ShowCoins()
    {
        // What was just paid runs down by itself.
        if (IsDecided) return;
        Game.ShowCoins(CoinTxt);
        BtnBuy.ShowPrice(Player.ChampionRevivePrice);
    }

    /// <param name="now">The one that was lost, from 0.</param>
    void ShowBattles(int now)
    {
        for (var i = 0; i <= now; i++) Slots[i].SetSprite(i < now ? Won : Lost, "turnament");
    }

    // ---- once more

    void OnClickCoins()
    {
        if (IsDecided) return;
        if (Player.Coin >= Player.ChampionRevivePrice) Decide(Pay);
        else CoinPayment.SayShort(Player.ChampionRevivePrice, () =>
        {
            StepBack();
            Game.ShowShopUI(false, StepForward);
        });
    }

    void Pay()
    {
        var (before, price) = (Player.Coin, Player.ChampionRevivePrice);
        Player.PayBattle(price);
        BtnGiveUp.Node.Active = false;
        var length = CoinPayment.Show(CoinIcon, Root, BtnBuy, CoinTxt, before, price);
        Entrance().Insert(length + .02, PlayAgain);
    }

    void PlayAgain()
    {
        Close();
        Game.OnGameRestart();
        Game.EnterGame();
    }

    // ---- enough

    /// <summary>The tournament is over without a prize; its page offers the next one.</summary>
    void GiveUp() => Decide(() =>
    {
        Player.EndTournament();
        Close();
        InsertManager.Instance.CallEvent(NOTFICTION.Level_Fail_Home);
        Game.GoBackHome();
        Game.FreeShowUI<TurnamentUI>(true);
    });
}
