namespace GameFrame;

/// <summary>A button of a window that plays a video before it does what it promises.</summary>
public sealed class UIVideoBtn : VideoBtn
{
    static double playCDEndTime;

    private protected override ref double videoPlayCDEndTime => ref playCDEndTime;

    private protected override void AskWhetherReady()
    {
        SDKOpenFunction.AdsVideo.BindFunctionBtn(this);
        KVNSDKManager.Instance.CheckVideoIsReady();
    }
}
