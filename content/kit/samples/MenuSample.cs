using static Varnlake.Content.Kit;

namespace Varnlake.Content;

static class MenuSample
{
    public static RectNode Make() => View(
        Scene(),
        Counter("item_2006_2", "5", 212, "BtnHp").AtTopLeft(66, 42),
        Counter("item_2001", "1,240", 286, "BtnCoin").AtTopLeft(342, 42),
        Counter("item_2002", "318", 208).AtTopLeft(692, 42),
        IconButton(Hue.Lagoon, "ic_gear").AtTopRight(26, 24),
        Down(92,
            SideButton("ev_sign", "Ui.Sign").Marked("1"), SideButton("ev_pig", "Ui.Pig", Live("Pig", "80")),
            SideButton("ev_chain", "Ui.GiftChain", Live("Chain", "03d12h")).Marked("2")).AtTopLeft(46, 232),
        Down(92, SideButton("ev_box", "Ui.StarBox", Live("Box", "14/20")), SideButton("ev_egg", "Ui.EggHunt", Live("Egg", "01d08h")),
            SideButton("ev_lightning", "LightUI_Tog", Live("Lightning", "2:35")))
            .AtTopRight(46, 232),
        PlayButton(Hue.Leaf, "Ui.Play", "Level 24").AtBottom(276),
        TabBar(
            Tab("Champion_Off", "Tournament"), Tab("Store_Off", "Ui.Shop", "ShopRed"), Tab("Home_on", "Ui.Home", isOn: true),
            Tab("Cloth_on", "Ui.Skins"), Tab("phb_036", "Ui.Rank")).AtBottom(0));

    /// <summary>Something to lay windows over.</summary>
    public static RectNode Scene() =>
        new RectNode("scene") { With = { new Image { Sprite = Atlases.Sprite("load_back") } } }.Stretch();

    static RectNode Marked(this RectNode piece, string count)
    {
        Badge(count).AtTopRight(-16, -14).SetParent(piece);
        return piece;
    }
}
