namespace Varnlake;

/// <summary>Somebody in a ranking.</summary>
public sealed class SortPerson
{
    /// <summary>There are so many.</summary>
    public const int Flags = 30;

    public string name = "You";

    /// <summary>In the table of made-up names.</summary>
    public int nameID;

    /// <summary>The place in the ranking.</summary>
    public int rank;

    /// <summary>The flag.</summary>
    public int area;
}

/// <summary>What is kept of the player among others.</summary>
public sealed class SortData
{
    public SortPerson localPerson = new() { name = "" };
    public bool hasChangeName;
}

/// <summary>The player as others see them, by name and flag.</summary>
[ModelRegister("Varnlake")]
public sealed class OrderMode : RecordMode<SortData>
{
    protected override string OldKey => "SortModel";

    /// <summary>Whom the player meets in the tournament, and what he has won so far in this level.</summary>
    public SortPerson? ChampionPerson { get; set; }
    public float ChampionRobotStar { get; set; }

    /// <summary>In the world: where stars of a tournament level fly to.</summary>
    public Vector3 ChampionStarPos { get; set; }

    public SortPerson LocalPerson => Data.localPerson;

    /// <summary>The player has chosen a name. Kept with the next save.</summary>
    public bool HasChangeName { get => Data.hasChangeName; set => Data.hasChangeName = value; }

    /// <summary>A name like those of the others in the rankings.</summary>
    public string GetRandomPlayerName()
    {
        var (names, chance) = (ConfigMgr.Instance.dicPersonName, Engine.Current.Random);
        return names.GetValueOrDefault(chance.Range(0, names.Count - 2))?.Name ?? $"Player_{chance.Range(0, 1000)}";
    }

    public SortPerson GetRandomPerson()
    {
        var names = ConfigMgr.Instance.dicPersonName;
        var row = names.GetValueOrDefault(Engine.Current.Random.Range(1, names.Count + 1));
        return new SortPerson { name = row?.Name ?? GetRandomPlayerName(), area = row?.Area ?? 0 };
    }

    /// <summary>Nobody is without a name.</summary>
    public override void OnSave()
    {
        if (string.IsNullOrEmpty(LocalPerson.name)) LocalPerson.name = GetRandomPlayerName();
        base.OnSave();
    }
}
