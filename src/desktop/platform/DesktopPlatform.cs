using System.Text.Json;

namespace Varnlake.Desktop;

/// <summary>
/// Stands in for the services that a phone has for its games: it answers every method the game calls there. What needs time
/// answers in a later frame, to a receiver on the game's side.
/// </summary>
public sealed partial class DesktopPlatform : IPlatformClass
{
    /// <summary>Their methods all have names of their own, so one table holds them.</summary>
    static readonly string[] Classes =
    [
        "com.mirelth.game.GameActHelper", "com.mirelth.common.BaseActivityHelper", "com.mirelth.common.UserAppHelper",
        "com.mirelth.ad.AdsManagerTemplate", "com.mirelth.ad.AdsManager", "com.mirelth.game.feed.Engine2dAdsViewHelper",
        "com.mirelth.game.feed.FeedAdsGameHelper", "com.mirelth.game.helper.ShareHelper",
    ];

    readonly Engine engine;
    readonly Launches launches;
    readonly Dictionary<string, Func<object?[], object?>> methods = [];

    DesktopPlatform(Engine engine)
    {
        this.engine = engine;
        launches = new Launches(engine.Clock, engine.Settings, PackageVersion.Own);
        AddTools();
        AddReports();
        AddAdverts();
        AddApp();
        AddUsers();
    }

    public static DesktopPlatform Register(Engine engine)
    {
        var platform = new DesktopPlatform(engine);
        foreach (var name in Classes) engine.Platform.Register(name, platform);
        return platform;
    }

    /// <summary>From now on the game hears of the window what a phone would tell it.</summary>
    public void WatchWindow()
    {
        var node = new Node(nameof(WindowWatch));
        engine.Scenes.Keep(node);
        node.Add(new WindowWatch { Tell = what => Send(what, "") });
    }

    public object? Call(string method, object?[] arguments) => methods.TryGetValue(method, out var answer)
        ? answer(arguments) : throw new MissingMethodException(nameof(DesktopPlatform), method);

    /// <summary>Other answers than a desktop has, to try out what a phone would bring about.</summary>
    public void Answer(string method, object? answer) => methods[method] = _ => answer;
    public void Answer(string method, Func<object?[], object?> answer) => methods[method] = answer;

    /// <summary>Methods that always answer the same; nothing for those without an answer.</summary>
    void Add(object? answer, params ReadOnlySpan<string> names)
    {
        foreach (var name in names) methods.Add(name, _ => answer);
    }

    void Do(string name, Action<object?[]> action) => methods.Add(name, arguments =>
    {
        action(arguments);
        return null;
    });

    void Reply(string receiver, object content) => Send(receiver, JsonSerializer.Serialize(content));
    void Send(string receiver, string text) => engine.NamedCalls.Send(nameof(KVNSDKManager), receiver, text);
}
