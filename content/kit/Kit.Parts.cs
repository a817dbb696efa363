namespace Varnlake.Content;

// How window code finds the parts of a view.
static partial class Kit
{
    /// <summary>Window code finds it by this name.</summary>
    public static RectNode Called(this RectNode piece, string name)
    {
        piece.Name = name;
        return piece;
    }

    /// <summary>A text or a picture that window code sets: found by the name, shown as the sample until then.</summary>
    public static Shown Live(string name, string sample = "") => new("", name, sample);

    /// <summary>The root of a window's view.</summary>
    public static RectNode View(params Node[] inside) => Group(0, 0, inside).Stretch();

    /// <summary>Things that belong together, without a look of their own.</summary>
    public static RectNode Group(float width, float height, params Node[] inside) =>
        new("group") { Size = new Vector2(width, height), With = { inside } };

    /// <summary>
    /// A row or card that window code copies for each thing of a list. Its parts are those of the class that works with it, and
    /// keep their names to themselves.
    /// </summary>
    public static RectNode Item<TItem>(float width, float height, params Node[] inside) where TItem : UIObject =>
        Outlets.Name(Group(width, height, inside), typeof(TItem));
}
