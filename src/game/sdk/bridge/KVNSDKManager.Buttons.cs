namespace GameFrame;

// Buttons and keys that belong to the platform.
public sealed partial class KVNSDKManager : IKeyHandler
{
    readonly Dictionary<SDKOpenFunction, List<Button>> dicFunctionBtns = [];

    /// <summary>What a click on a button of the function does. A desktop has no pages of its own to show.</summary>
    public Dictionary<SDKOpenFunction, Action> dicFunctionAction { get; } = [];

    /// <summary>Set while the back key must not lead out of the game.</summary>
    public bool IsIgnoreBackKey { get; set; }

    public void BindFunctionBtn(SDKOpenFunction sDKOpenFunction, Button[] buttons, object[] Args)
    {
        if (!dicFunctionBtns.TryGetValue(sDKOpenFunction, out var bound)) dicFunctionBtns[sDKOpenFunction] = bound = [];
        foreach (var button in buttons)
        {
            if (dicFunctionAction.TryGetValue(sDKOpenFunction, out var action)) button.Clicked.Add(action);
            bound.Add(button);
        }
        ReshsdkFunctionBtnState(sDKOpenFunction);
    }

    /// <summary>Shows the buttons of the function, or hides them.</summary>
    public void ReshsdkFunctionBtnState(SDKOpenFunction sDKOpenFunction)
    {
        if (!dicFunctionBtns.TryGetValue(sDKOpenFunction, out var bound)) return;
        bound.RemoveAll(static button => !button.Exists());
        foreach (var button in bound) button.Node.Active = sDKOpenFunction.IsOpen();
    }

    /// <summary>The back key closes what lies on top; only with nothing to close it is for the game.</summary>
    public void OnKey(KeyStroke stroke)
    {
        if (stroke is not { Key: Key.Escape, IsDown: true, IsRepeat: false } || IsIgnoreBackKey) return;
        if (GameFrameEntry.HaveModule<UIModule>()?.GoBack() != true) MsgDispatcher.SendMessage(GlobalEventType.AndroidBackKey);
    }
}
