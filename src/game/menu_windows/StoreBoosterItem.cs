namespace Varnlake.UI.MainMenu;

/// <summary>A pack of a booster in the shop. Its window says what it does and takes the coins.</summary>
public sealed class StoreBoosterItem : BaseItem
{
    [Part] Image Icon;
    [Part] Label Count, Level, Owned;
    [Part] ItemCounter Place;
    [Part] Node OwnedBg;
    [Part] Button BtnBuy, BtnLocked;

    PropType prop;

    UseItemConfig Config => Player.GetPropConfig(prop);

    /// <param name="booster">What is in the pack.</param>
    /// <param name="buy">Pressed by whoever knows it already.</param>
    public void Init(PropType booster, Action buy)
    {
        prop = booster;
        Icon.ShowItem((int)prop);
        Place.item = (int)prop;
        (Count.Text, Level.Text) = ("x" + Config.PackSize, "Lv." + Config.unlockedLevel);
        OnClick(BtnBuy, buy);
        OnClick(BtnLocked, () => TellHere(Lang(Config.describe).Replace("XX", Config.itemvalue.ToString()) + '\n'
            + Lang("ChampionLockTip").Replace("XX", Config.unlockedLevel.ToString())));
        // Many press the picture.
        onClick = _ => (BtnBuy.Node.Active ? BtnBuy : BtnLocked).OnSubmit();
        RefreshState();
    }

    /// <summary>How many there are, and what a pack costs: some cost more with each.</summary>
    public void RefreshState()
    {
        var isKnown = Player.Level >= Config.unlockedLevel;
        (BtnBuy.Node.Active, BtnLocked.Node.Active) = (isKnown, !isKnown);
        BtnBuy.ShowPrice(Player.GetPropPrice(prop));
        var landed = Player.GetPropData(prop).count - PurseUI.OnTheWay(prop);
        (OwnedBg.Active, Owned.Text) = (isKnown && landed > 0, landed.ToString());
    }
}
