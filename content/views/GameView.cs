namespace Varnlake.Content;

/// <summary>
/// A view of the game: one nested expression that has the shape of the screen. Its file and its class are called like the window
/// that it belongs to, and the builder finds it by that. Whatever gets a name in it can be asked for by code.
/// </summary>
abstract class GameView
{
    const string Group = "MainMenu", Windows = "Varnlake.UI." + Group;

    /// <summary>Every view, in the order of their addresses.</summary>
    public static IReadOnlyList<GameView> All { get; } =
    [
        .. typeof(GameView).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(GameView)) && !type.IsAbstract)
            .Select(type => (GameView)Activator.CreateInstance(type)!)
            .OrderBy(view => view.Address, StringComparer.Ordinal),
    ];

    /// <summary>Where the game looks for it.</summary>
    public virtual string Address => $"UI/{Group}/{GetType().Name}";

    /// <summary>None for views without a window of their own.</summary>
    public Type? Window => typeof(BaseUI).Assembly.GetType($"{Windows}.{GetType().Name}");

    protected abstract RectNode Make();

    /// <summary>The view as the game loads it. Fails when it lacks something that its window wants.</summary>
    public Template ToTemplate() => Template.Make(GetType().Name, () =>
    {
        var root = Make();
        var outlet = ViewNames.Enter(root);
        if (Window is { } window) ViewParts.Of(window).Check(name => outlet.OutletInfos.Find(part => part.Name == name)?.Object);
        return root;
    });
}
