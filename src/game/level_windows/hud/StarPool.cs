namespace Varnlake.UI.MainMenu;

/// <summary>Stars that fly over a window; those that have landed fly again.</summary>
/// <param name="parent">Holds them.</param>
/// <param name="icon">One of "RewardIcon/".</param>
/// <param name="idle">So many rest before the first of them is taken, for trails need time to fade.</param>
sealed class StarPool(RectNode parent, string icon, int idle = 1)
{
    readonly Queue<RectNode> landed = [];

    public void Take(Action<RectNode> fly)
    {
        if (landed.Count >= idle) fly(landed.Dequeue());
        else ResLoadHelper.LoadPrefab("RewardIcon/" + icon, loaded =>
        {
            if (!parent.Exists() || loaded?.Instantiate() is not RectNode star) return;
            star.SetParent(parent);
            fly(star);
        });
    }

    public void Land(RectNode star)
    {
        star.LocalScale = Vector3.Zero;
        landed.Enqueue(star);
    }
}
