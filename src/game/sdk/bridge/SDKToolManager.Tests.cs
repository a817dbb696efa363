namespace GameFrame;

// Who is a tester, and where testers find their servers.
public sealed partial class SDKToolManager
{
    /// <summary>The addresses of test servers are in use.</summary>
    public bool IsActiveD { get; private set; }

    /// <summary>The device is in the makers' own network, once the answer is there.</summary>
    public bool IntranetResult { get; private set; }
    public bool IsIntranetCheckOver { get; private set; }

    void InitConfig()
    {
        IsActiveD |= AppInfoManager.Instance.GetOnlineConfigParams(SdkDefine.DParam) is not (null or "" or "1");
        if (!IsActiveD) return;
        if (!IsDebugVer)
        {
            ShowToast("错误!，非法的域名获取模式");
            ReportManager.Instance.ReportGetDType();
        }
        CLog.SdkLog("准备加载域名配置");
        GameFrameMono.Instance.StartStoredValueRoutine();
    }

    /// <summary>Asks once more.</summary>
    public void IsIntranet()
    {
        IntranetResult = IsIntranetCheckOver = false;
        CheckTestModeStatic();
    }

    public async Task Await()
    {
        while (!IsIntranetCheckOver) await Task.Yield();
    }

    internal void checkTestModeCallback(string data)
    {
        Log.Info("获取内网情况：" + data);
        if (Util.NumberOf(data, "code") == 1)
        {
            IntranetResult = true;
            CLog.SetIsShowLog(true);
            if (GlobalData.IsReleaseVersion)
            {
                ShowToast("警告：正式包开启GM模块");
                ReportManager.Instance.ReportGMLogOpen();
            }
        }
        IsIntranetCheckOver = true;
    }

    /// <summary>Whether the tools of the makers may open. Their online parameter, where it is set, decides alone.</summary>
    public async Task<bool> IsCanShowGM()
    {
        if (IsDebugVer) return true;
        IsIntranet();
        await Await();
        if (AppInfoManager.Instance.GetOnlineConfigParams_Override("gm_tool_param") is not { Length: > 0 } text) return IntranetResult;
        _ = int.TryParse(text, out var value);
        Log.Info($"GM在线参数值为{value}");
        if (value == 1) ShowToast("警告！，GM在线参数为1");
        return value == 1;
    }
}
