namespace GameFrame;

public static class SDKExtension
{
    /// <summary>Whether the platform offers the function here.</summary>
    public static bool IsOpen(this SDKOpenFunction function, bool refresh = false) =>
        KVNSDKManager.Instance.GetSDKOpenFunctionState(function, refresh);

    /// <summary>The button does what the platform has for the function, and is there only where it has something.</summary>
    public static void BindFunctionBtn(this SDKOpenFunction function, Button button, params object[] args) =>
        KVNSDKManager.Instance.BindFunctionBtn(function, [button], args);

    public static void BindFunctionBtn(this SDKOpenFunction function, Button[] buttons) =>
        KVNSDKManager.Instance.BindFunctionBtn(function, buttons, []);
}
