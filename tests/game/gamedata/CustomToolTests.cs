using Varnlake.Tests.Core;
using Varnlake.Tests.Level;

namespace Varnlake.Tests.GameData;

public sealed class CustomToolTests : SavedGameTest
{
    [Fact]
    public void What_was_given_for_trying_out_can_be_taken_again()
    {
        SampleGame.Begin();
        var tool = new Node("tool").Add<MyCustomTool>();
        (Player.Level, Events.Hp) = (9, 2);
        tool.AddManyProps();
        tool.AddManyProps();
        Assert.Equal((20000, 4000, 20003), (Player.Coin, Player.Star, Held(PropType.AddStar)));
        Assert.Equal([6000, 1f], Player.GetSavingPotCount());
        tool.ClearRes();
        Assert.Equal((0, 0, 0), (Player.Coin, Player.Star, Held(PropType.AddStar)));
        Assert.Equal((9, 2), (Player.Level, Events.Hp));
    }
}
