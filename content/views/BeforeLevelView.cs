using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>
/// Before a level: its number, three boosters to take along, and one button to play. What an event has to say comes up from the
/// lower edge.
/// </summary>
abstract class BeforeLevelView<T> : WindowView<T> where T : AheadUI
{
    const float Width = 880, Slot = 220, Pitch = 256, Top = 575;

    /// <summary>In the room of a race.</summary>
    const int Racers = 5;

    /// <summary>Above the middle of the screen. Window code points at the boosters there.</summary>
    protected abstract float SlotHeight { get; }

    protected abstract float Height { get; }

    /// <summary>That pays for one of each.</summary>
    protected abstract int Video { get; }

    /// <summary>Between the title and the boosters.</summary>
    protected abstract Node[] Above { get; }

    /// <summary>Where it is told what a new booster does: over the window, unless there is room over the arrow.</summary>
    protected virtual float SpeechHeight => Top + 160;

    protected override RectNode Make() => View(
        Group(0, 0,
        [
            Group(Width, Height,
                Ground(Live("Bg", "Bg")), Cloth(Hue.Lagoon, Width),
                Group(0, 0, Ground("Bg_Hard"), Cloth(Hue.Coral, Width)).Stretch().Called("RedBg").Off(),
                Ribbon(Hue.Coral, Live("TittleTxt", "Level 24"), Width - 130).AtTop(-58)).Having(new EmptyGraphic()).At(0, Top - Height / 2),
            .. Above,
            Text("Ui.Boosters", 46, 760).At(0, SlotHeight + 184).Called("BoostersTxt"),
            Inset(800, 290).At(0, SlotHeight - 6),
            Booster("Magnet", "item_3005", "3", -Pitch, isChosen: true), Booster("Clock", "item_3006", "2", 0),
            Booster("Star", "item_3007", "", Pitch),
            Play().Called("BtnPlay"),
            VideoButton(Video, 420, 112).At(0, SlotHeight - 467).Called("BtnAD").Off(),
        ]).Called("Sheet"),
        Event(),
        Tip(),
        // Over the dark of the tip, too: it always closes.
        Group(Width, Height, CloseButton("BtnClose")).At(0, Top - Height / 2), WayHome());

    RectNode Play() => Button<Button>(Hue.Leaf, 600, 190, Text(Hue.Leaf, "Ui.Play", 92, 540)).At(0, SlotHeight - 297);

    /// <summary>A tile that is taken along or not; what is left of it sits on its corner, and a tick once it is chosen.</summary>
    RectNode Booster(string name, string icon, string count, float x, bool isChosen = false)
    {
        var isEmpty = count == "";
        var number = Group(70, 64, Ground("badge"), Text(Hue.Coral, Live($"{name}Count", isEmpty ? "0" : count), 42, 60))
            .Called($"{name}CountBg");
        var more = IconButton(Hue.Leaf, "ic_plus", 78).Called($"{name}Add");
        more.Get<EmptyGraphic>()!.TakesHits = false;
        var tick = Picture(Live($"{name}Tick", "Tick"), 96);
        (number.Active, more.Active, tick.Active) = (!isEmpty && !isChosen, isEmpty, isChosen);
        var picture = Picture(icon, Slot * .8f);
        return Button<Button>(Hue.Cream, Slot, Slot,
            picture.At(0, 2).Called($"{name}Icon"),
            Group(0, 0, Picture(icon, Slot * .62f).Tinted(Style.Locked).At(8, 22), Picture("ic_lock", 68).Tinted(Hue.Gray.Lip).At(-66, 66))
                .Called($"{name}Lock").Off(),
            Text(Live($"{name}Level", "Lv.22"), 44, 180).At(0, -64).Off(),
            Group(0, 0, number, more, tick).At(Slot / 2 - 24, -Slot / 2 + 30),
            Group(150, 46, Ground("dark_low"), Text(Hue.Lagoon, Live($"{name}TimeTxt", "12:30"), 30, 130)).At(0, Slot / 2 - 8)
                .Called($"{name}TimeBg").Off()).Having(new ItemCounter { item = Item(icon), icon = picture.Get<Image>()! })
            .Called($"Btn{name}").At(x, SlotHeight);
    }

