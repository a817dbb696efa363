using Varnlake.Content;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.UI;

public sealed class PopupMaskTests : WindowTest
{
    [Fact]
    public void The_dark_mask_lies_under_the_pop_ups_as_long_as_there_is_one()
    {
        Begin(View<BlackMaskView>(), ViewOf<GrowingUI>(), ViewOf<OtherUI>());
        DataManagerPool.Instance.AddModel(new GameMode());
        GamControl.I.OnInit();
        Module.Show<OtherUI>();
        Engine.StepFor(0.5);
        Assert.Null(Module.GetUI<BlackMaskUI>());

        Module.Show<GrowingUI>();
        Engine.StepFor(1);
        Assert.Equal("BlackMaskUI", Engine.Pointer.HitAt(new Vector2(540, 960))!.Parent!.Name);
        Assert.Equal(200, Module.GetUI<BlackMaskUI>()!.Root.Get<Canvas>()!.Order);

        // What comes to light can be touched before the last shade is gone.
        Module.Close<GrowingUI>();
        Engine.StepFor(0.4);
        Assert.Null(Engine.Pointer.HitAt(new Vector2(540, 960)));
        Engine.StepFor(1);
        Assert.Null(Module.GetUI<BlackMaskUI>());
    }
}
