namespace Varnlake;

/// <summary>Layers of the level scene, colors that goods take, and how long combos last.</summary>
public static class Const
{
    sealed class Combo
    {
        public double First = 8, Less = .2f, Least = 2;
    }

    static Combo My => RunningGame.Get<Combo>();

    /// <summary>Seconds for the next set; so many less with each; never less than that. The settings have their own.</summary>
    public static ref double COMBO_INIT_DURTION => ref My.First;
    public static ref double COMBO_REDUCE_DURTION => ref My.Less;
    public static ref double COMBO_MIN_DURTION => ref My.Least;

    /// <summary>Combos are counted up to here.</summary>
    public static int COMBO_MAX_COUNT => Settings.MAX_COMBO > 0 ? Settings.MAX_COMBO : 20;

    /// <summary>What stands on a window.</summary>
    public const int Layer_UI = 5;

    /// <summary>Racks that are locked; a press on them asks how to open them.</summary>
    public const int Layer_SceneAD = 25;

    /// <summary>Racks, and the places in them.</summary>
    public const int Layer_Slot = 26;
    public const int Layer_RotTop = 28;

    /// <summary>Out of the player's reach.</summary>
    public const int Layer_Wall = 29;

    /// <summary>Goods that can be picked up.</summary>
    public const int Layer_NormalItem = 30;
    public const int Layer_BgCollider = 31;

    public static readonly Color Color_Grey = new(.33f, .33f, .33f);
    public static readonly Color Color_White = Color.White;
    public static readonly Color Color_Black = new(0, 0, 0);

    /// <summary>Of goods that hide what they are, in the front row and behind it.</summary>
    public static readonly Color Color_BlindWhite = Color.Parse("7BD84E");
    public static readonly Color Color_BlindGrey = Color.Parse("4A8A45");
}
