/*
 * Registers the triggers of this assembly and records what two items are told to show. The name in
 * AppSetting.VireRaziName decides which triggers count, so it is set before registration. One step
 * gives both items their first value; then one is destroyed and the module is notified by type
 * number.
 */
using Varnlake.Tests.Core;

namespace Varnlake.Tests.UI;

[RedDotTrigger("Varnlake", 3)]
public sealed class EarlierTrigger : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => throw new InvalidOperationException("The later one counts.");
}

[RedDotTrigger("Varnlake", 3)]
public sealed class LaterTrigger : RedDotTriggerBase
{
    public static bool HasNews;

    public override bool ShowRedDot(RedDotArgsBase? args) => HasNews;
}

/// <summary>
/// Answers true for type 4, which Item also lists, so a first value of false shows that this
/// trigger was left out.
/// </summary>
[RedDotTrigger("AnotherGame", 4)]
public sealed class ForeignTrigger : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => true;
}

public sealed class RedDotTests : GameTest
{
    sealed class Item : RedDotItemBase
    {
        public readonly List<bool> Shown = [];

        protected override void SaveRedDotTyoes() => redDotTypes = [2, 3, 4];
        protected override void RefreshRedDot(bool show) => Shown.Add(show);
    }

    [Fact]
    public void Items_follow_the_later_trigger_until_they_are_gone()
    {
        AppSetting.VireRaziName = "Varnlake";
        LaterTrigger.HasNews = false;
        var module = Started<RedDotModule>();
        module.RegisterTriggers(typeof(RedDotTests).Assembly);
        Assert.True(Lines.Have("检测到有红点类型【3】有重复的触发器"));
        var (item, gone) = (new Node("button").Add<Item>(), new Node("old").Add<Item>());
        Engine.Step();

        gone.Node.DestroyNow();
        LaterTrigger.HasNews = true;
        // HasNews is already true and type 2 has no trigger, so the two calls together may add
        // just one true.
        module.NotifyAll(2);
        module.NotifyAll(3);
        Assert.Equal([false, true], item.Shown);
        Assert.Equal([false], gone.Shown);
    }
}
