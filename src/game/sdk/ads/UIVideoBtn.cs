namespace GameFrame;

/// <summary>A button of a window that plays a video before it does what it promises.</summary>
public sealed class UIVideoBtn : VideoBtn
{
    sealed class Shared
    {
        public double playCDEndTime;
    }

    static Shared My => RunningGame.Get<Shared>();

    private protected override ref double videoPlayCDEndTime => ref My.playCDEndTime;

    private protected override void AskWhetherReady()
    {
        SDKOpenFunction.AdsVideo.BindFunctionBtn(this);
        KVNSDKManager.Instance.CheckVideoIsReady();
    }
}
