namespace Varnlake;

/// <summary>
/// Rows of racks that glide past without end, each against the one above. They pull away gently, and their wheels turn. A rack that
/// has left the screen waits there and comes in again on the other side. With few goods left only those come that are needed, and a
/// row that shows them all stops. There it stays while anything in sight helps on: the player plans with what stands still.
/// </summary>
/// <param name="racks">Of the level.</param>
/// <param name="trains">Rows of them that glide. All others stand still.</param>
/// <param name="speed">Units a second.</param>
/// <param name="isOdd">Every time a level begins all rows change their direction.</param>
/// <param name="hand">The player's.</param>
public sealed class Gliding(
    List<BoxItem> racks, List<List<BoxItem>> trains, float speed, bool isOdd, BoxControl hand) : Component, IEachFrame
{
    /// <summary>Goods with which the end begins.</summary>
    const int Few = 24;

    /// <summary>Free cells that stay within reach: a row to look behind, and one for what comes forward there.</summary>
    const int Enough = 6;

    /// <summary>
    /// How many times faster a row moves on its way to where it stops: while the player looks, while nothing in sight helps him, and
    /// with no good in sight. Nobody has to aim at what runs away: as soon as his hand moves they slow down.
    /// </summary>
    const float Stroll = 2.5f, Run = 5, Rush = 16;

    /// <summary>Seconds until a hand that lies still has found nothing.</summary>
    const float Patience = 4;

    /// <summary>With a good in the hand that misses its like, or while it moves elsewhere; and while time is frozen.</summary>
    const float Carried = 3.5f, Frozen = 0;

    /// <summary>While many goods are left they wait a little for whoever carries one.</summary>
    const float Held = .6f;

    /// <summary>Seconds until they have their speed, and until a hand that lies still aims at nothing.</summary>
    const float Start = .6f, Aiming = .5f;

    /// <summary>Units a second, in a second.</summary>
    const float Brake = 6;

    /// <summary>Units a second, for a rack that was called in late and closes the gap before it.</summary>
    const float CatchingUp = 3;

    /// <summary>Seconds after a drag in which no row leaves its place, and from the jerk that tells it until it does.</summary>
    const float Calm = 2, Notice = 1;

    readonly List<Row> rows = [.. Rows(trains, isOdd)];
    readonly List<BoxItem> needed = [];
    readonly Dictionary<BoxItem, List<Node>> wheels = [];
    float time, movedAt, heldAt, rangAt;
    bool isEnding, isSomethingToDo, isWaitedFor;

    /// <summary>The middle of the screen, and how far from it a rack is wholly seen, and no longer seen at all.</summary>
    float middle, inside, outside;

    sealed class Row(List<BoxItem> line, int way, float gap)
    {
        /// <summary>Racks on their way over the screen, and those beside it that wait for their turn.</summary>
        public readonly List<BoxItem> Line = line, Waiting = [];

        /// <summary>From one rack to the next.</summary>
        public readonly float Gap = gap;
        public readonly float Height = line[0].Motion.Home.Y;

        /// <summary>1 to the right, -1 to the left.</summary>
        public int Way = way;
        public float Speed;

        /// <summary>It has come to its place.</summary>
        public bool Rests;

        /// <summary>When it leaves that, as it has told; 0 while it stays.</summary>
        public float LeavesAt;
    }

    static IEnumerable<Row> Rows(List<List<BoxItem>> trains, bool isOdd)
    {
        for (var i = 0; i < trains.Count; i++)
        {
            var row = trains[i].OrderBy(rack => rack.Motion.Home.X).ToList();
            var (first, last) = (row[0].Motion.Home.X, row[^1].Motion.Home.X);
            var gap = row.Count > 1 ? (last - first) / (row.Count - 1) : row[0].Width;
            // Their places are rounded, which shows when they go by.
            for (var place = 0; place < row.Count; place++) row[place].Motion.Home.X = first + place * gap;
            yield return new Row(row, i % 2 == 0 == isOdd ? -1 : 1, gap);
        }
    }

    /// <summary>They turn as the rack goes.</summary>
    public void AddWheels(BoxItem rack, List<Node> some) => wheels[rack] = some;

    public void EachFrame()
    {
        if (Engine.View.IsShaded(Node)) return;
        var seconds = Engine.Clock.Delta;
        time += seconds;
        Look();
        foreach (var row in rows)
        {
            SendOut(row);
            if (isEnding) Lend(row);
            if (row.Rests) StandAside(row, seconds);
            else CloseRanks(row, seconds);
            CallIn(row);
            ChangeSpeed(row, seconds);
            Move(row, seconds);
        }
    }

    // ---- what the player has before him

    void Look()
    {
        var (from, to) = hand.Inside(racks[0]);
        (middle, inside) = ((from + to) / 2, (to - from) / 2);
        outside = inside + racks[0].Width;
        if (Engine.Input.Movement != Vector2.Zero || Engine.Input.IsHeld) movedAt = time;
        if (hand.IsHolding) heldAt = time;
        var left = 0;
        foreach (var rack in racks) left += rack.AllModelCount;
        isEnding |= left is > 0 and <= Few;
        // Rows at their usual speed have no other before the end.
        var helps = !isEnding && speed >= Player.SlotSpeed || IsSomethingToDo();
        (isSomethingToDo, isWaitedFor) = (!isEnding || helps, isEnding || !helps);
        ChooseNeeded(left);
        if (isEnding) FillGaps();
    }

    /// <summary>Racks with goods, and empty ones while there is little room elsewhere: first those that are in sight.</summary>
    void ChooseNeeded(int left)
    {
        needed.Clear();
        var room = 0;
        foreach (var rack in racks)
        {
            if (isEnding && rack.AllModelCount == 0) continue;
            needed.Add(rack);
            room += rack.Room;
        }
        if (!isEnding || left == 0) return;
        for (var pass = 0; pass < 2; pass++)
            foreach (var rack in racks)
            {
                if (room >= Enough) return;
                if (rack.AllModelCount > 0 || rack.Room == 0 || pass == 0 != MathF.Abs(rack.Motion.Home.X - middle) <= inside) continue;
                needed.Add(rack);
                room += rack.Room;
            }
    }

    /// <summary>A row that stops with a gap looks as if it had lost a rack: whatever is behind the others comes along.</summary>
    void FillGaps()
    {
        foreach (var row in rows)
            if (IsCrowded(row)) return;
        foreach (var row in rows) FillUp(row);
    }

    void FillUp(Row row)
    {
        if (row.Rests || NextOf(row) != null || !row.Line.Exists(static rack => rack.AllModelCount > 0)) return;
        var (last, first) = Ends(row);
        if (first < last) return;
        for (; first - last < (PlacesOf(row) - 1.5f) * row.Gap; last -= row.Gap)
        {
            BoxItem? next = null;
            foreach (var rack in row.Line)
                if (Along(row, rack) < last - row.Gap / 2 && (next == null || Along(row, rack) > Along(row, next))) next = rack;
            if ((next ?? row.Waiting.FirstOrDefault()) is not { } filler) return;
            needed.Add(filler);
            if (next == null) return;
        }
    }

    /// <summary>How far the last and the first one have come that are needed.</summary>
    (float Last, float First) Ends(Row row)
    {
        var (last, first) = (float.MaxValue, float.MinValue);
        foreach (var rack in row.Line)
        {
            if (!needed.Contains(rack)) continue;
            var at = Along(row, rack);
            (last, first) = (MathF.Min(last, at), MathF.Max(first, at));
        }
        return (last, first);
    }

    /// <summary>A set is in sight, or goods that others stand before, and the room that it takes.</summary>
    bool IsSomethingToDo()
    {
        var room = 0;
        foreach (var rack in racks)
            if (rack.Room > 0 && hand.IsSeen(rack)) room += rack.Room;
        if (room == 0) return false;
        foreach (var rack in racks)
        {
            if (rack.AllModelCount == 0 || rack.isChain || !hand.IsSeen(rack)) continue;
            if (rack.AllModelCount > rack.frontList.Count && room - rack.Room >= rack.frontCount) return true;
            foreach (var good in rack.frontList)
                if (CountSeen(good.Kind) >= good.CreateCount) return true;
        }
        return false;
    }

    /// <summary>In front rows on the screen, but for one rack.</summary>
    int CountSeen(string kind, BoxItem? but = null)
    {
        var seen = 0;
        foreach (var rack in racks)
        {
            if (rack == but || rack.frontList.Count == 0 || rack.isChain || !hand.IsSeen(rack)) continue;
            foreach (var good in rack.frontList)
                if (good.Kind == kind) seen++;
        }
        return seen;
    }

    // ---- out of sight

    /// <summary>How far a rack has come on its way, from the middle of the screen.</summary>
    float Along(Row row, BoxItem rack) => row.Way * (rack.Motion.Home.X - middle);

    void SendOut(Row row)
    {
        for (var i = row.Line.Count - 1; i >= 0; i--)
        {
            var (rack, at) = (row.Line[i], Along(row, row.Line[i]));
            if (at < outside && (at > -outside || needed.Contains(rack))) continue;
            row.Line.RemoveAt(i);
            row.Waiting.Add(rack);
        }
    }

    /// <summary>Where more are needed than the screen shows, one changes to a row on its way that has a place left.</summary>
    void Lend(Row row)
    {
        if (!IsCrowded(row) || NextOf(row) is not { } rack) return;
        foreach (var other in rows)
        {
            if (other.Rests || !HasPlace(other)) continue;
            row.Waiting.Remove(rack);
            other.Waiting.Add(rack);
            rack.Motion.Home.Y = other.Height;
            return;
        }
    }

    /// <summary>How many the screen shows whole.</summary>
    int PlacesOf(Row row) => (int)(2 * inside / row.Gap + 1.01f);

    bool HasPlace(Row row) => CountNeeded(row) < PlacesOf(row);
    bool IsCrowded(Row row) => CountNeeded(row) > PlacesOf(row);

    /// <summary>Another row will lend it a rack. It doesn't stop before: whatever stands still should stay.</summary>
    bool IsLentOne(Row row)
    {
        if (!HasPlace(row)) return false;
        foreach (var other in rows)
            if (IsCrowded(other)) return true;
        return false;
    }

    int CountNeeded(Row row)
    {
        var count = 0;
        foreach (var rack in row.Line)
            if (needed.Contains(rack)) count++;
        foreach (var rack in row.Waiting)
            if (needed.Contains(rack)) count++;
        return count;
    }

    BoxItem? NextOf(Row row)
    {
        foreach (var rack in row.Waiting)
            if (needed.Contains(rack)) return rack;
        return null;
    }

    /// <summary>Behind the last one, as late as possible: until then another one may be needed more.</summary>
    void CallIn(Row row)
    {
        const float Early = .3f;
        if (NextOf(row) is not { } next || IsAwaited(next)) return;
        var last = float.MaxValue;
        foreach (var rack in row.Line) last = MathF.Min(last, Along(row, rack));
        if (last < row.Gap - outside - Early) return;
        row.Waiting.Remove(next);
        row.Line.Add(next);
        // It moves in this very frame.
        next.Motion.Home.X = middle + row.Way * MathF.Min(last - row.Gap, -outside - row.Speed * Engine.Clock.Delta);
    }

    /// <summary>A good still flies there. It would be seen to change its side with the rack.</summary>
    bool IsAwaited(BoxItem rack)
    {
        foreach (var good in rack.frontList)
            if (good.Motion.Hand == null && good.Motion.Arrival > Engine.Clock.Time) return true;
        return false;
    }

    // ---- on the way

    /// <summary>A rack that stays behind would be cut off by the edge of the screen where the row stops.</summary>
    void CloseRanks(Row row, float seconds)
    {
        foreach (var rack in row.Line)
        {
            var (at, next) = (Along(row, rack), float.MaxValue);
            foreach (var other in row.Line)
                if (Along(row, other) > at) next = MathF.Min(next, Along(row, other));
            if (next < float.MaxValue && next - at > row.Gap)
                rack.Motion.Home.X += row.Way * MathF.Min(next - at - row.Gap, CatchingUp * seconds);
        }
    }

    /// <summary>Nothing of those beside the screen is left on it, not even the shadow.</summary>
    void StandAside(Row row, float seconds)
    {
        const float Shadow = .12f;
        foreach (var rack in row.Line)
        {
            var away = rack.Motion.Home.X - middle;
            if (MathF.Abs(away) < (inside + outside) / 2) continue;
            rack.Motion.Home.X += MathF.Sign(away) * Math.Clamp(outside + Shadow - MathF.Abs(away), 0, CatchingUp * seconds);
        }
    }

    void ChangeSpeed(Row row, float seconds)
    {
        if (row.Rests && Stays(row)) return;
        // Nobody waits for slow ones.
        var most = (isWaitedFor ? Player.SlotSpeed : speed) * PaceOf(row);
        if (isEnding)
        {
            var rest = UntilRest(row);
            row.Rests = rest == 0 && row.Speed == 0;
            // What has just begun to leave comes back.
            if (rest < 0 && row.Speed == 0) (row.Way, rest) = (-row.Way, -rest);
            most = MathF.Min(most, MathF.Sqrt(2 * Brake * MathF.Max(0, rest)));
        }
        row.Speed = row.Speed < most
            ? MathF.Min(most, row.Speed + MathF.Max(most, speed) * seconds / Start)
            : MathF.Max(most, row.Speed - Brake * seconds);
    }

    /// <summary>
    /// Until nothing in sight helps any more, and the player has had the time to see that. Then it tells that it goes on, with a jerk. A
    /// good that is picked up meanwhile holds it.
    /// </summary>
    bool Stays(Row row)
    {
        if (isSomethingToDo || IsHeldByIce || time - heldAt < Calm || UntilRest(row) == 0)
        {
            row.LeavesAt = 0;
            return true;
        }
        if (row.LeavesAt == 0)
        {
            row.LeavesAt = time + Notice;
            Jerk(row);
        }
        if (time < row.LeavesAt) return true;
        (row.Rests, row.LeavesAt) = (false, 0);
        return false;
    }

    /// <summary>The couplings tighten, and a bell rings once for all rows.</summary>
    void Jerk(Row row)
    {
        if (rangAt < time) BoxContent.Instance!.PlaySound(AudioParams.Bell);
        rangAt = time;
        foreach (var rack in row.Line)
        {
            rack.Motion.Shake.Push(row.Way * .9f);
            foreach (var good in rack.frontList) good.Motion.Lean.Push(row.Way * -260);
        }
    }

    /// <summary>The player has paid for rows that stand still. They go on only if he sees nothing in them for a while.</summary>
    bool IsHeldByIce => Player.isFreezing && time - movedAt < Patience;

    float PaceOf(Row row)
    {
        if (Player.isFreezing) return isSomethingToDo || IsHeldByIce ? Frozen : 1;
        if (!isEnding) return hand.IsHolding ? Held : 1;
        if (hand.Held is { } held) return CountSeen(held.Kind, held.slot) > 0 ? 1 : Carried;
        if (!ShowsGoods(row)) return Rush;
        if (time - movedAt < Aiming) return isSomethingToDo || hand.IsAtHeight(row.Line[0]) ? 1 : Carried;
        // Where it can't come to rest yet, hurry would be for nothing.
        return !isSomethingToDo ? Run : IsCrowded(row) ? 1 : Stroll;
    }

    bool ShowsGoods(Row row)
    {
        foreach (var rack in row.Line)
            if (rack.AllModelCount > 0 && MathF.Abs(Along(row, rack)) < outside) return true;
        return false;
    }

    /// <summary>
    /// The way that is left until all that is needed of a row is wholly on the screen; less than 0 if that is behind it, and without end
    /// while other racks stand between.
    /// </summary>
    float UntilRest(Row row)
    {
        if (NextOf(row) != null || IsLentOne(row)) return float.PositiveInfinity;
        var (last, first) = Ends(row);
        if (first < last) return row.Rests || row.Line.Count == 0 ? 0 : UntilPlace(row, -Along(row, row.Line[0]), 0, float.MaxValue);
        var (least, most) = (-inside - last, inside - first);
        if (least > most) return float.PositiveInfinity;
        if (most < 0) return most;
        return row.Rests && least <= 0 ? 0 : UntilPlace(row, -last, least, most);
    }

    /// <summary>
    /// It stops where no rack is cut off by the edge of the screen, as soon as it can; if it has to, it rolls back there.
    /// </summary>
    /// <param name="toMiddle">The way of one of its racks to the middle of the screen.</param>
    float UntilPlace(Row row, float toMiddle, float least, float most)
    {
        const float Near = .02f, Firmly = 1.3f;
        var next = toMiddle - (PlacesOf(row) - 1) * row.Gap / 2;
        var soonest = MathF.Max(least, row.Speed * row.Speed / (2 * Brake * Firmly)) - Near;
        next += MathF.Ceiling((soonest - next) / row.Gap) * row.Gap;
        if (next > most + Near) next -= row.Gap;
        if (next < least - Near) next = MathF.Max(0, (least + most) / 2);
        return MathF.Abs(next) < Near ? 0 : next;
    }

    void Move(Row row, float seconds)
    {
        const float Radius = .08f, LeaningBack = .25f;
        foreach (var rack in row.Line)
        {
            var x = rack.Motion.Home.X += row.Way * row.Speed * seconds;
            if (wheels.TryGetValue(rack, out var some))
                foreach (var wheel in some) wheel.LocalAngles = new Vector3(0, 0, -x / Radius * 180 / MathF.PI);
            if (time > LeaningBack) continue;
            foreach (var good in rack.frontList) good.Motion.Lean.Push(row.Way * 900 * seconds);
        }
    }
}
