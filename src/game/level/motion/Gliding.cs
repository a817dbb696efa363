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
    /// With so few goods left one would mostly watch racks pass that don't help. While nothing in sight makes a set, a row that shows all it
    /// has waits for the others, and these run until they show something, too.
    /// </summary>
    const int Few = 24;
    const float Wait = .25f, Run = 9, Rush = 16;

    /// <summary>With a good in the hand that misses its like; and while time is frozen.</summary>
    const float Carried = 3.5f, Frozen = .3f;

    /// <summary>Seconds until they have their speed.</summary>
    const float Start = .6f;

    readonly List<Row> rows = [.. Rows(racks, isOdd)];
    readonly Dictionary<BoxItem, List<Node>> wheels = [];
    float time;

    /// <summary>There are few goods left.</summary>
    bool isEnding;

    sealed record Row(List<BoxItem> Racks, int Way, float Round)
    {
        public float Pace { get; set; } = 1;
    }

    static IEnumerable<Row> Rows(List<BoxItem> racks, bool isOdd)
    {
        var rows = racks.GroupBy(rack => rack.mapPos.Y).Select(row => row.ToList()).ToList();
        for (var i = 0; i < rows.Count; i++)
        {
            var row = rows[i].OrderBy(rack => rack.Motion.Home.X).ToList();
            var (first, last) = (row[0].Motion.Home.X, row[^1].Motion.Home.X);
            var gap = row.Count > 1 ? (last - first) / (row.Count - 1) : row[0].Width;
            // Their places are rounded, which shows when they go by.
            for (var place = 0; place < row.Count; place++) row[place].Motion.Home.X = first + place * gap;
            yield return new Row(row, i % 2 == 0 == isOdd ? -1 : 1, row.Count * gap);
        }
    }

    /// <summary>They turn as the rack goes.</summary>
    public void AddWheels(BoxItem rack, List<Node> some) => wheels[rack] = some;

    /// <summary>Faster within a second, and back sooner: nobody has to aim at what runs away.</summary>
    void ChangePaces(float seconds)
    {
        const float Brake = 8;
        var left = 0;
        foreach (var rack in racks) left += rack.AllModelCount;
        isEnding = left is > 0 and <= Few;
        var isCalm = !isEnding || (hand.Held is { } held ? CountSeen(held.Kind, held.slot) > 0 : IsSomethingToDo());
        foreach (var row in rows)
        {
            var goal = isCalm ? Player.isFreezing ? Frozen : 1 : hand.IsHolding ? Carried : Haste(row);
            row.Pace = row.Pace < goal ? MathF.Min(goal, row.Pace + goal * seconds) : MathF.Max(goal, row.Pace - Brake * seconds);
        }
    }

    /// <summary>A set is in sight, or goods that others stand before.</summary>
    bool IsSomethingToDo()
    {
        foreach (var rack in racks)
        {
            if (rack.AllModelCount == 0 || !hand.IsSeen(rack)) continue;
            if (rack.AllModelCount > rack.frontList.Count) return true;
            foreach (var good in rack.frontList)
                if (CountSeen(good.Kind) >= good.CreateCount) return true;
        }
        return false;
    }

    float Haste(Row row)
    {
        var (seen, all) = (0, 0);
        foreach (var rack in row.Racks)
        {
            all += rack.AllModelCount;
            if (hand.IsSeen(rack)) seen += rack.AllModelCount;
        }
        return seen == all ? Wait : seen > 0 ? Run : Rush;
    }

    /// <summary>Out of sight a rack with goods changes places with an empty one that would come in before it.</summary>
    void BringUp(Row row)
    {
        BoxItem? next = null, full = null;
        foreach (var rack in row.Racks)
            if (rack.AllModelCount == 0 && hand.IsOut(rack) && (next == null || Until(rack) < Until(next))) next = rack;
        if (next == null) return;
        foreach (var rack in row.Racks)
            if (rack.AllModelCount > 0 && Until(rack) > Until(next) && hand.IsOut(rack) && (full == null || Until(rack) < Until(full))) full = rack;
        if (full != null) (next.Motion.Home.X, full.Motion.Home.X) = (full.Motion.Home.X, next.Motion.Home.X);

        // The way that it still has to go to the middle of the screen.
        float Until(BoxItem rack) => row.Way * rack.Motion.Home.X is var x && x > 0 ? row.Round - x : -x;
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
        ChangePaces(seconds);
        foreach (var row in rows)
        {
            if (isEnding) BringUp(row);
            var step = row.Way * speed * row.Pace * MathF.Min(1, time / Start) * seconds;
            foreach (var rack in row.Racks)
            {
                var x = rack.Motion.Home.X + step;
                if (MathF.Abs(x) > row.Round / 2) x -= row.Way * row.Round;
                rack.Motion.Home.X = x;
                foreach (var wheel in wheels.GetValueOrDefault(rack) ?? []) wheel.LocalAngles = new Vector3(0, 0, -x / Radius * 180 / MathF.PI);
                if (time > LeaningBack) continue;
                foreach (var good in rack.frontList) good.Motion.Lean.Push(row.Way * 900 * seconds);
            }
        }
    }
}
