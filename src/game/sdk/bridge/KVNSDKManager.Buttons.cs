namespace GameFrame;

// Buttons and keys that belong to the platform.
public sealed partial class KVNSDKManager : IKeyHandler
{
    readonly Dictionary<SDKOpenFunction, List<Button>> dicFunctionBtns = [];

    /// <summary>Don't say that there is no video.</summary>
    public bool CloseAdsTips { get; set; }

    /// <summary>Set while the back key must not lead out of the game.</summary>
    public bool IsIgnoreBackKey { get; set; }

    public void BindFunctionBtn(SDKOpenFunction sDKOpenFunction, Button[] buttons, object[] Args)
    {
        if (!dicFunctionBtns.TryGetValue(sDKOpenFunction, out var bound)) dicFunctionBtns[sDKOpenFunction] = bound = [];
        foreach (var button in buttons)
        {
            if (dicFunctionAction.TryGetValue(sDKOpenFunction, out var action)) button.Clicked.Add(action);
            bound.Add(button);
            button.Node.Active = sDKOpenFunction.IsOpen();
        }
        bound.RemoveAll(static button => !button.Exists());
    }

    /// <summary>Shows the buttons of the function, or hides them.</summary>
    public void ReshsdkFunctionBtnState(SDKOpenFunction sDKOpenFunction)
    {
        if (!dicFunctionBtns.TryGetValue(sDKOpenFunction, out var bound)) return;
        bound.RemoveAll(static button => !button.Exists());
        foreach (var button in bound) button.Node.Active = sDKOpenFunction.IsOpen();
    }

    // ---- buttons that play a video

    static void AdsVideoFunction()
    {
        if (Instance.CloseAdsTips || SDKOpenFunction.VideoIsReady.IsOpen()) return;
        SDKToolManager.Instance.ShowToast(GameFrameLang.Get(GFLangKey.Sdk_NoAdsTips));
    }

    public void CheckVideoIsReady()
    {
        if (SDKOpenFunction.AdsVideo.IsOpen()) ChangeVideoBtnState(AdsManager.Instance.isVideoReady());
    }

    public void ChangeVideoBtnState(bool IsReady)
    {
        if (!SDKOpenFunction.AdsVideo.IsOpen()) return;
        dicFunctionState[SDKOpenFunction.VideoIsReady] = IsReady;
        if (!dicFunctionBtns.TryGetValue(SDKOpenFunction.AdsVideo, out var bound)) return;
        bound.RemoveAll(static button => !button.Exists());
        foreach (var button in bound.OfType<IKVNVideoBtn>().ToArray())
            button.SetButtonState(IsReady ? BtnState.Active : BtnState.ActiveNotClick);
    }

    /// <summary>The back key closes what lies on top; only with nothing to close it leads out of the game.</summary>
    public void OnKey(KeyStroke stroke)
    {
        if (stroke is not { Key: Key.Escape, IsDown: true, IsRepeat: false } || IsIgnoreBackKey) return;
        if (GameFrameEntry.HaveModule<UIModule>()?.GoBack() == true) return;
        MsgDispatcher.SendMessage(GlobalEventType.AndroidBackKey);
        Tools.ShowExitDialog();
    }
}
