using Varnlake.Content;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.UI;

public sealed class QueueCoverTests : WindowTest
{
    [Theory, InlineData(false), InlineData(true)]
    public void What_the_player_asks_for_does_not_wait_for_an_offer(bool isTheSame)
    {
        Begin(ViewOf<OtherUI>(), ViewOf<ThirdUI>());
        var isHeldUp = true;
        UIQueueManager.Instance.Offer<OtherUI>(() => isHeldUp);
        Engine.StepFor(.5);
        Assert.Null(Module.GetUI<OtherUI>());
        if (isTheSame) UIQueueManager.Instance.Show<OtherUI>();
        else
        {
            UIQueueManager.Instance.Show<ThirdUI>();
            Assert.NotNull(Module.GetUI<ThirdUI>());
            UIQueueManager.Instance.Close<ThirdUI>();
            Engine.StepFor(.5);
            Assert.Null(Module.GetUI<OtherUI>());
            isHeldUp = false;
            Engine.StepFor(.1);
        }
        Assert.NotNull(Module.GetUI<OtherUI>());
        UIQueueManager.Instance.Close<OtherUI>();
        Assert.True(UIQueueManager.Instance.IsFree);
    }

    [Fact]
    public void The_cover_of_the_queue_goes_with_its_last_pop_up()
    {
        Begin(ViewOf<OtherUI>(), ViewOf<ThirdUI>(), View<QueueMaskView>());
        Module.Show<QueueMaskUI>();
        UIQueueManager.Instance.Show<OtherUI>();
        UIQueueManager.Instance.Show<ThirdUI>();
        UIQueueManager.Instance.Close<OtherUI>();
        Assert.NotNull(Module.GetUI<QueueMaskUI>());
        UIQueueManager.Instance.Close<ThirdUI>();
        Assert.Null(Module.GetUI<QueueMaskUI>());
    }
}
