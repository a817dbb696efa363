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
        Check(ref Data.lastTime);
        Check(ref Data.starEndTime);
        Check(ref Data.lightEndTime);
        Check(ref Data.starAEndTime);
        Check(ref Data.lightAEndTime);
    }

    static void Check(ref long time)
    {
        if (!ActControl.IsTime(time)) time = 0;
    }
}
