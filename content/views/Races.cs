using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>What the windows of both races are made of.</summary>
static class RaceParts
{
    public const float RowWidth = 880, RowHeight = 126, RowGap = 6;

    /// <summary>So many rows to see at once, whose last one is cut: there is more below.</summary>
    public static float ListHeight(float rows) => rows * (RowHeight + RowGap);

    /// <summary>All runners, in a hollow behind whose edge they go on.</summary>
    public static RectNode Ranks(float rows) => Inset(RowWidth + 24, ListHeight(rows) + 20,
        Scroll("Content", RowWidth, ListHeight(rows), RowGap, Runner().Called("ThunderDataItem")).Having(new BeginDrag()));

    /// <summary>Somebody in the race: medal or number, flag with a crown, name, stars, and the chest for this place.</summary>
    /// <param name="back">The player's own row is blue.</param>
    public static RectNode Runner(string back = "Slot_White")
    {
        var light = Group(0, 0, Picture("shine").Called("Light")).Having(new ClipRect()).Stretch(14, 18, 14, 12).Called("LightBg").Off();
        var flag = Group(110, 110, Picture(Live("AreaIcon", "land_1"), 82), Picture(Live("AreaOutline", "cycle_2"), 96),
            Picture(Live("Crown", "Crown_1"), 44).Turned(18).At(-30, 38));
        var chest = Group(120, 110, Picture(Live("AwardIcon", "boxgift_1"), 96))
            .Pressable(.9f).Called("btn_award");
        return Item<ThunderDataItem>(RowWidth, RowHeight, Ground(Live("Bg", back)), light,
            Picture(Live("No_icon", "rank_1"), 84).AtLeft(28, 4), Text(Live("no_txt", ""), 46, 90).AtLeft(20, 4),
            flag.AtLeft(122, 4), Text(Live("name_txt", "Lena"), 40, 296).Narrows().Align(TextAlign.Left).AtLeft(246, 4),
            Picture("item_2002", 66).AtRight(264, 6), Text(Live("score_txt", "128"), 44, 116).Align(TextAlign.Left).AtRight(138, 4),
            chest.AtRight(18, 4)).Having(new CanvasGroup());
    }

    /// <summary>Nobody is to think that those are people.</summary>
    public static RectNode Honesty() => Text("Ui.DuelRivals", 36, 780).Tinted(Style.OnPaperQuiet);

    /// <summary>A clock and what is left.</summary>
    public static RectNode Clock(float width = 300) => Counter("item_2003", Live("time_txt_", "12:35"), width);

    /// <summary>Something won, small.</summary>
    public static RectNode Item(float size) => Item<SparkRewardItem>(size, size,
        Picture(Live("Icon", "item_2001"), size * .7f).At(0, size * .12f),
        Text(Live("Count", "100"), size * .28f, size).At(0, -size * .34f),
        Picture("ic_plus", size * .2f).Tinted(Style.OnPaperQuiet).At(size * .54f, size * .12f).Called("award").Off());

    /// <summary>What is in a chest, right above it.</summary>
    public static RectNode Inside(string called)
    {
        var prizes = Group(450, 150, Item(140).Called("Prize")).Having(new Row { Spacing = 10, Align = new Vector2(.5f) });
        return Group(490, 180, Group(0, 0, Ground("talk")).Stretch().Mirrored(), prizes.At(0, 4).Called("Prizes")).Called(called).Off();
    }

    /// <summary>As long as the server has not answered, and what is said when it doesn't.</summary>
    public static RectNode Waiting(float height) => Group(RowWidth, height, Spinner(onPaper: true).Called("Load"),
        Group(760, 200, Text("Ui.NoServer", 48, 760, 2).Tinted(Style.OnPaperQuiet)).Called("notserver_txt").Off())
        .Called("NotServer").Off();
}

/// <summary>The chests to be won, and a way in.</summary>
abstract class RaceEntryView<T> : WindowView<T> where T : RaceEntryUI
{
    protected abstract string Title { get; }
    protected abstract string Info { get; }
    protected abstract string Prize { get; }

    protected override RectNode Make() => View(
        Window(Hue.Grape, Title, 920, 1470,
            CloseButton("btn_Close"),
            Podium().AtTop(210),
            Text(Info, 44, 780, 2).AtTop(640), RaceParts.Honesty().AtTop(752),
            Inset(800, 230, Picture(Live("Opened", "chest_1"), 124).AtLeft(24),
                Group(600, 200, RaceParts.Item(180).Called(Prize)).Having(new Row { Spacing = 20, Align = new Vector2(.5f) })
                    .At(76, 0).Called("Content")).AtTop(820),
            RaceParts.Clock().AtTop(1092, 20),
            MainButton("StarLevel_Btn").AtBottom(Style.Foot).Called("btn_play")).Called("Sheet"));

