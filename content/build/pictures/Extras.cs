using System.Text.RegularExpressions;

namespace Varnlake.Content;

/// <summary>What window code fills in, as far as a picture needs it: rows that differ, offers on their way, goods on their places.</summary>
static partial class Extras
{
    static readonly string[] People = ["Lena", "Omar", "Yuna", "Milo", "Ida", "Leo", "Nora", "Tom"];
    static readonly string[] Goods = ["toy_1", "drink_1", "fruit_9", "snack_2", "toy_7", "fruit_2", "toy_4", "snack_7"];

    const int Medals = 3;

    /// <summary>What marks the first of many, and what all the others have instead.</summary>
    static readonly string[] First = ["Now", "Select", "SelectImg", "Light", "Mine", "Item_Mask", "RewardBg"], Others = ["Lock", "ImgLock"];

    /// <summary>Events on one of their days, and rankings that the server has told.</summary>
    static readonly string[] Known =
        ["BtnEvents", "EventSheet", "BtnStarChallenge", "BtnBarrier", "BtnStarX", "BtnContinuousExchange", "CollectFillBg", "Winners", "BottomInfo"];

    /// <summary>Items that window code lays out by itself: how many, and where each stands.</summary>
    static readonly Dictionary<string, (int Count, Func<int, Vector2> Place)> Laid = new()
    {
        ["ContinuousExchangeItem"] = (4, i => new Vector2(0, -272 * (i + .5f))),
        ["StarConvertItem"] = (6, i => new Vector2(i % 2 == 0 ? -263 : 263, 486 - 454 * (i / 2))),
    };

    public static void Lay(Node window)
    {
        var (parts, stocked) = (Below(window), 0);
        if (parts.Find(p => p.Name == "PnlItem") is { } gift && parts.Find(p => p.Name.EndsWith("PropItem")) is { } prize)
            for (var i = 0; i < 2; i++)
            {
                var shown = prize.Copy(gift);
                shown.Active = true;
                Vary(shown, i);
            }
        foreach (var part in parts)
            if (Known.Contains(part.Name)) part.Active = true;
            else if (part.Name == "NotServer") part.Active = false;
            else if (Winner().Match(part.Name) is { Success: true } match) part.Get<Label>()!.Text = People[match.Groups[1].Value[0] - '1'];
            else if (Laid.TryGetValue(part.Name, out var laid))
                for (var i = laid.Count - 1; i >= 0; i--)
                {
                    var item = i == 0 ? (RectNode)part : (RectNode)part.Copy(part.Parent!);
                    item.Anchored = laid.Place(i);
                    Vary(item, i);
                }
            else if (part.Name is "ModelParent" or "MidContent") Stock(part, stocked++);
    }

    /// <summary>The same item for somebody or something else.</summary>
    public static void Vary(Node item, int index)
    {
        if (item.Name == "RewardItem" && index > 0) Give(item, index);
        foreach (var picture in item.GetAllBelow<Image>(inactiveToo: true))
            if (picture.Sprite is { } sprite && Numbered().Match(sprite.Name) is { Success: true } match
                && Atlases.All.FirstOrDefault(a => a.Sprites.Sprites.Contains(sprite)) is { } atlas
                && match.Groups[1].Value + (match.Groups[2].Value[0] - '0' + index) is var next && atlas.Names.Contains(next))
                picture.Sprite = atlas[next];
        foreach (var label in item.GetAllBelow<Label>(inactiveToo: true))
            if (label.Text == People[0]) label.Text = People[index % People.Length];
            else if (label.Text == "1" && label.Node.Name != "TxtNum") label.Text = $"{index + 1}";
            else if (label.Node.Name is "score_txt" or "Score") label.Text = $"{int.Parse(label.Text) - 4 * index}";
            else if (label.Node.Name == "no_txt") label.Text = index < Medals ? "" : $"{index + 1}";
        foreach (var part in Below(item))
            if (First.Contains(part.Name)) part.Active = index == 0;
            else if (Others.Contains(part.Name)) part.Active = index > 0;
            else if (part.Name == "S_Light") part.Active = index == 1;
            else if (part.Name is "No_icon" or "RankIcon") ShowMedal(part, index);
    }

    /// <summary>Coins come first, then a booster or two.</summary>
    static void Give(Node prize, int booster)
    {
        foreach (var part in Below(prize))
            if (part.Name == "Icon") part.Get<Image>()!.Sprite = Atlases.Sprite($"item_300{booster}");
            else if (part.Name == "Count") part.Get<Label>()!.Text = "x1";
    }

    static void ShowMedal(Node medal, int index)
    {
        medal.Active = index < Medals;
        if (medal.Active) medal.Get<Image>()!.Sprite = Atlases.Sprite($"rank_{index + 1}");
    }

    /// <summary>A good stands there, or three in a row, or shelves have room for one each.</summary>
    static void Stock(Node place, int good)
    {
        if (place.Get<Row>() != null)
            for (var i = 0; i < 3; i++) Put(Goods[i], Place(place), 240);
        else if (place.Get<Grid>() == null) Put(Goods[good % Goods.Length], place);
        else
            for (var i = 0; i < place.ChildCount; i++)
                if (place.ChildAt(i) is var shelf) Put(Goods[i], shelf.ChildAt(1));
    }

    static void Put(string good, Node place, float size = 330)
    {
        var shown = LevelSample.Copy("Item/" + good, place);
        foreach (var part in Below(shown).Prepend(shown)) part.Layer = Const.Layer_UI;
        (shown.LocalPosition, shown.LocalAngles, shown.LocalScale) = (Vector3.Zero, new Vector3(0, 180, 0), new Vector3(size));
    }

    static RectNode Place(Node row)
    {
        var place = new RectNode { Size = new Vector2(150, 100) };
        place.SetParent(row);
        return place;
    }

    static List<Node> Below(Node node)
    {
        var all = new List<Node>();
        foreach (var child in node.Children) all.AddRange([child, .. Below(child)]);
        return all;
    }

    /// <summary>Flags, looks, medals and boosters have numbers.</summary>
    [GeneratedRegex("^((?:land|cloth|cube|cycle|item_300|Item)_?)([1-9])$")]
    private static partial Regex Numbered();

    /// <summary>A name on the podium.</summary>
    [GeneratedRegex("^Top([1-3])_name$")]
    private static partial Regex Winner();
}
