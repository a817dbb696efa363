using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>The bank is the picture: coins rise in the pig. Its marks stand beside it, at half its height and at its top.</summary>
sealed class PigView : WindowView<PigUI>
{
    const float Tall = 400;

    protected override RectNode Make() => View(
        Window("Ui.Pig", 860, "Btn_Close", Bank().Called("SavingPotPanel"), Growing().Called("GamePlayer")));

    static RectNode Bank() => Down(30,
        Group(700, Tall, Glow(620, .3f), Pig(), Mark("index2_txt", "160", 172).At(-262, 26), Mark("index1_txt", "80", 134).At(-262, -38)),
        Group(420, 100, Ground("well"), Picture("item_2001", 132).AtLeft(-40),
            Text(Hue.Lagoon, Live("deposit_txt", "80"), 64, 260).At(20, 0)),
        // Not where the way on was in the window before: nobody should get a film by it.
        Open(), MainButton("Ui.Break").Called("BtnOpen").Off(),
        Text(Live("explain_txt", "Half full! Open it now or save more."), Style.Body, 700, 2),
        MainButton("Ui.Play").Called("BtnStart"));

    static RectNode Pig() => Glass("bubble", Tall).At(46, 0);

    /// <summary>Gold rises behind the window in its side.</summary>
    public static RectNode Glass(string gold, float height)
    {
        var pig = Picture("pig_glass", height);
        var fill = new GoldFill { Sprite = Atlases.Sprite("pig_fill"), Fill = .5f, TakesHits = false, from = .225f, to = .595f };
        pig.With.Add(Group(0, 0).Having(fill).Stretch().Called(gold));
        return pig;
    }

    /// <summary>How many coins are in it when they reach this line.</summary>
    /// <param name="way">To the glass.</param>
    static RectNode Mark(string name, string sample, float way) => Group(130, 56,
        Group(way, 8).Having(new Image { Sprite = Atlases.Sprite("white"), Color = Hue.Lagoon.Line, TakesHits = false }).AtRight(4 - way),
        Ground("dark_low"), Picture("item_2001", 50).AtLeft(6), Text(Hue.Lagoon, Live(name, sample), 34, 80).At(22, 0));

    static RectNode Open() => Button<UIVideoBtn>(Hue.Grape, 560, 132,
        Text(Hue.Grape, "Ui.Break", 50, 280).At(0, 24), Text(Hue.Grape, Live("ADTxt", "0/1"), 38, 90).At(200, 24),
        ShowPrice(560, 36).At(0, -30)).ForVideo(1034).Called("BtnAD");

    /// <summary>After a level: coins fall into it.</summary>
    static RectNode Growing()
    {
        var (count, coins, full) = (Text(Hue.Sun, "0", 90, 300), Group(10, 10), Picture("pig_full", Tall));
        var pig = new LittlePigControl { Cion_text = count.Get<Label>(), Match_Effect_xz_jb01 = coins, jb_man = full };
        var filling = Group(0, 0).Having(new BarFill { Sprite = Atlases.Sprite("fill_sun_low"), TakesHits = false });
        var bar = Group(560, 46, Ground("well_low"), filling.Stretch(5, 5, 5, 5).Called("PigProgress"));
        return Down(24,
            Group(700, Tall, Picture("pig", Tall), full.Off(), coins), count.Called("coins"),
            Group(700, 60, bar, Text(Live("PigHalfCount", "80"), 34, 90), Text(Live("PigMaxCount", "160"), 34, 90).At(320, 0)),
            MainButton("Ui.Next").Called("NextBtn")).Having(pig).Off();
    }
}