    /// <summary>The first in the middle and highest, as winners stand. A press shows what is in a chest.</summary>
    static RectNode Podium() => Group(800, 400,
        Glow(760, .5f).At(0, 60),
        Chest(1, 200, -270, -40), Chest(2, 180, 270, -50), Chest(0, 300, 0, 50));

    static RectNode Chest(int prize, float size, float x, float y) => Group(size, size,
        Picture($"chest_{prize + 1}", size),
        Group(130, 56, Ground("dark_low"), Text(Hue.Lagoon, Live($"Places_{prize}", $"{prize + 1}"), 40, 110)).At(0, -size / 2 - 20))
        .Pressable().Called($"Chest_{prize}").At(x, y);
}

sealed class SparkleView : RaceEntryView<SparkleUI>
{
    protected override string Title => "Ui.StarRace";
    protected override string Info => "Ui.StarRaceInfo";
    protected override string Prize => "SparkRewardItem";
}

sealed class ThunderView : RaceEntryView<ThunderUI>
{
    protected override string Title => "LightUI_Tog";
    protected override string Info => "Ui.LightInfo";
    protected override string Prize => "RewardItem";
}

/// <summary>A long list, over it the player's own row, and a way to more stars.</summary>
abstract class RaceStartView<T> : WindowView<T> where T : RaceStartUI
{
    const float Rows = 7.5f;

    protected abstract string Title { get; }

    protected override RectNode Make() => View(
        Window(Hue.Grape, Title, 984, 1560,
            CloseButton("btn_Close"),
            RaceParts.Clock().AtTop(182, 20),
            RaceParts.Waiting(RaceParts.ListHeight(Rows)).AtTop(280),
            Group(RaceParts.RowWidth, RaceParts.ListHeight(Rows), RaceParts.Ranks(Rows),
                RaceParts.Runner("Slot_Blue").AtTop(0).Called("MyLevelData")).AtTop(280).Called("ServerData"),
            RaceParts.Inside("bubble"),
            MainButton("Ui.Play").AtBottom(Style.Foot).Called("BtnPlay")).Called("Sheet"));
}

sealed class SparkleStartView : RaceStartView<SparkleStartUI>
{
    protected override string Title => "Ui.StarRace";
}

sealed class ThunderStartView : RaceStartView<ThunderStartUI>
{
    protected override string Title => "LightUI_Tog";
}

/// <summary>The chest and the place that won it, over the final list.</summary>
abstract class RaceRewardView<T> : WindowView<T> where T : RaceRewardUI
{
    const float Rows = 4.5f;

    protected abstract string Title { get; }
    protected abstract string Bubble { get; }

    protected override RectNode Make() => View(
        Window(Hue.Grape, Title, 984, 1560,
            CloseButton("btn_Close"),
            RaceParts.Waiting(900).AtTop(290),
            Group(RaceParts.RowWidth, 1100,
                Group(880, 430, Glow(700, .55f).At(0, 30), Picture(Live("box_icon", "chest_1"), 300).At(0, 50),
                    Missed().At(0, 50).Off(),
                    Text(Hue.Sun, Live("ranking_txt", "#3"), 130, 400).At(0, -140)).AtTop(0),
                RaceParts.Ranks(Rows).AtTop(470)).AtTop(190).Called("ServerData"),
            RaceParts.Inside(Bubble),
            QuietButton("Sure").AtBottom(78).Called("BtnSure").Off(),
            MainButton("Claim").AtBottom(Style.Foot).Called("btn_Claim")).Called("Sheet"));

    /// <summary>Those that the player has not won are pale.</summary>
    static RectNode Missed() => Group(800, 300,
        Picture("chest_1", 200).Tinted(Hue.Gray.High.WithAlpha(.55f)).At(0, 40),
        Text("Ui.NextChest", 46, 780).At(0, -84)).Called("Missed");
}

sealed class SparkleRewardView : RaceRewardView<SparkleRewardUI>
{
    protected override string Title => "Ui.StarRace";
    protected override string Bubble => "bubble";
}

sealed class ThunderRewardView : RaceRewardView<ThunderRewardUI>
{
    protected override string Title => "LightUI_Tog";
    protected override string Bubble => "bubble_";
}
