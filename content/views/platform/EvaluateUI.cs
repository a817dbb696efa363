using KVNSDK.Evaluate;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>Three ways to ask whether the player likes the game. Window code chooses one and brings most of the words.</summary>
static class EvaluateView
{
    const float Width = 860, Inside = 700, Star = 128;

    public static RectNode Make() => Outlets.Name(View(
        Dark(),
        Way("New", Live("New_title", "Enjoying the game?"), 820,
            Text(Live("New_Des", "Click the stars to rate it."), Style.Value, Inside, 2).AtTop(250),
            Stars("NoChoise", Unlit).AtTop(390),
            Stars("Choise", _ => Lit()).AtTop(390).Off(),
            Button(Hue.Sky, Live("next", "Not now"), 420).AtBottom(90).Called("NewBtnNext"),
            Across(30,
                Button(Hue.Sky, Live("no", "Close"), 270).Called("NewBtnFasle").Off(),
                Button(Hue.Leaf, Live("yes", "Give feedback"), 420).Called("NewBtnTrue").Off()).AtBottom(90)),
        Way("Old", "Ui.RateAsk", 820,
            Down(24,
                Button(Hue.Leaf, "Ui.RateLove", Inside - 60).Called("btnGoEvaluate"),
                Button(Hue.Sky, "Ui.RateLater", Inside - 60).Called("btnWait"),
                Button(Hue.Sky, "Ui.RateNo", Inside - 60).Called("btnUnLike")).AtTop(250)).Off(),
        Way("XunWenpingjia", Live("XwTitle", "Do you like the game?"), 680,
            Across(12, Lit(), Lit(), Lit()).AtTop(256),
            Across(30,
                Button(Hue.Sky, Live("xw_no", "No"), 260).Called("btnXwNo"),
                Button(Hue.Leaf, Live("xw_yes", "Yes, rate it"), 410).Called("btnXwGoEvaluate")).AtBottom(90)).Off()),
        typeof(EvaluateUI));

    /// <summary>A friend looks over the upper edge of each.</summary>
    static RectNode Way(string name, Shown title, float height, params Node[] inside) => Group(Width, height,
        Picture("friend", 330).AtTop(-322),
        Window(title, Width, height, inside)).Called(name);

    /// <summary>Each keeps its place, whichever of them are lit.</summary>
    static RectNode Stars(string name, Func<int, RectNode> star) => Group(Inside, Star,
        [.. Enumerable.Range(1, 5).Select(number => star(number).At((number - 3) * 140, 0))]).Called(name);

    static RectNode Lit() => Picture("rate_on", Star);

    /// <summary>Called by its number.</summary>
    static RectNode Unlit(int number)
    {
        var star = Picture("rate_off", Star).Called($"{number}");
        star.Get<Image>()!.TakesHits = true;
        return star.Having(
            new Button(), new ButtonScale { pressed = new Vector3(.9f), hover = new Vector3(1.08f), showHover = true });
    }
}
