using Varnlake.Content;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.UI;

/// <summary>What tests of windows can start from.</summary>
public sealed class ShippedTests : WindowTest
{
    [Fact]
    public void Tests_begin_with_the_tables_and_names_that_players_get()
    {
        Begin(Atlas("success"), ViewOf<BareUI>(() => new RectNode
        {
            With = { new RectNode("BtnGo") { With = { new Image(), new Button() } }, new RectNode("Star") { With = { new Image() } } },
        }));
        ReadTables();
        Assert.True(Tables.dicLvA.Count > 10);
        var star = Open<BareUI>().Star.Get<Image>();
        star.SetSprite("land_3", "success");
        Engine.StepFor(.2);
        Assert.Equal("land_3", star!.Sprite!.Name);
    }

    [Fact]
    public void A_window_that_does_not_open_says_why()
    {
        Begin();
        Assert.Contains("There is no view 'UI/MainMenu/OtherUI'.", Assert.ThrowsAny<Exception>(() => Open<OtherUI>()).Message);
    }
}
