namespace Varnlake.Content;

/// <summary>
/// Looks for the fewest moves of a level that counts them. It keeps the most promising boards after each move: no proof, but nobody at a
/// table finds a much shorter way. Where goods stand in a row doesn't matter to it, and all of them take one cell.
/// </summary>
sealed class PuzzleSolver
{
    /// <summary>Boards that are kept after each move.</summary>
    const int Width = 150;

    const int Set = 3, Most = 30;

    /// <summary>What stands before each other in a rack.</summary>
    const int Front = 0, Back = 1, Reserve = 2, Rows = 3;

    /// <summary>Stays is one without a shutter that the player uses: it never gets one.</summary>
    enum Shutter : byte { None, Hung, Shut, Stays }

    /// <summary>A number for each kind of good, the highest first; 0 is a free cell.</summary>
    sealed class State(byte[] goods, byte[] wanted, Shutter[] shutters, int[] busy)
    {
        public readonly byte[] Goods = goods, Wanted = wanted;
        public readonly Shutter[] Shutters = shutters;
        public readonly int[] Busy = busy;
        public State? Before;
        public (int From, byte Kind, int To) Move;
        public double Distance;

        public State After((int, byte, int) move) =>
            new([.. Goods], [.. Wanted], [.. Shutters], [.. Busy]) { Before = this, Move = move };
    }

    readonly int cells;
    readonly int[] room;
    readonly List<string> kinds;

    PuzzleSolver(Board board)
    {
        room = [.. board.slotList.Select(rack => rack.frontMax)];
        cells = Math.Max(room.Max(), board.slotList.Max(rack => rack.reserveList.Count));
        kinds = [.. board.itemList.Select(good => good.Kind).Distinct()];
    }

    State Start(Board board)
    {
        var start = new State(new byte[room.Length * Rows * cells], new byte[kinds.Count + 1], new Shutter[room.Length],
            [.. board.slotList.Select(rack => rack.Busy)]);
        foreach (var (kind, sets) in board.StepTargets) start.Wanted[kinds.IndexOf(kind) + 1] = (byte)sets;
        for (var rack = 0; rack < room.Length; rack++)
        {
            var box = board.slotList[rack];
            if (box.HasShutter) start.Shutters[rack] = Shutter.Hung;
            else if (box.StaysOpen) start.Shutters[rack] = Shutter.Stays;
            foreach (var (row, goods) in new[] { box.frontList, box.backList, box.reserveList }.Index())
                foreach (var good in goods) Add(Row(start.Goods, rack, row), (byte)(kinds.IndexOf(good.Kind) + 1));
        }
        return start;
    }

    /// <summary>How many moves are enough; 0 if it finds no way.</summary>
    /// <param name="deal">Puts up the same board again and again.</param>
    public static int CountMoves(Func<Board> deal)
    {
        var board = deal();
        var solver = new PuzzleSolver(board);
        List<State> now = [solver.Start(board)];
        for (var moves = 1; moves <= Most && now.Count > 0; moves++)
        {
            var (next, seen) = (new List<State>(), new HashSet<ulong>());
            foreach (var state in now)
                foreach (var after in solver.Moves(state))
                    if (seen.Add(Hash(after.Goods))) next.Add(after);
            if (next.Exists(state => state.Wanted.All(sets => sets == 0) && solver.Works(deal(), state))) return moves;
            next.Sort((a, b) => a.Distance.CompareTo(b.Distance));
            now = next.Count > Width ? next[..Width] : next;
        }
        return 0;
    }

    /// <summary>So many more at least let those win who think, but don't see everything.</summary>
    public const int LeastSpare = 2;

    /// <summary>The same where boards are harder to look through.</summary>
    /// <param name="late">From 0 for the first puzzle to 1 for the last.</param>
    public static int Spare(int best, float late) => Math.Max(3, (int)MathF.Round(best * float.Lerp(.4f, .25f, Math.Min(1, late))));

    static ulong Hash(byte[] goods)
    {
        var hash = 14695981039346656037;
        foreach (var good in goods) hash = (hash ^ good) * 1099511628211;
        return hash;
    }

    /// <summary>The game's own rules have the last word.</summary>
    bool Works(Board board, State end)
    {
        var way = new Stack<State>();
        for (var state = end; state.Before != null; state = state.Before) way.Push(state);
        foreach (var (from, kind, to) in way.Select(state => state.Move))
        {
            var good = board.slotList[from].frontList.Find(good => good.Kind == kinds[kind - 1]);
            if (good == null || !board.Drop(good, board.slotList[to])) return false;
        }
        return board.IsWon;
    }

    // ---- rows

    Span<byte> Row(byte[] goods, int rack, int row) => goods.AsSpan((rack * Rows + row) * cells, cells);

    static int Count(ReadOnlySpan<byte> row) => row.IndexOf((byte)0) is >= 0 and var count ? count : row.Length;

    static void Add(Span<byte> row, byte kind)
    {
        var at = Count(row);
        for (; at > 0 && row[at - 1] < kind; at--) row[at] = row[at - 1];
        row[at] = kind;
    }

    static void Remove(Span<byte> row, int at, int count)
    {
        row[(at + count)..].CopyTo(row[at..]);
        row[^count..].Clear();
    }

    // ---- moves

    IEnumerable<State> Moves(State state)
    {
        for (var from = 0; from < room.Length; from++)
            for (var cell = 0; cell < Count(Row(state.Goods, from, Front)); cell++)
            {
                var kind = Row(state.Goods, from, Front)[cell];
                if (cell > 0 && Row(state.Goods, from, Front)[cell - 1] == kind) continue;
                for (var to = 0; to < room.Length; to++)
                    if (to != from && state.Shutters[to] != Shutter.Shut && Count(Row(state.Goods, to, Front)) < room[to])
                        yield return Move(state, (from, kind, to), cell);
            }
    }

