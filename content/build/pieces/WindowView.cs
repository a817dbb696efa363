namespace Varnlake.Content;

/// <summary>What a window looks like. Every class that derives from this becomes the bundle that its window loads.</summary>
abstract class WindowView
{
    /// <summary>The class of the window.</summary>
    public abstract Type Window { get; }

    /// <summary>The whole window, as one expression. A node that the window works with has the name of that part.</summary>
    protected abstract RectNode Make();

    /// <summary>Parts that the window looks up by names it puts together, beside those it declares.</summary>
    protected virtual IEnumerable<string> MoreParts => [];

    /// <summary>Windows are asked for by the last word of their namespace and their own name.</summary>
    public Piece<Template> ToPiece()
    {
        var group = Window.Namespace!.Split('.')[^1];
        return Piece.Template($"UI/{group}/{Window.Name}", () => Outlets.Name(Make(), Window, MoreParts));
    }

    /// <summary>All views of this program.</summary>
    public static IEnumerable<WindowView> All => typeof(WindowView).Assembly.GetTypes()
        .Where(t => t.IsSubclassOf(typeof(WindowView)) && !t.IsAbstract)
        .OrderBy(t => t.Name, StringComparer.Ordinal)
        .Select(t => (WindowView)Activator.CreateInstance(t)!);
}

abstract class WindowView<T> : WindowView where T : UIObject
{
    public override Type Window => typeof(T);
}
