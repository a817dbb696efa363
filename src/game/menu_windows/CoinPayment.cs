namespace Varnlake.UI.MainMenu;

/// <summary>What the player wanted when his coins were short, and how he gets back to it.</summary>
public sealed record Wish(int Price, Action? Back);

/// <summary>What the player owns, in the windows that sell something.</summary>
static class CoinPayment
{
    internal const string Short = "Lack of money";

    /// <summary>The purse stands where the player is used to see it: on the left in the menu, on the right in a level.</summary>
    public static void Place(RectNode purse)
    {
        const float FromEdge = 32, FromTop = 46;
        if (MainUI.IsOpen) return;
        (purse.AnchorMin, purse.AnchorMax, purse.Pivot) = (Vector2.One, Vector2.One, Vector2.One);
        purse.Anchored = new Vector2(-FromEdge, -FromTop);
    }

    public static void ShowPrice(this Button button, int coins, bool leadsOn = false) => button.Node.Get<CoinPrice>()!.Show(coins, leadsOn);

    /// <summary>The player has not enough.</summary>
    public static void Refuse(int price, Action? goShopping, Action? back = null)
    {
        UIAudioManager.PlaySound(AudioParams.Timeout);
        SayShort(price, goShopping, back);
    }

    /// <summary>The shop that opens next, or is open, knows what is missing and where the player was.</summary>
    /// <param name="goShopping">None where no shop can help.</param>
    /// <param name="back">Without it the way back is that out of the shop.</param>
    public static void SayShort(int price, Action? goShopping, Action? back = null)
    {
        ToastManager.Instance.Show(Short);
        if (goShopping == null || !Player.HasShop) return;
        Game.Wish = new Wish(price, back);
        GameFrameEntry.GetModule<UIModule>().GetUI<StoreUI>()?.ShowWish();
        goShopping();
    }

    public static void TurnToShop() => MsgDispatcher.SendMessage(GameEvent.ChangeTag, TagType.Shop);

    /// <summary>The piggy bank can be opened.</summary>
    public static bool IsPigReady =>
        Player.IsPigThere && !(Player.IsPigAD && Player.HideVideoBtn) && Player.SavingGoldCount * 2 >= Settings.PigMax;

    public static bool IsGiftReady => Game.signModel is { HasGift: true };

    static bool HasVideo => !Player.HideVideoBtn && Player.CheckADCoin();

    /// <summary>There are coins to be had at once, without a level.</summary>
    public static bool HasMore => HasVideo || IsPigReady || IsGiftReady;

    /// <summary>All of them together may be enough.</summary>
    public static bool CanHave(int coins) =>
        IsGiftReady || coins <= (HasVideo ? Player.ADCoin : 0) + (IsPigReady ? Player.SavingGoldCount : 0);

    /// <summary>As for goods: no slip of the finger costs so much.</summary>
    public static void AskForLook(Theme look, Action buy) => Ask("Ui.BuyAsk", look.cost, buy, place => PutLook(look, place));

    static void PutLook(Theme look, RectNode place)
    {
        const float Size = 230;
        var picture = new RectNode("look", place) { Size = new Vector2(Size), Anchored = new Vector2(0, Size / 2), With = { new Image() } };
        picture.Get<Image>()!.ShowLook(Looks.GetThemeConfig(look.id).icon);
    }

    /// <param name="question">The key of the words.</param>
    /// <param name="price">In coins.</param>
    /// <param name="buy">The player is sure.</param>
    /// <param name="show">Puts up what it is, where the question hides it.</param>
    public static void Ask(string question, int price, Action buy, Action<RectNode>? show = null)
    {
        if (price > Player.Coin || !ConfirmTips.IsThere) buy();
        else ConfirmTips.ShowConfirm(new Lang(question).Value.Replace("XX", price.ToString()).Replace("YY", Player.Coin.ToString()),
            buy, "Ui.Buy", "Ui.NoThanks", null, show);
    }

    /// <summary>Three coins fly to the button that was pressed, while the number beside them runs down to what is left.</summary>
    /// <param name="over">What the coins fly over.</param>
    /// <returns>The seconds until the last one lands.</returns>
    public static double Show(RectNode coin, RectNode over, Button button, Label number, int before, int price)
    {
        var flight = new IconFlight { Count = 3, Ring = 60, Gap = .08, Fall = .32, Open = .12 };
        number.CountTo(before, before - price, flight.Length);
        flight.Start(coin, over, button.Rect, landed =>
        {
            button.Node.Kick(1.06f);
            if (landed == 0) UIAudioManager.PlaySound(AudioParams.Reward);
        });
        return flight.Length;
    }
}