    State Move(State state, (int From, byte Kind, int To) move, int cell)
    {
        var after = state.After(move);
        Remove(Row(after.Goods, move.From, Front), cell, 1);
        Add(Row(after.Goods, move.To, Front), move.Kind);
        if (after.Shutters[move.To] == Shutter.None && CountAll(after, move.To) == Count(Row(after.Goods, move.To, Front)))
            after.Shutters[move.To] = Shutter.Stays;
        for (var rack = 0; rack < room.Length; rack++)
            after.Busy[rack] = rack == move.From || rack == move.To ? Board.InUse : Math.Max(0, after.Busy[rack] - 1);
        StepForward(after, move.From);
        Settle(after, move.To);
        Settle(after, move.From);
        HangShutters(after);
        after.Distance = Distance(after);
        return after;
    }

    void StepForward(State state, int rack)
    {
        for (var row = Front; row < Reserve; row++)
            if (Row(state.Goods, rack, row)[0] == 0)
            {
                Row(state.Goods, rack, row + 1).CopyTo(Row(state.Goods, rack, row));
                Row(state.Goods, rack, row + 1).Clear();
            }
    }

    /// <summary>Sets clear, and empty racks close.</summary>
    void Settle(State state, int rack)
    {
        var front = Row(state.Goods, rack, Front);
        for (var at = 0; at + Set <= front.Length && front[at] > 0; at++)
        {
            if (front[at] != front[at + Set - 1]) continue;
            if (state.Wanted[front[at]] > 0) state.Wanted[front[at]]--;
            Remove(front, at, Set);
            StepForward(state, rack);
            Shut(state, rack);
            for (var other = 0; other < room.Length; other++) Shut(state, other);
            at = -1;
        }
        Shut(state, rack);
    }

    void Shut(State state, int rack)
    {
        if (state.Shutters[rack] == Shutter.Hung && CountAll(state, rack) == 0)
            state.Shutters[rack] = room[rack] <= SpareRoom(state) ? Shutter.Shut : Shutter.None;
    }

    void HangShutters(State state)
    {
        var spare = SpareRoom(state) + 2 * room.Min();
        for (var rack = 0; rack < room.Length; rack++)
            if (state.Shutters[rack] == Shutter.Hung) spare -= room[rack];
            else if (state.Shutters[rack] == Shutter.None && CountAll(state, rack) == 0) state.Shutters[rack] = Shutter.Stays;
        if (spare < room.Min()) return;
        foreach (var rack in Enumerable.Range(0, room.Length).OrderBy(rack => CountAll(state, rack)))
        {
            if (spare < room[rack] || state.Shutters[rack] != Shutter.None) continue;
            if (state.Busy[rack] > 0 || CountAll(state, rack) < Board.LeastForShutter) continue;
            spare -= room[rack];
            state.Shutters[rack] = Shutter.Hung;
        }
    }

    /// <summary>Cells that can go without taking a move away, as the board counts them.</summary>
    int SpareRoom(State state)
    {
        var (free, waiting) = (0, 0);
        for (var rack = 0; rack < room.Length; rack++)
        {
            if (state.Shutters[rack] == Shutter.Shut) continue;
            var front = Count(Row(state.Goods, rack, Front));
            free += room[rack] - front;
            waiting += CountAll(state, rack) - front;
        }
        return free - Math.Min(waiting, 2 * room.Min()) - room.Min();
    }

    int CountAll(State state, int rack)
    {
        var all = 0;
        for (var row = 0; row < Rows; row++) all += Count(Row(state.Goods, rack, row));
        return all;
    }

    // ---- how far it is

    /// <summary>The moves that the wanted sets still need if they don't get in each other's way; more where there is no room to move.</summary>
    double Distance(State state)
    {
        const int Ease = 4;
        var free = 0;
        for (var rack = 0; rack < room.Length; rack++)
            if (state.Shutters[rack] != Shutter.Shut) free += room[rack] - Count(Row(state.Goods, rack, Front));
        var distance = .6 * Math.Max(0, Ease - free);
        for (byte kind = 1; kind < state.Wanted.Length; kind++)
            if (state.Wanted[kind] > 0) distance += Distance(state.Goods, kind, state.Wanted[kind] * Set);
        return distance;
    }

    /// <summary>To the rack where it is the least. Those that stand there before their like have to make way for them, too.</summary>
    double Distance(byte[] goods, byte kind, int wanted)
    {
        const double Waits = .1;
        Span<(int Rack, double Dig, int Mates)> alike = stackalloc (int, double, int)[room.Length * Rows * cells];
        var count = 0;
        for (var rack = 0; rack < room.Length; rack++)
        {
            var (before, mates) = (0, 0);
            for (var row = 0; row < Rows; row++)
            {
                var goodsInRow = Row(goods, rack, row);
                var here = goodsInRow.Count(kind);
                for (var i = here; i > 0; i--) alike[count++] = (rack, row == Front ? 0 : before + Waits, mates);
                (before, mates) = (before + Count(goodsInRow) - here, mates + here);
            }
        }
        var best = double.MaxValue;
        Span<double> way = stackalloc double[count];
        for (var to = 0; to < room.Length; to++)
        {
            for (var i = 0; i < count; i++) way[i] = alike[i].Dig + (alike[i].Rack == to ? alike[i].Mates : 1);
            way.Sort();
            var sum = 0d;
            foreach (var one in way[..Math.Min(count, wanted)]) sum += one;
            var front = Row(goods, to, Front);
            best = Math.Min(best, sum + Math.Max(0, Set - front.Count(kind) - room[to] + Count(front)));
        }
        return best;
    }
}
