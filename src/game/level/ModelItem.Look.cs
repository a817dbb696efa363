namespace Varnlake;

// How it looks. Only goods on a node have a look.
public sealed partial class ModelItem
{
    GoodMotion? motion;

    /// <summary>How it moves.</summary>
    public GoodMotion Motion => motion ??= Get<GoodMotion>()!;

    /// <summary>It stands in the back row.</summary>
    public bool isGrey { get; private set; }

    // ---- places in the world

    public float ItemHeight => Motion.Body.Bounds.Size.Y;

    /// <summary>Where it bursts.</summary>
    public Vector3 EffectPos => Motion.Body.Bounds.Center;

    // ---- colors

    /// <param name="grey">Goods in the back row are.</param>
    /// <param name="seconds">Until it has the color.</param>
    public void SetGrey(bool grey, double seconds = 0)
    {
        isGrey = grey;
        var color = grey ? Const.Color_Grey : Const.Color_White;
        Tint(Get<ModelView>()!.Material!, color, seconds);
        if (isBlind) Get<ModelView>()!.Material!.SetColor("_PureColor", grey ? Const.Color_BlindGrey : Const.Color_BlindWhite);
        if (Mark?.Get<ModelView>() is { } mark) Tint(mark.Material!, color, seconds);
        // An egg has its shell around it.
        for (var i = Node.ChildCount - ShellsLeft; i < Node.ChildCount; i++)
            Tint(Node.ChildAt(i).Get<ModelView>()!.Material!, color, seconds);
    }

    void Tint(Material look, Color color, double seconds)
    {
        Engine.Tweens.StopAll(look);
        if (seconds > 0) look.ColorTo("_Color", color, seconds);
        else look.SetColor("_Color", color);
    }

    /// <param name="on">Whether it has one.</param>
    /// <param name="profile">One of the field's.</param>
    public void SetOutLine(bool on, Highlight? profile = null)
    {
        if (on) Highlight.On(Node, profile ?? BoxContent.Instance!.highEffect_green!);
        else Get<Highlight>()?.Remove();
    }

    public void SetWhiteOutline() => SetOutLine(true, BoxContent.Instance!.highEffect_white);
}
