namespace GameFrame;

/// <summary>Something in the scene that plays a video when it is touched.</summary>
public sealed class ModelVideoBtn : VideoBtn, IModelHandler
{
    /// <summary>A touch of it is enough; otherwise its owner calls <see cref="VideoBtn.ClickVideoBtn"/>.</summary>
    public bool UseThisMousDwon = true;

    private protected override ref double videoPlayCDEndTime => ref RunningGame.Get<Shared<ModelVideoBtn>>().playCDEndTime;

    public void OnModelRelease(PointerEvent e)
    {
        if (UseThisMousDwon && !Engine.Pointer.IsOverInterface(e.Position)) ClickVideoBtn();
    }

    private protected override void AskWhetherReady()
    {
        MsgDispatcher.AddEventListener(GlobalEventType.VideoButtonStatus, OnStatus);
        SetButtonState(SDKOpenFunction.VideoIsReady.IsOpen(refresh: true) ? BtnState.Active : BtnState.ActiveNotClick);
    }

    protected override void OnDestroyed()
    {
        MsgDispatcher.RemoveEventListener(GlobalEventType.VideoButtonStatus, OnStatus);
        base.OnDestroyed();
    }

    void OnStatus(object[]? arguments)
    {
        if (arguments is ["0" or "1" or "2", ..]) SetButtonState((BtnState)int.Parse((string)arguments[0]));
    }
}
