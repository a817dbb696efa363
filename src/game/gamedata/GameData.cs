namespace Varnlake;

public enum PropType { Hint = 3001, Refresh, Freeze, Stick, Magnet, AddTime, AddStar }

/// <summary>How many of a booster the player has.</summary>
public sealed class PropData
{
    public int type, count;

    /// <summary>Its card was taken.</summary>
    public bool isShown;

    /// <summary>The player has used it, or was shown when it helps.</summary>
    public bool isTaught;

    /// <summary>Older versions kept one beside the others, for the level that brings the booster.</summary>
    public bool isTried
    {
        set
        {
            if (value) isShown = isTaught = true;
            else if (type <= (int)PropType.Stick) count++;
        }
    }
}

/// <summary>What is kept of the player's progress, purse and settings.</summary>
public sealed class GameData
{
    public int level = 1;

    /// <summary>The level before the last win.</summary>
    public int oldLevel;
    public int hardLevel = 1, stepLevel = 1;

    /// <summary>Levels won in the season.</summary>
    public int levelSeasonTotal;

    /// <summary>The mode of a level that is won but still on the screen; empty for none.</summary>
    public string wonMode = "";

    /// <summary>The stars of such a level, until the player takes them, and the chest on the road that it has reached.</summary>
    public int wonStars;

    /// <summary>Those of them that can be exchanged, too.</summary>
    public int wonStarX;
    public bool hasWonChest;

    /// <summary>The levels whose chests have brought something for the stall that hasn't been put up yet.</summary>
    public List<int> newFinery = [];

    /// <summary>The piggy bank still has to get its share of that level.</summary>
    public bool wonPig;

    /// <summary>The normal level before which a hard one is still to be offered; 0 for none.</summary>
    public int hardDue;

    /// <summary>The level after which goods or looks are still to be offered; 0 for none.</summary>
    public int offerLevel;

    /// <summary>A full piggy bank is still to be offered.</summary>
    public bool offersPig;
    public int hardGrade;

    /// <summary>That the player needed in the last levels; 0 before the first.</summary>
    public float secondsOfSet;

    public bool vibrates = true, voice = true, music = true;

    public int coin;
    public int star, starSeasonTotal;

    /// <summary>Won while stars can be exchanged.</summary>
    public int starX;

    /// <summary>Used up by the chests that have been opened.</summary>
    public int costStar;
    public int starBoxLevel, winBoxLevel, barrierBoxLevel;

    /// <summary>The player has been asked for a rating.</summary>
    public bool evaluate;

    public List<PropData> propList = [];

    // ---- the piggy bank: coins, and how full it is from 0 to 1
    public int SavingGoldCount;
    public float SavingGoldIndex;
    public bool firstOpen;
    public bool pigOpen, pighalfOpen;

    // ---- videos watched towards something
    public int lookLimitADCount, lookPigADCount;

    /// <summary>The name in rankings.</summary>
    public string? solename;

    /// <summary>Tells the player from all others.</summary>
    public string? EditorDeviceId;

    /// <summary>Left for today; -1 before the first day.</summary>
    public int adCoinCount = -1;
    public DateTime lastADCoinTime = TimeData.GetNowDateTime().AddDays(-1);

    // ---- the tournament
    public int championLevel = 1;

    /// <summary>Won in the present run; -1 outside of one.</summary>
    public int championAddLevel = -1;
    public int championRewardLevel = -1;

    /// <summary>The next battle was lost, or left, and is still to be paid for.</summary>
    public bool championLost;
    public bool hasEnterChampion;
    public DateTime championTime = TimeData.GetNowDateTime();
    public List<int> championAreaList = [];

    public bool hasEnterStep, timeSlotTip, shutterTip, keptTip, chainShowTip, takeBackTip;

    /// <summary>Before a pointer multiplies the stars again.</summary>
    public int winsUntilBonus;

    /// <summary>Levels with counted moves that the player has begun.</summary>
    public int countedLevels;
    public int ckey = 1;

    /// <summary>Boosters to begin a level with.</summary>
    public bool useMagnet = true, useAddTime = true, useAddStar = true;

    /// <summary>Steps of the chain of offers taken on that day.</summary>
    public int ContinuousExchangekey;
    public string continuousExchangeDay = "";

    public long insertCD;
}
