using Varnlake.Tests.Core;
using Varnlake.Tests.Resources;

namespace Varnlake.Tests.UI;

public sealed class EffectModuleTests : InterfaceTest
{
    const int Burst = 1, Frost = 3, Comet = 4, Snow = 5, Missing = 6;

    readonly EffectModule effects;

    public EffectModuleTests()
    {
        GameComponents.Register();
        StartInterface(new Package()
            .Add("effect/ui/burst.prefab.engine3d", Template.Make("Burst", Sparks))
            .Add("effect/fly/comet.prefab.engine3d", Package.Box("Comet"))
            .Add("effect/scene/snow.prefab.engine3d", Template.Make("Snow", () => new Node { With = { new SpriteView() } })));
        effects = Started<EffectModule>();
        effects.SetEffectData(((EffectData[])
        [
            new() { id = Burst, res = "Burst", duration = 1 }, new() { id = Frost, res = "Burst" },
            new() { id = Comet, type = 1, res = "Comet" }, new() { id = Snow, type = 3, res = "Snow" },
            new() { id = Missing, res = "Missing" },
        ]).ToDictionary(row => row.id));
    }

    /// <summary>A sprite, and a canvas that lies two steps above it.</summary>
    static RectNode Sparks() => new()
    {
        With =
        {
            new SpriteView(),
            new EffectSetScale(),
            new RectNode("words") { With = { new Canvas { Order = 2 } } },
        },
    };

    static Node? Shown(Node parent) => parent.Find("Burst(Clone)");

    RectNode Window(int order)
    {
        var window = new RectNode("window", Screen);
        window.Add(new Canvas { OwnOrder = true, SortingLayer = SortingLayer.UIPopup, Order = order });
        return new RectNode("button", window);
    }

    [Fact]
    public void It_ends_after_its_time_or_when_it_is_closed()
    {
        var parent = Window(0);
        var (burst, frost) = (effects.Show(Burst, Vector3.One, parent, -1, 5), effects.Show(Frost, parent));
        Assert.Equal((burst + 1, 1.0, 0.0), (frost, effects.GetEffectDuration(burst), effects.GetEffectDuration(99)));
        Engine.StepFor(0.5);
        Assert.Equal((Vector3.One, 2), (Shown(parent)!.LocalPosition, parent.ChildCount));
        Engine.StepFor(1);
        Assert.Equal((1, null), (parent.ChildCount, effects.Get(burst)));
        Engine.StepFor(60, 0.2);
        effects.Close(burst);
        Assert.Equal(1, parent.ChildCount);
        effects.Close(frost);
        Engine.Step();
        Assert.Equal((0, null), (parent.ChildCount, effects.Get(frost)));
    }

    [Theory]
    [InlineData(-1, 5, SortingLayer.Top, 5, 7)]
    [InlineData((int)SortingLayer.UITip, 1000, SortingLayer.UITip, 1000, 1002)]
    [InlineData(-1, -1, SortingLayer.UIPopup, 31, 33)]
    [InlineData(-1, -9999, SortingLayer.UIPopup, 31, 33)]
    public void It_lies_where_it_is_wanted(int layer, int order, SortingLayer expected, int sprite, int canvas)
    {
        var parent = Window(30);
        // Also when the template is there already.
        for (var i = 0; i < 2; i++)
        {
            var effect = effects.Show(Burst, Vector3.Zero, parent, layer, order);
            Engine.StepFor(0.1);
            var (sparks, words) = (Shown(parent)!.Get<SpriteView>()!, Shown(parent)!.ChildAt(0).Get<Canvas>()!);
            Assert.Equal((true, expected, sprite), (sparks.OwnOrder, sparks.SortingLayer, sparks.Order));
            Assert.Equal((expected, canvas), (words.SortingLayer, words.Order));
            effects.Close(effect);
            Engine.Step();
        }
    }

