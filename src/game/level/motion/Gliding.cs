namespace Varnlake;

/// <summary>
/// Rows of racks that glide past without end, each against the one above. They pull away gently, and their wheels turn. A rack that
/// has left the screen comes in again on the other side.
/// </summary>
/// <param name="racks">Of the level.</param>
/// <param name="speed">Units a second.</param>
/// <param name="isOdd">Every time a level begins all rows change their direction.</param>
/// <param name="hand">The player's.</param>
public sealed class Gliding(List<BoxItem> racks, float speed, bool isOdd, BoxControl hand) : Component, IEachFrame
{
    /// <summary>
    /// With so few goods left one would mostly watch racks pass that don't help. So they hurry a little while something in sight can be
    /// cleared or looked behind; they run while only a part of a set is there, and rush while nothing is.
    /// </summary>
    const int Few = 18;
    const float Hurry = 1.6f, Run = 3.5f, Rush = 6;

    /// <summary>Seconds until they have their speed. All gain it alike, so that they keep their distances.</summary>
    const float Start = .6f;

    readonly List<(BoxItem Rack, float Way, float Round)> gliding = [.. Rows(racks, isOdd)];
    readonly Dictionary<BoxItem, List<Node>> wheels = [];
    float time, pace = 1;

    static IEnumerable<(BoxItem, float, float)> Rows(List<BoxItem> racks, bool isOdd)
    {
        var rows = racks.GroupBy(rack => rack.mapPos.Y).ToList();
        for (var i = 0; i < rows.Count; i++)
        {
            var places = rows[i].Select(rack => rack.Motion.Home.X).Order().ToList();
            var gap = places.Count > 1 ? (places[^1] - places[0]) / (places.Count - 1) : rows[i].First().Width;
            foreach (var rack in rows[i]) yield return (rack, i % 2 == 0 == isOdd ? -1 : 1, places.Count * gap);
        }
    }

    /// <summary>They turn as the rack goes.</summary>
    public void AddWheels(BoxItem rack, List<Node> some) => wheels[rack] = some;

    /// <summary>Faster within a second, and back sooner: nobody has to aim at what runs away.</summary>
    void ChangePace(float seconds)
    {
        const float Brake = 8;
        var left = 0;
        foreach (var rack in racks) left += rack.AllModelCount;
        var goal = left is 0 or > Few ? 1 : hand.Held is { } held ? (CountSeen(held.Kind, held.slot) > 0 ? 1 : Run) : Haste();
        pace = pace < goal ? MathF.Min(goal, pace + goal * seconds) : MathF.Max(goal, pace - Brake * seconds);
    }

    float Haste()
    {
        var haste = Rush;
        foreach (var rack in racks)
        {
            if (rack.AllModelCount == 0 || !hand.IsSeen(rack)) continue;
            if (rack.AllModelCount > rack.frontList.Count) return Hurry;
            foreach (var good in rack.frontList)
            {
                if (CountSeen(good.Kind) >= good.CreateCount) return Hurry;
                if (CountSeen(good.Kind, rack) > 0) haste = Run;
            }
        }
        return haste;
    }

    /// <summary>In front rows on the screen, but for one rack.</summary>
    int CountSeen(string kind, BoxItem? but = null)
    {
        var seen = 0;
        foreach (var rack in racks)
        {
            if (rack == but || rack.frontList.Count == 0 || !hand.IsSeen(rack)) continue;
            foreach (var good in rack.frontList)
                if (good.Kind == kind) seen++;
        }
        return seen;
    }

    public void EachFrame()
    {
        const float Radius = .08f, LeaningBack = .25f;
        if (Engine.View.IsShaded(Node)) return;
        var seconds = Engine.Clock.Delta;
        time += seconds;
        ChangePace(seconds);
        foreach (var (rack, way, round) in gliding)
        {
            var x = rack.Motion.Home.X + way * speed * pace * MathF.Min(1, time / Start) * seconds;
            if (MathF.Abs(x) > round / 2) x -= way * round;
            rack.Motion.Home.X = x;
            foreach (var wheel in wheels.GetValueOrDefault(rack) ?? []) wheel.LocalAngles = new Vector3(0, 0, -x / Radius * 180 / MathF.PI);
            if (time > LeaningBack) continue;
            foreach (var good in rack.frontList) good.Motion.Lean.Push(way * 900 * seconds);
        }
    }
}
