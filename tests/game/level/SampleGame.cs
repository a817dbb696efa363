using static Varnlake.Known;

namespace Varnlake.Tests.Level;

/// <summary>A player on the third level, with tables that are just long enough.</summary>
static class SampleGame
{
    /// <summary>Teaches a booster, and is played in the fridge.</summary>
    public const int TaughtLevel = 5, FridgeLevel = 7;

    const int Levels = 12;

    /// <param name="level">None: as the save has it.</param>
    public static void Begin(int? level = 3)
    {
        Tables.setConfig = new SetConfig
        {
            HpOpen = 1,
            HpMax = 5,
            HpSpeed = 1800,
            HpReduceLevel = 2,
            MAX_COMBO = 3,
            PreviousLevel = 99,
            SuccessiveLevel = 99,
        };
        for (var id = 1; id <= Levels; id++)
        {
            // The first level and the eleventh are milestones.
            string[] unlocks = id == 1 ? ["drink_7"] : id == 11 ? ["1"] : [];
            Tables.dicLvA.Add(id, new LvAConfig { id = id, scene = id == FridgeLevel ? 1 : 0, unlockItems = unlocks });
            Tables.dicLvC.Add(id, new LvCConfig { id = id });
        }
        foreach (var prop in Enum.GetValues<PropType>())
            Tables.dicUseItem.Add((int)prop, new UseItemConfig { id = (int)prop, unlockedLevel = TaughtLevel });
        Tables.dicUseItem.Add(4, new UseItemConfig { id = 4, type = (int)ItemGroup.StarChest, itemvalue = 100, propParams = ["101"] });
        LoadPlayer();
        (Player.Level, Player.FirstIn) = (level ?? Player.Level, false);
    }

    /// <summary>As far as they came.</summary>
    public static void LoadPlayer()
    {
        DataManagerPool.Instance.AddModel(new GameMode());
        DataManagerPool.Instance.AddModel(new OrderMode());
        DataManagerPool.Instance.AddModel(new ActMode());
        DataManagerPool.Instance.AddModel(new PopMode());
        DataManagerPool.Instance.AddModel(new ThemeMode());
        DataManagerPool.Instance.AddModel(new ModelStoreMode());
    }
}
