namespace GameFrame;

public static class SDKExtension
{
    /// <summary>Whether the platform offers the function here.</summary>
    public static bool IsOpen(this SDKOpenFunction function, bool refresh = false) =>
        KVNSDKManager.Instance.GetSDKOpenFunctionState(function, refresh);
}
