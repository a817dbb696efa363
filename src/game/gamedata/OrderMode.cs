namespace Varnlake;

/// <summary>Somebody in a ranking.</summary>
public sealed class SortPerson
{
    public string name = "You";

    /// <summary>The flag.</summary>
    public int area;
}

/// <summary>What is kept of the player among others.</summary>
public sealed class SortData
{
    public SortPerson localPerson = new();
    public bool hasChangeName;
}

/// <summary>The player as others see them, by name and flag.</summary>
[ModelRegister("Varnlake")]
public sealed class OrderMode : RecordMode<SortData>
{
    public SortPerson LocalPerson => Data.localPerson;

    /// <summary>The player has chosen a name. Kept with the next save.</summary>
    public bool HasChangeName { get => Data.hasChangeName; set => Data.hasChangeName = value; }
}
