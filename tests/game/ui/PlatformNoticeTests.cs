using Varnlake.Content;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.UI;

public sealed class PlatformNoticeTests : WindowTest
{
    [Fact]
    public void What_the_player_must_know_of_is_seen()
    {
        // What went wrong before there is a screen is said once there is one.
        KVNSDKManager.InitSDK();
        SDKToolManager.Instance.ShowToast("Loading failed.");
        Begin(View<ToastView>());
        SDKToolManager.Instance.ShowToast("Saving failed.");
        Engine.StepFor(0.5);
        Assert.Equal(["Loading failed.", "Saving failed."], Module.GetUI<ToastUI>()!.Root.Children.ToArray()
            .Where(tip => tip.IsActive).Select(tip => tip.GetBelow<Label>()!.Text).Order());
    }
}
