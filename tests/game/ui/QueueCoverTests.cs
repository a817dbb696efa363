using Varnlake.Content;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.UI;

public sealed class QueueCoverTests : WindowTest
{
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
