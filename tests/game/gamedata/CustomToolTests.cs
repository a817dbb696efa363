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
        var (player, lives) = (Player, Events);
        (player.Level, lives.Hp) = (9, 2);
        tool.AddManyProps();
        tool.AddManyProps();
        Assert.Equal((20000, 4000, 20003), (player.Coin, player.Star, player.GetPropData(PropType.AddStar).count));
        Assert.Equal([6000, 1f], player.GetSavingPotCount());
        tool.ClearRes();
        Assert.Equal((0, 0, 0), (player.Coin, player.Star, player.GetPropData(PropType.AddStar).count));
        Assert.Equal((9, 2), (player.Level, lives.Hp));
    }
}
