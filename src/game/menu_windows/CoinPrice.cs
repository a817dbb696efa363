namespace Varnlake.UI.MainMenu;

/// <summary>A button that costs coins. Who can't pay sees beside the price what he has.</summary>
public sealed class CoinPrice : Component
{
    public Label price = null!;
    public Image lip = null!, face = null!;

    /// <summary>What the button wears next.</summary>
    public Sprite otherLip = null!, otherFace = null!;
    public TextStyle otherWords;

    /// <summary>Too small for more than the price.</summary>
    public bool isSmall;

    bool isGray;

    /// <param name="leadsOn">To what is missing. Else the button is gray then.</param>
    public void Show(int coins, bool leadsOn)
    {
        var isShort = Player.Coin < coins;
        price.Text = isShort && !isSmall ? $"{Player.Coin}/{coins}" : coins.ToString();
        if ((isShort && !leadsOn) == isGray) return;
        isGray = !isGray;
        (lip.Sprite, otherLip) = (otherLip, lip.Sprite!);
        (face.Sprite, otherFace) = (otherFace, face.Sprite!);
        var worn = price.Style;
        foreach (var words in Node.GetAllBelow<Label>(inactiveToo: true)) words.Style = otherWords;
        otherWords = worn;
    }
}
