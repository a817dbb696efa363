namespace Varnlake;

/// <summary>
/// A level as the player has left it, in plain numbers and names. It never changes: another thread may be writing it. Colors and motions
/// begin anew.
/// </summary>
public sealed class LevelSave
{
    /// <summary>Whose level it is, and what the tables said of it.</summary>
    public string player = "", tables = "";

    // ---- the racks

    public List<RackSave> racks = [];

    /// <summary>Sets that the level began with, and how well its goods were mixed.</summary>
    public int sets, grade;

    /// <summary>In levels with counted moves: those that are left, and the sets that are still wanted.</summary>
    public int moves;
    public Dictionary<string, int> wanted = [];

    /// <summary>Which way rows of racks roll.</summary>
    public bool isOdd;

    /// <summary>One move may be taken back, and that was it.</summary>
    public bool hasTakenBack, hasMoved;

    /// <summary>The level before the last move, and for each of its goods which one it is now; -1 for those that were cleared.</summary>
    public LevelSave? before;
    public List<int> stayed = [];

    // ---- the player

    /// <summary>
    /// Boosters that he has paid for, and that come as soon as he goes on: the level stands as it was dealt. None once he could play.
    /// </summary>
    public List<PropType>? coming;

    /// <summary>Older versions wrote that he could, beside an empty list.</summary>
    public bool hasBegun { set { if (value) coming = null; } }

    /// <summary>He has done nothing yet, and would get these back if he left.</summary>
    public bool isUntouched;

    public List<PropType> paidBoosters = [];

    /// <summary>They cost nothing, but their time runs on with the level.</summary>
    public List<PropType> freeBoosters = [];

    /// <summary>A show has helped on after a defeat.</summary>
    public bool hasShown;

    public bool hasUsedProp, isStarDouble;

    /// <summary>The level was lost, and he has paid to go on.</summary>
    public bool isPaid;
    public int stars, eggs, steps;

    /// <summary>The gift in the middle of the level was on its way, or he had not taken it.</summary>
    public bool hasGift;

    // ---- the clock

    /// <summary>Seconds: what is left of all, those that were played, and those in which time still stands.</summary>
    public int time, fullTime, played, frozen;

    /// <summary>Sets in quick succession, and what is left of the time for the next one.</summary>
    public int combo;
    public float comboLeft;

    /// <summary>All goods, in the order in which they are put back.</summary>
    internal IEnumerable<GoodSave> Goods => racks.SelectMany(rack => rack.front.Concat(rack.back).Concat(rack.reserve));
}

public sealed class RackSave
{
    public float column, row;
    public List<GoodSave> front = [], back = [], reserve = [];

    /// <summary>Its first cell is the right one.</summary>
    public bool fromRight;
    public bool staysEmpty, isHidden, hasShutter, staysOpen, isKept;
    public int busy, links, chainOrder;
    public bool isTimed, hasStarted, isRevived;
    public int timeLeft;

    /// <summary>Goods that a surprise box began with.</summary>
    public int boxed;
}

public sealed class GoodSave
{
    public string kind = "";
    public int size = 1, cell;
    public bool isBlind, isTurned;

    /// <summary>Pieces that have broken off an egg.</summary>
    public int cracks;
}
