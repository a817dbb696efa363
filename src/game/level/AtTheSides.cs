namespace Varnlake;

/// <summary>
/// In a wide window the room goes on beside the game, but what drifts through it doesn't: it fades before it would be cut off.
/// </summary>
public sealed class AtTheSides : Component, IEachFrame
{
    /// <summary>In game pixels.</summary>
    const float Fades = 100;

    public required Camera camera;

    public Pace Pace => Pace.Calm;

    public void EachFrame()
    {
        var (width, isWide) = (Engine.Screen.Width, Engine.Screen.Area.Min.X > 0);
        foreach (var thing in Node.Children)
        {
            var middle = Seen(thing, 0);
            if (thing.Get<ParticleEffect>() is { } air) air.Reach = isWide ? width / 2 / (Seen(thing, 1) - middle) : float.MaxValue;
            else if (thing.Get<ModelView>() is { Mesh: { } mesh })
            {
                var free = Math.Min(middle, width - middle) - (Seen(thing, mesh.Max.X) - middle);
                var alpha = isWide ? Math.Clamp(free / Fades, 0, 1) : 1;
                var group = thing.Need<CanvasGroup>();
                if (group.Alpha != alpha) group.Alpha = alpha;
            }
        }
    }

    /// <summary>From the left of the screen to a point so far to the right of a thing, in its own measure.</summary>
    float Seen(Node thing, float away) => camera.ToScreen(thing.ToWorld(new Vector3(away, 0, 0))).X;
}
