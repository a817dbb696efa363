namespace Varnlake.UI.MainMenu;

/// <summary>
/// The ground of a page: the market as the player has just seen it in the menu, but nobody moves. Where there is no menu the picture of
/// the start stays.
/// </summary>
public sealed class MarketGround : Component
{
    protected override void OnEnabled() => Copy();

    /// <summary>Also when the player has chosen another look on that page.</summary>
    internal void Copy()
    {
        if (GameFrameEntry.GetModule<UIModule>().GetUI<MainUI>()?.Market is not { } market) return;
        Node.Need<CanvasGroup>().TakesHits = false;
        Utils.ClearChild(Node);
        // One land beside the game, or the other would shine through while the page comes.
        Node.Get<Panorama>()?.Enabled = market.Get<Panorama>() is { Enabled: true };
        foreach (var part in market.Children.ToArray())
            if (part.Active && part.Get<Shade>() == null) Still(part, part.Copy(Node));
    }

    static void Still(Node part, Node copy)
    {
        foreach (var (friend, picture) in part.GetAllBelow<Friend>().Zip(copy.GetAllBelow<Friend>())) friend.Pose(picture.Rect);
        // One that is on its way has arrived there.
        if (copy.Get<Finery>() is { } thing) (thing.Rect.Anchored, thing.Rect.LocalScale) = (thing.home, Vector3.One);
        foreach (var mover in copy.GetAllBelow<Component>().Where(c => c is Friend or Drift or Waft).ToArray()) mover.Remove();
    }
}