    [Fact]
    public void Nothing_is_left_of_one_that_was_closed_while_it_loaded_or_lost_its_place()
    {
        var before = Engine.Scenes.Active.RootCount;
        var parent = new RectNode("gone", Screen);
        effects.Close(effects.Show(Burst, Screen));
        var told = 0;
        var closed = effects.CreateEffect<BaseEffect>(Burst, Screen, -1)!;
        closed.onComplete = _ => told++;
        closed.Stop();
        var lost = effects.Show(Burst, parent);
        parent.DestroyNow();
        var missing = effects.Show(Missing, Screen);
        Engine.StepFor(0.5);
        Assert.Null(Shown(Screen));
        Assert.Equal(before, Engine.Scenes.Active.RootCount);
        Assert.Null(effects.Get(lost) ?? effects.Get(missing));
        Assert.Equal(1, told);
        Assert.Equal(0, effects.Show(77, Screen));
        Assert.True(Lines.Have("未找到ID[77]为的特效"));
    }

    [Fact]
    public void What_is_asked_of_it_while_it_loads_counts()
    {
        var effect = effects.Get(effects.Show(Frost, Screen))!;
        effect.SetActive(false);
        effect.SetWorldPosition(new Vector3(1, 2, 0));
        Engine.StepFor(0.1);
        Assert.False(Shown(Screen)!.Active);
        Assert.Equal(new Vector3(1, 2, 0), Shown(Screen)!.Position);
        effect.SetActive(true);
        effect.SetPosition(Vector3.UnitX);
        Assert.Equal((true, Vector3.UnitX), (Shown(Screen)!.Active, Shown(Screen)!.LocalPosition));
        effects.CloseAll();
        Engine.Step();
        Assert.Null(Shown(Screen));
    }

    [Fact]
    public void A_flight_looks_ahead_and_ends_at_its_goal()
    {
        var flight = effects.Show(Comet, Vector3.Zero, Vector3.Zero, new Vector3(3, 0, 0), 1, null, -1, -1);
        Engine.StepFor(0.5);
        var comet = Engine.Scenes.Find("_UIEffectRoot")!.ChildAt(0);
        Assert.True(Vector3.Distance(Vector3.UnitX, comet.Up) < 0.001f);
        Assert.InRange(comet.Position.X, 1, 2.99f);
        Engine.StepFor(0.6);
        Assert.Null(effects.Get(flight));
        Assert.True(comet.IsDestroyed);
    }

    [Fact]
    public void An_effect_of_the_scene_is_sorted_by_depth()
    {
        effects.Show(Snow, null);
        Engine.StepFor(0.1);
        Assert.False(Engine.Scenes.Find("__WorldEffectRoot")!.ChildAt(0).Get<SpriteView>()!.OwnOrder);
    }

    [Fact]
    public void It_fits_the_screen_however_often_it_wakes()
    {
        Engine.Screen.Size = new Vector2(1080, 2340);
        effects.Show(Frost, Screen);
        Engine.StepFor(0.1);
        for (var i = 0; i < 3; i++)
        {
            Assert.Equal(new Vector3(1, 1.21875f, 1), Shown(Screen)!.LocalScale);
            Shown(Screen)!.Active = false;
            Shown(Screen)!.Active = true;
        }
    }

    [Theory]
    [InlineData(Burst)]
    [InlineData(Missing)]
    public void Who_waits_for_it_goes_on_when_it_is_there_or_never_will_be(int id)
    {
        var arrival = effects.Get(effects.Show(id, Window(0)))!.Await();
        Engine.StepFor(0.2);
        Assert.True(arrival.IsCompletedSuccessfully);
    }

    [Fact]
    public void Whoever_has_waited_for_one_may_show_the_next_while_all_are_closed()
    {
        Follow(effects.Get(effects.Show(Frost, Screen))!);
        effects.Show(Burst, Screen);
        effects.CloseAll();
        Engine.StepFor(0.2);
        Assert.NotNull(Shown(Screen));

        async void Follow(BaseEffect effect)
        {
            await effect.Await();
            effects.Show(Frost, Screen);
        }
    }
}
