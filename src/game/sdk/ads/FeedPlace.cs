namespace GameFrame;

/// <summary>
/// A place in a window over which the platform draws an advert: a picture with a caption, and a footer. Until the advert is
/// there the place shows parts of its own.
/// </summary>
/// <param name="root">The place, with its parts below it.</param>
/// <param name="isNew">Its parts are outlets, and one of them comes with the whole advert.</param>
sealed class FeedPlace(RectNode root, bool isNew)
{
    const int None = 0, Picture = 1, PictureAndFooter = 2, Whole = 3;

    readonly OutletObjects? outlets = isNew ? new OutletObjects(root) : null;

    public RectNode Root => root;
    public RectNode PictureRect => (RectNode)Part(nameof(PictureRect))!;
    public RectNode FooterRect => (RectNode)Part(nameof(FooterRect))!;

    Node? Part(string name) => outlets != null ? outlets.GetGameObject(name) : root.Find(name);
    Node Mask => isNew ? Part("PictureMask")! : PictureRect.Find("PictureMask") ?? MakeMask();

    /// <summary>Nothing turns any more.</summary>
    public void EndWaiting() => Turn(Part("SnowflakeImg"), on: false);

    /// <param name="status">How much the platform has for it; other numbers change nothing.</param>
    public void Show(int status)
    {
        if (status is < None or > Whole) return;
        TurnPart(PictureRect, status is None or Whole);
        Turn(Mask, status is Picture or PictureAndFooter);
        TurnPart(FooterRect, status is PictureAndFooter or Whole);
        if (isNew) Turn(Part("afterAd"), status == Whole);
        else if (PictureRect.GetBelow<Label>(inactiveToo: true) is { } caption)
            caption.Color = caption.Color.WithAlpha(status == Whole ? 1 : 0);
    }

    /// <summary>In the older form only the images go, so that what lies below them stays.</summary>
    void TurnPart(RectNode part, bool on)
    {
        if (isNew) Turn(part, on);
        else if (part.Get<Image>() is { } image) image.Enabled = on;
    }

    static void Turn(Node? part, bool on)
    {
        if (part != null) part.Active = on;
    }

    RectNode MakeMask()
    {
        var mask = new RectNode("PictureMask") { With = { new Image() } };
        mask.SetParent(PictureRect);
        return mask.Stretch();
    }
}