    /// <summary>What an event has to say. It slides up from below the screen, its upper edge first.</summary>
    static RectNode Event()
    {
        const float Room = 228;
        var start = Group(900, Room,
            Picture(Live("ImgGameIcon", "Lightning"), 180).At(-340, 4),
            Text(Hue.Grape, Live("TxtGameTips", "Join in and win prizes!"), 44, 400, 2).At(-40, 0),
            Button(Hue.Leaf, "StarLevel_Btn", 260, 128).At(300, 0).Called("BtnJoin"));
        // Who comes from behind passes in front of the others.
        var rank = Group(900, Room, [.. Enumerable.Range(0, Racers).Reverse().Select(Racer)]);
        var panel = Group(1000, 344, Ground(Live("ImgBottomBg", "Bottom1")),
            Text(Hue.Grape, Live("TxtBottomTitle", "Lightning race"), 46, 560).Align(TextAlign.Left).AtTopLeft(50, 22),
            Text(Hue.Grape, Live("TxtBottomTime", "12:35"), 40, 240).Align(TextAlign.Right).AtTopRight(50, 26),
            start.At(0, -34).Called("PnlStart"), rank.At(0, -34).Called("PnlRank").Off());
        panel.Pivot = new Vector2(.5f, 1);
        return panel.At(0, -960).Called("PnlBottom").Off();
    }

    /// <summary>A place in a race. What is shown of whom stands there is set by the row's own class.</summary>
    static RectNode Racer(int place)
    {
        const float Wide = 168, Tall = 206;
        var row = new AheadRankItem();
        RectNode Seen(Action<Image> keep, RectNode picture) { keep(picture.Get<Image>()!); return picture; }
        RectNode Said(Action<Label> keep, RectNode text) { keep(text.Get<Label>()!); return text; }
        var back = Ground("Item1");
        row.ImgRankBg = back.Get<Image>();
        var number = Group(74, 52, Ground("Num1"));
        row.ImgNumBg = number.ChildAt(0).Get<Image>();
        var content = Group(Wide, Tall,
            Seen(i => row.ImgAvatar = i, Picture("land_1", 92)).At(6, 42),
            number.At(-52, 80), Said(t => row.TxtRank = t, Text(Live("TxtRank", $"{place + 1}"), 34, 60)).At(-52, 82),
            Seen(i => row.ImgRank = i, Picture("rank_1", 66)).At(-52, 76),
            Said(t => row.TxtName = t, Text(Live("TxtName", "Lena"), 30, Wide - 38).Narrows()).At(0, -22),
            Across(6, Seen(i => row.ImgIcon = i, Picture("ItemIcon1", 42)),
                Said(t => row.TxtScore = t, Text(Live("TxtScore", "1045"), 36, 92)).Snug()).At(0, -62));
        row.PnlContent = content;
        return Group(Wide, Tall, back, content).At((place - (Racers - 1) / 2f) * (Wide + 12), 0).Having(row);
    }

    /// <summary>Shows a new booster: all but that and the way on is dark.</summary>
    RectNode Tip()
    {
        // It lies over the dark behind the window.
        var hole = Hole("TipReverse", Style.Cover.WithAlpha(.55f)).At(-Pitch, SlotHeight).Off();
        var (speech, arrow) = (Speech(), Picture("arrow", 130));
        return Group(0, 0,
            hole, TouchOf(speech).Stretch().Called("TipBlack").Off(), Play().Called("TipPlay").Off(),
            TouchOf(arrow, 2 * Pitch + Slot, Slot).At(0, SlotHeight).Called("TipBooster").Off(),
            arrow.At(-Pitch, SlotHeight + 263).Called("TipArrow").Off(),
            Group(800, 190, speech, TouchOf(speech).Stretch().Called("BtnTip")).At(0, SpeechHeight)
                .Called("TipBg").Off()).Stretch();
    }

    /// <summary>The amount in it is yellow, which only a dark ground lets one read.</summary>
    static RectNode Speech() => Toast(Live("TipTxt", "Clears 2 sets at the start."), 700, 2);
}
