namespace Varnlake.Content;

/// <summary>Bars and buttons around a level, as the game shows them.</summary>
static class LevelBars
{
    public static RectNode Make() => (RectNode)((Template)Catalogue.Bundles.First(p => p.Path.EndsWith("/GameUI")).Assets[0]).Instantiate();
}
