/*
 * Pairs a small window with the view that supplies its nodes, for the packages that TinyContent
 * makes: the node names "icon" and "greeting" are those of the window's two parts.
 */
namespace Varnlake.Content.Tests.Shop;

/// <summary>A window as the game would have it.</summary>
sealed class Hello : UIObject
{
    [Part] public Image icon = null!;
    [Part("greeting")] public Label text = null!;

    public void Bind(Node view) => initView(view);
}

sealed class HelloView(Atlas icons) : WindowView<Hello>
{
    protected override RectNode Make() => new()
    {
        With =
        {
            new RectNode("icon") { Size = new Vector2(20), With = { new Image { Sprite = icons["dot"] } } },
            new RectNode("greeting") { With = { new Label("Hello") } },
        },
    };
}
