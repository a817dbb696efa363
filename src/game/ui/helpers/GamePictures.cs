namespace Varnlake;

/// <summary>Pictures that many windows show, by what they stand for.</summary>
public static class GamePictures
{
    const int Medals = 3;

    /// <param name="image">Beside a name.</param>
    /// <param name="area">Where somebody comes from.</param>
    public static void ShowFlag(this Image? image, int area) => image.Show($"land_{area}", "success");

    /// <param name="image">On a card.</param>
    /// <param name="icon">Of a look of the shop.</param>
    public static void ShowLook(this Image? image, int icon) => image.Show($"cloth_{icon}", "cloth");

    /// <summary>Coins, stars, boosters and all else that can be won.</summary>
    public static void ShowItem(this Image? image, int item) => image.Show($"item_{item}", "useitem");

    /// <param name="image">Of one of the first three.</param>
    /// <param name="place">From 1.</param>
    public static void ShowMedal(this Image? image, int place) => image.Show($"rank_{place}", "clear");

    /// <summary>While its atlas is still being loaded there is nothing to see, rather than the sample of the view.</summary>
    static void Show(this Image? image, string sprite, string atlas)
    {
        image.SetSprite(sprite, atlas);
        if (image.Exists() && image.Sprite?.Name != sprite) image.SetLate(atlas, sprite);
    }

    /// <summary>The first three places have a medal, all others a number.</summary>
    /// <returns>Whether it is one of the first.</returns>
    public static bool ShowPlace(this Image medal, Label number, int place)
    {
        var isFirst = medal.Node.Active = place <= Medals;
        if (isFirst) medal.ShowMedal(place);
        number.Text = isFirst ? "" : place.ToString();
        return isFirst;
    }
}
