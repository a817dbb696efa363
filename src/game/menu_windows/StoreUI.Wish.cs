namespace Varnlake.UI.MainMenu;

// For whoever comes because his coins are short: what is missing, where he finds coins now, and the way back.
public sealed partial class StoreUI
{
    [Part] Node Ways;
    [Part] Label WishTxt, PigTxt;
    [Part] Button BtnPig, BtnGift, BtnPlay, BtnBack;

    const float Told = .5f;

    Wish? wish;

    /// <summary>What he wants may also have come up here.</summary>
    /// <param name="told">Seconds for which the toast stays. The shop says the same, and its coins lie below it.</param>
    internal void ShowWish(float told = Told)
    {
        if (!viewObject.Exists()) return;
        (wish, Game.Wish) = (Game.Wish, null);
        ShowWays();
        if (wish != null) After(told, () => Module.GetUI<ToastUI>()?.Dismiss(Lang(CoinPayment.Short)), gameTime: false);
    }

    void ShowWays()
    {
        (Ways.Active, Boosters.Active) = (wish != null, wish == null && openedFromMenu);
        if (wish == null) return;
        var missing = wish.Price - Player.Coin;
        // At home a level brings more. Over one nobody should watch a video for nothing.
        var told = missing <= 0 ? "Ui.CoinsThere" : openedFromMenu || CoinPayment.CanHave(missing) ? "Ui.CoinsMissing" : "Ui.CoinsFar";
        WishTxt.Text = Lang(told).Replace("XX", missing.ToString());
        PigTxt.Text = Pair(Lang("Ui.Pig"), Player.SavingGoldCount);
        Way(BtnPig).Active = missing > 0 && CoinPayment.IsPigReady;
        Way(BtnGift).Active = missing > 0 && CoinPayment.IsGiftReady;
        Way(BtnPlay).Active = missing > 0 && openedFromMenu && Events.HasLife;
        // Over a level the cross leads there.
        BtnBack.Node.Active = openedFromMenu;
    }

    static Node Way(Button button) => button.Node.Parent!;

    /// <summary>He wants to see the whole shop.</summary>
    internal void ForgetWish()
    {
        if (wish == null) return;
        wish = null;
        ShowWays();
    }

    void GoBack()
    {
        var back = wish?.Back;
        ForgetWish();
        if (back == null) MsgDispatcher.SendMessage(GameEvent.ChangeTag, TagType.Main);
        else back();
    }
}
