namespace Varnlake;

/// <summary>
/// A level, as its table gives it. Every mode has a table of its own with the same columns, so each of its rows is a level like
/// any other.
/// </summary>
public class LvAConfig : BaseConfig
{
    /// <summary>In the place of the goods that a level brings: it has a chest before it.</summary>
    public const string Milestone = "1";

    /// <summary>After that level a full piggy bank is offered.</summary>
    public const int PiggyBank = 3;

    public int id;

    /// <summary>1: the fridge scene, else the racks.</summary>
    public int scene;
    public int fridgeID;

    /// <summary>The layout of the racks, a row of <see cref="SceneMapConfig"/>.</summary>
    public int buildID;

    /// <summary>Seconds.</summary>
    public int duration;

    /// <summary>How many kinds of goods.</summary>
    public int type;

    /// <summary>How many sets of them.</summary>
    public int itemCount;
    public int emptyPos;

    /// <summary>Free places at the start, whatever the table says: without any nobody can move a good.</summary>
    public int StartRoom => Math.Max(3, emptyPos);

    /// <summary>How many places stay empty at the back of a rack, a row of <see cref="PushRateConfig"/>.</summary>
    public int pop;

    /// <summary>-1: the level does not count for the hard grade.</summary>
    public int grade;
    public int blind;
    public int chain;

    /// <summary><see cref="Milestone"/>, or the goods that the level brings.</summary>
    public string[] unlockItems = [];
    public int[] skin = [];
    public int shop;
    public int purchase;

    /// <summary>1: a hard level is offered before it.</summary>
    public int hard;

    /// <summary>1: windows announce it as hard.</summary>
    public int uiHard;
    public int blindCount;

    /// <summary>Moves that the player has; 0: as many as time allows.</summary>
    public int stepCount;
    public List<ListArrayInt> stepInfo = [];
    public int star;
    public string theme = "";
    public int[] Riddles = [];
    public int[] championInfo = [];
    public int easy;
    public int emptySlot;
    public int[] sizeList = [];

    /// <summary>Rows of racks that are wider than the screen glide past: 1 at the usual speed, 2 at half of it, and so on.</summary>
    public int slotMove;
    public int insert;

    /// <summary>Racks with a countdown.</summary>
    public int timeSlot;
    public int slotFall;

    /// <summary>1: the menu follows the level.</summary>
    public int main;

    public override object UniqueID => id;

    /// <summary>Its number in the table, which begins again after the last one; 0 while that is <see cref="id"/>.</summary>
    int row;

    /// <summary>
    /// With counted moves a level is a puzzle: it lies the same for everybody and each time, so that one can learn from a defeat. All
    /// others go by the usual chance.
    /// </summary>
    public RandomSource ChanceOr(RandomSource usual) => stepCount > 0 ? new(new Random(row > 0 ? row : id)) : usual;

    /// <summary>The same as number so and so of its mode, with what the normal level beside it brings.</summary>
    internal LvAConfig Beside(LvAConfig normal, int number)
    {
        var level = (LvAConfig)MemberwiseClone();
        level.row = id;
        (level.id, level.purchase) = (number, 0);
        (level.unlockItems, level.skin, level.shop) = (normal.unlockItems, normal.skin, normal.shop);
        return level;
    }
}

/// <summary>A hard level.</summary>
public sealed class LvBConfig : LvAConfig;

/// <summary>A level of the tournament.</summary>
public sealed class LvCConfig : LvAConfig;

/// <summary>A level of builds under a store's review.</summary>
public sealed class LvDConfig : LvAConfig;

/// <summary>A level in which moves are counted.</summary>
public sealed class LvEConfig : LvAConfig;
