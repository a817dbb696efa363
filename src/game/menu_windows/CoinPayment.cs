namespace Varnlake.UI.MainMenu;

/// <summary>What the player owns, in the windows that sell something.</summary>
static class CoinPayment
{
    /// <summary>The purse stands where the player is used to see it: on the left in the menu, on the right in a level.</summary>
    public static void Place(RectNode purse)
    {
        const float FromEdge = 32, FromTop = 46;
        if (MainUI.IsOpen) return;
        (purse.AnchorMin, purse.AnchorMax, purse.Pivot) = (Vector2.One, Vector2.One, Vector2.One);
        purse.Anchored = new Vector2(-FromEdge, -FromTop);
    }

    /// <summary>The player has not enough.</summary>
    public static void Refuse()
    {
        UIAudioManager.PlaySound(AudioParams.Timeout);
        ToastManager.Instance.Show("Lack of money");
    }

    /// <summary>More than half of what the player has should not go for a look with a slip of the finger.</summary>
    public static void AskForLook(int price, Action buy)
    {
        if (price > Player.Coin || price * 2 <= Player.Coin || !ConfirmTips.IsThere) buy();
        else ConfirmTips.ShowConfirm(new Lang("Ui.BuyAsk").Value.Replace("XX", price.ToString()).Replace("YY", Player.Coin.ToString()),
            buy, "Ui.Buy", "Ui.NoThanks", null);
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
