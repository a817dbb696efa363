using Varnlake.Content;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.UI;

public sealed class PlatformNoticeTests : WindowTest
{
    [Fact]
    public void What_the_player_must_know_of_is_seen()
    {
        Begin(View<ToastView>());
        SDKToolManager.Instance.ShowToast("Saving failed.");
        Engine.StepFor(0.5);
        Assert.Contains(
            Module.GetUI<ToastUI>()!.Root.Children.ToArray(),
            tip => tip.IsActive && tip.GetBelow<Label>()!.Text == "Saving failed.");
    }
}
