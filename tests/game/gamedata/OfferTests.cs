/*
 * Checks which looks and goods the shop offers, and that purchases and part payments outlast a
 * restart. Load turns short strings into rows of the configuration tables and only then begins a
 * sample game, so the rows are there when the shop looks for them. Tests that restart call Start
 * and then Load, which fills the tables anew while the saved files stay; what the shop then shows
 * is the save measured against the new tables.
 */
using Varnlake.Tests.Core;
using Varnlake.Tests.Level;

namespace Varnlake.Tests.GameData;

/// <summary>Looks for the shop, and goods that can be bought.</summary>
public sealed class OfferTests : SavedGameTest
{
    static ModelStoreMode Store => Game.modelShopModel;

    /// <param name="looks">How each is paid for and what it costs, as in "1:500".</param>
    /// <param name="goods">Their prices.</param>
    static void Load(string looks, string goods = "")
    {
        var number = 0;
        foreach (var look in looks.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = look.Split(':').Select(int.Parse).ToArray();
            // The key is evaluated before number++ takes effect, so key and id agree. Looks count
            // from 0, goods below from 1.
            Tables.dicSkinCombo.Add(number, new SkinComboConfig { id = number++, get = parts[0], cost = parts[1] });
        }
        number = 0;
        foreach (var price in goods.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            Tables.dicPrefabShop.Add(++number, new PrefabShopConfig { id = number, name = "good" + number, Coin = int.Parse(price) });
        SampleGame.Begin();
    }

    /// <summary>
    /// Kind 1 is paid in coins and comes last: one such look and four of kind 2 give "2 2 1".
    /// Without any for coins there are just two, and kind 0 is not offered at all.
    /// </summary>
    [Theory]
    [InlineData("0:0 1:5 2:3 2:3 2:3 2:3", "2 2 1")]
    [InlineData("0:0 2:3 2:3", "2 2")]
    [InlineData("0:0 1:5 1:5 1:5 1:5", "1 1 1")]
    [InlineData("0:0 2:3 1:5 1:5 1:0", "2 1 1")]
    [InlineData("0:0 0:1", "")]
    public void Three_looks_are_offered(string looks, string offer)
    {
        Load(looks);
        Assert.Equal(offer, string.Join(' ', Looks.GetThreeGoods().Select(look => look.get)));
    }

    /// <summary>Prices that he can't pay would only annoy the player.</summary>
    [Fact]
    public void A_look_within_reach_is_offered_before_dear_ones()
    {
        Load("0:0 2:3 2:3 1:900 1:5 1:900 1:900");
        // Brings the purse to exactly 5 coins, so the look for 5 is within reach and those for 900
        // are not. One draw could hit it by luck, eight hardly.
        Player.CoinChange(true, 5 - Player.Coin);
        for (var draw = 0; draw < 8; draw++) Assert.Equal(5, Looks.GetThreeGoods()[^1].cost);
    }

    [Fact]
    public void Whoever_has_just_bought_a_look_is_left_alone_for_some_levels()
    {
        Load("0:0 1:5 1:5");
        Player.CoinChange(true, 5);
        Assert.True(Looks.CanOfferAny);
        // Look 2 is still unsold, so the False below comes from the purchase and not from an empty
        // shop.
        Looks.ReportBuyTheme(1, isForCoins: true);
        Assert.False(Looks.CanOfferAny);
        Player.Level += 6;
        Assert.True(Looks.CanOfferAny);
    }

    [Theory]
    [InlineData("10 20 30 -1", "+ + -1")]
    [InlineData("-1 -1", "-1 -1")]
    [InlineData("10 -1 -1 -1", "+ -1 -1")]
    public void Three_goods_are_offered(string goods, string offer)
    {
        Load("0:0", goods);
        Assert.Equal(offer, string.Join(' ', Store.GetThreeGoods()!.Select(good => good.Coin > 0 ? "+" : "-1")));
        // Once every good has been handed out the answer is null, not an empty list.
        foreach (var good in Tables.dicPrefabShop.Values) Store.GetReward(good);
        Assert.Null(Store.GetThreeGoods());
    }

    [Fact]
    public void What_was_paid_is_kept_when_the_table_changes()
    {
        Load("0:0 1:300 2:3");
        Looks.ThemeList[1].cost = 100;
        Looks.ThemeID = 2;
        Start();
        Load("0:0 1:80");
        Assert.Equal([0, 100], Looks.ThemeList.Select(look => look.cost));
        // The list still held the 100 left to pay. The check brings it down to the new price of
        // 80, and look 0 is worn in place of look 2, which the table no longer has.
        Assert.False(Looks.CheckThemeOpen(Looks.ThemeList[1]));
        Assert.Equal((80, 0), (Looks.ThemeList[1].cost, Looks.GetThemeConfig(Looks.ThemeID).id));
        DataManagerPool.Instance.SaveData();
        Start();
        Load("0:0 1:80 1:90");
        // Look 2 is back at its new price, not at the 3 it cost before it dropped out.
        Assert.Equal(90, Looks.ThemeList[2].cost);
    }

    [Fact]
    public void A_gift_that_was_put_on_is_not_handed_over_again()
    {
        Load("0:0 0:1 0:1 1:300");
        Looks.ThemeID = Looks.ThemeList[1].id;
        Looks.ThemeID = Looks.ThemeList[0].id;
        Assert.Equal([false, false, true, true], Enumerable.Range(0, 4).Select(Looks.IsStillToPay));
    }

    [Fact]
    public void A_good_and_its_price_are_saved_together()
    {
        Load("0:0", "40 60");
        Player.CoinChange(true, 40);
        var (cheap, dear) = (Tables.dicPrefabShop[1], Tables.dicPrefabShop[2]);
        // The refusal must not touch the purse, or the 40 coins would no longer pay for the cheap
        // one.
        Assert.False(Store.BuyModel(dear));
        Assert.True(Store.BuyModel(cheap));
        Assert.Equal(["good1"], Store.addList);
        Start();
        Load("0:0", "40 60");
        Assert.Equal(0, Player.Coin);
        Assert.Equal(["good1"], Store.HasBuyModelList());
        MsgDispatcher.SendMessage("OnGameSuccess");
        Assert.Empty(Store.addList);
    }
}
