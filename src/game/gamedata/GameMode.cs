namespace Varnlake;

/// <summary>What is kept of the player's progress and settings.</summary>
public sealed class GameData
{
    public int level = 1;
    public bool vibrates = true, voice = true, music = true;
}

/// <summary>The player's progress and settings, and the kind of level that is played.</summary>
[ModelRegister("Varnlake")]
public sealed class GameMode : RecordMode<GameData>
{
    /// <summary>At most one of them; none is a normal level.</summary>
    public bool IsHard, IsStep, IsChampion;

    public bool IsLevelNormal => !IsHard && !IsStep && !IsChampion;

    public int Level { get => Data.level; set => Data.level = value; }

    /// <summary>Kept with the next save.</summary>
    public bool Voice { get => Data.voice; set => Data.voice = value; }
    public bool Vibrates { get => Data.vibrates; set => Data.vibrates = value; }
    public bool Music { get => Data.music; set => Data.music = value; }
}
