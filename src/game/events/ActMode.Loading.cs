namespace Varnlake;

/// <summary>A damaged record, or what a server told an older version, must not keep anybody out of the menu.</summary>
partial class ActMode
{
    public override void UpdateDataCallBack(string text)
    {
        base.UpdateDataCallBack(text);
        Data.barrierPlayerList.RemoveAll(static racer => racer is null);
        Data.rankdata.data.list.RemoveAll(static entry => entry is null);
        Data.latePrizes.RemoveAll(static item => item?.datas is not [_, _, ..]);
        (Data.collectID, Data.starXID) = (Math.Max(0, Data.collectID), Math.Max(0, Data.starXID));
        TakeOver(PropType.Magnet, ref Data.propTime_Magnet);
        TakeOver(PropType.AddTime, ref Data.propTime_AddTime);
        TakeOver(PropType.AddStar, ref Data.propTime_AddStar);
        Check(ref Data.lastTime);
        Check(ref Data.starEndTime);
        Check(ref Data.lightEndTime);
        Check(ref Data.starAEndTime);
        Check(ref Data.lightAEndTime);
    }

    /// <summary>What is left of a booster's free time, which used to run on whether anybody played or not.</summary>
    void TakeOver(PropType booster, ref DateTime end)
    {
        // Nobody has collected more. The clock was set back since then.
        var longest = TimeSpan.FromDays(1);
        var left = end - Now;
        if (left > TimeSpan.Zero) Lengthen(booster, left < longest ? left : longest);
        end = ActivityData.Never;
    }

    static void Check(ref long time)
    {
        if (!ActControl.IsTime(time)) time = 0;
    }
}
