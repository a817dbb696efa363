using Varnlake.Content;
using Varnlake.Tests.Level;
using Varnlake.Tests.UI;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.LevelWindows;

public sealed class LoadTests : WindowTest
{
    public LoadTests() => Begin(View<LoadView>(), View<EmptyQueueView>(), View<EmptyQueue2View>());

    [Fact]
    public void The_loading_window_fills_its_bar_and_holds_the_back_key()
    {
        var window = Open<LoadUI>(() => told.Add("ran"));
        Assert.Equal(["ran"], told);
        Assert.InRange(window.Get<Image>("Fill")!.Fill, 0.4f, 0.7f);
        Engine.StepFor(2.2);
        Assert.Equal((1, "0%"), (window.Get<Image>("Fill")!.Fill, Text(window, "Text")));
        Assert.True(KVNSDKManager.Instance.IsIgnoreBackKey);
        Module.Close<LoadUI>();
        Engine.StepFor(1);
        Assert.False(KVNSDKManager.Instance.IsIgnoreBackKey);
    }

    [Fact]
    public void A_level_that_cannot_be_loaded_is_told_and_tried_again()
    {
        SampleGame.Begin();
        Player.Level = SampleGame.FridgeLevel;
        Game.OnGameRestart();
        Engine.StepFor(1);
        Assert.NotNull(Engine.Scenes.Find("message"));
    }

    [Fact]
    public void A_place_among_the_pop_ups_frees_itself()
    {
        var queue = UIQueueManager.Instance;
        queue.Show<EmptyQueueUI>(() => told.Add("work"));
        queue.Show<EmptyQueue2UI>(() => queue.Close<EmptyQueue2UI>());
        queue.Show<LoadUI>(() => { });
        // The game may stand meanwhile.
        Engine.Clock.Scale = 0;
        Engine.StepFor(9.9);
        Assert.Equal(["work"], told);
        Assert.NotNull(Module.GetUI<EmptyQueueUI>());
        Engine.StepFor(0.5);
        Assert.Equal(["LoadUI"], Module.UIList.Keys);
        queue.CloseAll();
    }
}
