namespace Varnlake;

public enum StarOpenType { notjoin = 0, normal = 1, last = 2, hide = 3, getAward = 4 }

public enum LightningType { not = 0, notjoin = 1, normal = 2, endnotopenbox = 3, endopenbox = 4, frist = 5, close = 6 }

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

    public GetRankinglRequestData Rankdata { get => Data.rankdata; set => Data.rankdata = value; }
    public bool StrFristOpen { get => Data.strFristOpen; set => Data.strFristOpen = value; }
    public int IsStraward { get => Data.giftBagState; set => Data.giftBagState = value; }
    public string StarNode { get => Data.starNode; set => Data.starNode = value; }
    public string LightningNode { get => Data.lightningNode; set => Data.lightningNode = value; }

    /// <summary>The player's stars on joining, and the place in the short race.</summary>
    public int ActivStarCount { get => Data.activStarCount; set => Data.activStarCount = value; }
    public int ActivLightCount { get => Data.activLightCount; set => Data.activLightCount = value; }
    public int Light_No { get => Data.light_no; set => Data.light_no = value; }
}

partial class ActivityData
{
    public GetRankinglRequestData rankdata = new();

    /// <summary>By the server, and by the plan of the week.</summary>
    public long starEndTime, lightEndTime, starAEndTime, lightAEndTime;
    public bool isOpen, strFristOpen;
    public StarOpenType starOpenType;
    public int giftBagState;

    /// <summary>The player's stars on joining.</summary>
    public int activStarCount, activLightCount;
    public int light_no;
    public LightningType isOpenLightning, lightningState = LightningType.notjoin;
    public string starNode = "", lightningNode = "";
}
