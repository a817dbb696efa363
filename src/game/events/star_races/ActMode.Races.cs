namespace Varnlake;

/// <summary>The races that the server runs: for stars, and the short one called lightning.</summary>
partial class ActMode
{
    public StarOpenType StarOpenState { get => Data.starOpenType; set { Data.starOpenType = value; OnSave(); } }
    public LightningType IsOpenLightning { get => Data.isOpenLightning; set { Data.isOpenLightning = value; OnSave(); } }
    public LightningType LightningState { get => Data.lightningState; set { Data.lightningState = value; OnSave(); } }

    /// <summary>Kept with the next save, as all that follows.</summary>
    public bool StarIsOpen { get => Data.isOpen; set => Data.isOpen = value; }
    public long StarEndTime { get => Data.starEndTime; set => Data.starEndTime = value; }
    public long LightEndTime { get => Data.lightEndTime; set => Data.lightEndTime = value; }
    public long StarAEndTime { get => Data.starAEndTime; set => Data.starAEndTime = value; }
    public long LightAEndTime { get => Data.lightAEndTime; set => Data.lightAEndTime = value; }

    /// <summary>The last day on which the game was opened.</summary>
    public string GameDayInterval { get => Data.gameDayInterval; set => Data.gameDayInterval = value; }

    public GetRankinglRequestData Rankdata { get => Data.rankdata; set => Data.rankdata = value; }
    public bool StrFristOpen { get => Data.strFristOpen; set => Data.strFristOpen = value; }
    public int IsStraward { get => Data.giftBagState; set => Data.giftBagState = value; }
    public string StarNode { get => Data.starNode; set => Data.starNode = value; }
    public string LightningNode { get => Data.lightningNode; set => Data.lightningNode = value; }

    /// <summary>The player's stars on joining, and the place in the short race.</summary>
    public int ActivStarCount { get => Data.activStarCount; set => Data.activStarCount = value; }
    public int ActivLightCount { get => Data.activLightCount; set => Data.activLightCount = value; }
    public int Light_No { get => Data.light_no; set => Data.light_no = value; }

    /// <summary>When the exchange of stars, and collecting, end this week.</summary>
    public DateTime StarXTime { get => Data.starXTime; set => Data.starXTime = value; }
    public DateTime CollectTime { get => Data.collectTime; set => Data.collectTime = value; }

    /// <summary>When the server was last heard, by its own clock; 0 for never.</summary>
    public long LastTime { get => Data.lastTime; set => Data.lastTime = value; }
    /// <summary>When the game was first started here.</summary>
    public DateTime DownLoadTime { get => Data.downLoadTime; set => Data.downLoadTime = value; }
    public long TimeDifference { get => Data.timeDifference; set => Data.timeDifference = value; }
}
