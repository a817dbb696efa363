namespace Varnlake.Content;

/// <summary>What a window looks like. Every class that derives from this is built into the bundle that its window loads.</summary>
abstract class WindowView
{
    /// <summary>The class of the window.</summary>
    public abstract Type Window { get; }

    /// <summary>The whole window, as one expression. A node that the window works with has the name of that part.</summary>
    protected abstract RectNode Make();

    /// <summary>Parts that the window looks up by names it puts together, beside those it declares.</summary>
    protected virtual IEnumerable<string> MoreParts => [];

    public string Path => $"UI/{Window.Namespace!.Split('.')[^1]}/{Window.Name}";

    public Template ToTemplate() => Template.Make(Window.Name, () => Outlets.Name(Make(), Window, MoreParts));
}

abstract class WindowView<T> : WindowView where T : UIObject
{
    public override Type Window => typeof(T);
}
