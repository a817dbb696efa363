/*
 * Checks which breaks in the game lead to a request for an advert, and that an advert restores the
 * speed of the clock. Rule puts a row into the table, Play raises the same break six times, and
 * the registered Adverts object counts the requests that reach the platform.
 */
using Varnlake.Tests.Core;
using Varnlake.Tests.Level;

namespace Varnlake.Tests.Sdk;

/// <summary>Breaks in the game, and the adverts that the table allows in them.</summary>
public sealed class InsertTests : SavedGameTest
{
    sealed class Adverts : IPlatformClass
    {
        public int Asked;

        public object Call(string method, object?[] arguments)
        {
            // Counts the request and not its success: the answer is false for every method.
            if (method == "showInterstitialResult") Asked++;
            return false;
        }
    }

    readonly Adverts adverts = new();

    public InsertTests()
    {
        SampleGame.Begin();
        new Node("tool").Add<MyCustomTool>();
        Engine.Platform.Register("com.mirelth.ad.AdsManager", adverts);
    }

    void Rule(int id, string condition, int module = 1) =>
        Tables.dicInsertType.Add(id, new InsertTypeConfig { id = id, moudle = module, condition = condition });

    /// <summary>Which of six times brought one, ten seconds apart.</summary>
    string Play(NOTFICTION moment = NOTFICTION.Level_Win_Next)
    {
        // Comes before the first CallEvent, and the calls then fall at 0, 10, 20, 30, 40 and 50
        // seconds.
        InsertManager.Instance.RegistAddMessage();
        var times = "";
        for (var i = 0; i < 6; i++)
        {
            var before = adverts.Asked;
            InsertManager.Instance.CallEvent(moment);
            times += adverts.Asked > before ? "+" : "-";
            Time.Advance(10);
            Engine.Step();
        }
        return times;
    }

    /// <summary>
    /// With level 25, [1;20] holds and [1;25] does not, so the level must be above the number.
    /// [2;3] leaves out each third break. [1;30]|[4;25] passes by its second half only, which wants
    /// 25 seconds since the last advert: 0, then 30. Unreadable or oversized numbers bring none.
    /// </summary>
    [Theory]
    [InlineData("0", "++++++")]
    [InlineData("", "------")]
    [InlineData("-1", "------")]
    [InlineData("[1;20]", "++++++")]
    [InlineData("[1;25]", "------")]
    [InlineData("[2;3]", "++-++-")]
    [InlineData("[3;10;3]", "++-++-")]
    [InlineData("[1;20]&[2;3]", "++-++-")]
    [InlineData("[1;30]|[4;25]", "+--+--")]
    [InlineData("[1;2;3;4]&0", "++++++")]
    [InlineData("[soon;3]", "------")]
    [InlineData("[1;99999999999]", "------")]
    public void A_condition_says_when(string condition, string times)
    {
        Player.Level = 25;
        Rule(1, condition);
        Assert.Equal(times, Play());
    }

    [Fact]
    public void Other_modules_and_other_breaks_bring_none()
    {
        Rule(1, "0", module: 2);
        // This row has the right module and an open condition, but its id does not belong to
        // Level_Win_Next.
        Rule(2, "0");
        Assert.Equal("------", Play());
        MyCustomTool.Instance.HasADs = false;
        Assert.Equal("------", Play(NOTFICTION.Level_Win_Home));
    }

    /// <summary>
    /// A clock that already stood at 0 must stay there afterwards and not be set to 1.
    /// </summary>
    [Theory, InlineData(1), InlineData(0)]
    public void An_advert_gives_time_back_as_it_was(float speed)
    {
        Engine.Clock.Scale = speed;
        AdsManager.Instance.ShowInterst(IsPauseGame: true);
        Engine.StepFor(.3);
        Assert.Equal(0, Engine.Clock.Scale);
        Engine.StepFor(.3);
        Assert.Equal(speed, Engine.Clock.Scale);
    }
}
