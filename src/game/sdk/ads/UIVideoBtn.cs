namespace GameFrame;

/// <summary>A button of a window that plays a video before it does what it promises.</summary>
public sealed class UIVideoBtn : VideoBtn
{
    private protected override ref double videoPlayCDEndTime => ref RunningGame.Get<Shared<UIVideoBtn>>().playCDEndTime;

    private protected override void AskWhetherReady()
    {
        SDKOpenFunction.AdsVideo.BindFunctionBtn(this);
        KVNSDKManager.Instance.CheckVideoIsReady();
    }
}
