namespace Varnlake.Content.Tests;

/// <summary>Pieces of the kit on a screen that nobody sees, to be touched and measured.</summary>
[Collection("builder")]
public abstract class KitTest : IDisposable
{
    protected KitTest()
    {
        Log.ToConsole = false;
        // Pictures are taken from the last build where they have not changed.
        Places.UseGame();
        Engine = new Engine();
        Screen = Canvas.ForScreen();
        Screen.Node.Add<HitTester>();
    }

    protected Engine Engine { get; }
    protected Canvas Screen { get; }

    protected RectNode Show(Func<RectNode> view)
    {
        var shown = Screen.Node.Put(view);
        Engine.StepFor(0.05);
        return shown;
    }

    public void Dispose()
    {
        Engine.Dispose();
        BuildCache.Folder = null;
        GC.SuppressFinalize(this);
    }
}
