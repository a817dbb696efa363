namespace Varnlake.UI.MainMenu;

// What the player owns, and who he is.
public sealed partial class MainUI
{
    [Part] Label CoinTxt, HpTxt, HpTimeTxt, PigTxt, StarBoxTxt;
    [Part] Image HpIcon, StarFill;
    [Part] Node HpBg, PigRed, SignRed, StarRed;
    [Part] ChestDoRotate StarBox, PigIcon;

    /// <summary>Those of the last level are still to come.</summary>
    static int StarsShown => Player.StarsCollected - Math.Min(Player.StarsCollected, Player.LastGetStar);

    void ShowPurse()
    {
        Game.ShowCoins(CoinTxt);
        HpBg.SetVisible(Events.HasLives && (Player.Level > Settings.HpReduceLevel || Events.Hp < Events.HpMax));
        ShowStars(StarsShown);
        Alarm(StarRed, StarBox, StarsShown >= Player.StarsWanted);
        ShowTimes();
        ShowPiggyBank();
        ShowEggs();
        ShowEvents();
    }

    void ShowStars(int stars)
    {
        StarBoxTxt.Text = $"{stars}/{Player.StarsWanted}";
        StarFill.Fill = Math.Min(1, (float)stars / Player.StarsWanted);
    }

    void ShowTimes()
    {
        ShowFreeBoosters();
        (HpTxt.Text, HpTimeTxt.Text) = (Events.GetHp(), Events.GetHpTime());
        var hasGift = CoinPayment.IsGiftReady;
        SignRed.SetVisible(hasGift);
        Quieten(BtnSign, !hasGift);
        HpIcon.SetSprite(Events.HeartSprite, "useitem");
    }

    void ShowPiggyBank()
    {
        // Reviewers find a full one from the start.
        var isFull = !Player.GetDesignMode();
        var isOpen = (Player.HasShop || Player.IsPigAD) && (isFull || Player.Level > Settings.SavingPotOpen);
        BtnSavingPot.Node.SetVisible(isOpen);
        var coins = (int)Player.GetSavingPotCount()[0];
        PigTxt.Text = coins.ToString();
        // It calls when it is half full, and when it is full, until the player has had a look.
        var seen = Math.Min(coins, UserDataPrefs.GetInt(UserDataKey.SeenPig));
        Alarm(PigRed, PigIcon, isOpen && (isFull || PigStep(coins) > PigStep(seen)));
        Quieten(BtnSavingPot, PigStep(coins) == 0);
    }

    static int PigStep(int coins) => coins >= Settings.PigMax ? 2 : coins >= Settings.PigMax / 2 ? 1 : 0;

    void ShowName() => BtnName.Node.Get<Image>()!.ShowFlag(Ranking.LocalPerson.area);

    /// <summary>Something waits to be taken.</summary>
    static void Alarm(Node mark, ChestDoRotate icon, bool isOn)
    {
        mark.SetVisible(isOn);
        if (isOn) icon.StartAnim();
        else icon.StopAnim();
    }
}
