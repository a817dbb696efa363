using KVNSDK.Evaluate;
using static GameFrame.SdkDefine.EvaluateDefine;

namespace GameFrame;

// Asking the player to rate the game.
public sealed partial class AppUserManager
{
    const string EvaluateParam = "pingjia2020";

    IDriveEvaluateProcedure? driveEvaluate;

    /// <summary>Seconds that the program must have run before it asks.</summary>
    public float FirstEvaluateTimes { get; private set; }

    static string? EvaluateType => AppInfoManager.Instance.GetOnlineConfigParams(EvaluateParam);

    // ---- what the game sets

    public void SetFirstEvaluateTimes(float tiems) => FirstEvaluateTimes = tiems;
    public void SetDriveEvaluateProcedure(IDriveEvaluateProcedure? DriveEvaluate) => driveEvaluate = DriveEvaluate;

    public void DriveEvaluateUserChoise(int StarNum)
    {
        if (driveEvaluate != null) driveEvaluate.OnUserChoise(StarNum);
        else CLog.SdkLog("激励评价流程未赋值，请调用:SetDriveEvaluateProcedure");
    }

    // ---- opening the window

    /// <summary>With the window that this build has for it.</summary>
    /// <param name="CloseBackCall">Called when the player has left the window.</param>
    /// <returns>False when nothing opens; then nobody is called back.</returns>
    public bool ShowEvaluate_M(Action? CloseBackCall) => AskToRate(CloseBackCall, () =>
    {
        var build = Engine.Bundles.BuiltIn<ResourceCollection>(nameof(ResourceCollection));
        var view = build?.domainGroup == DomainGroup.None ? null : build?.Evaluate;
        return EvaluateUI.Open(EvaluateType, view?.Instantiate(), CloseBackCall);
    });

    /// <summary>With the window for a group of servers.</summary>
    public bool ShowEvaluate_M(DomainGroup domainGroup, Action? CloseBackCall) => AskToRate(CloseBackCall, () =>
    {
        if (Engine.Bundles.BuiltIn<Template>("Evaluate" + domainGroup) is { } view)
            return EvaluateUI.Open(EvaluateType, view.Instantiate(), CloseBackCall);
        Log.Warning($"显示评价失败：请导入对应域名[{domainGroup}]的相应评价资源");
        return false;
    });

    /// <summary>With a window that is there already.</summary>
    public bool ShowEvaluate_M(Node window, Action? CloseBackCall) =>
        AskToRate(CloseBackCall, () => EvaluateUI.Open(EvaluateType, window, CloseBackCall));

    bool AskToRate(Action? onClosed, Func<bool> open)
    {
        if (!IsCanShowEvaluate(out var isOpen)) return false;
        if (!isOpen) return open();
        // The game's own window tells nobody when it closes.
        onClosed?.Invoke();
        return true;
    }

    // ---- whether the game may ask

    /// <summary>Where rating earns a reward, the game's own window opens at once.</summary>
    public bool IsCanShowEvaluate() => IsCanShowEvaluate(out _);

    bool IsCanShowEvaluate(out bool isOpen)
    {
        isOpen = false;
        var type = EvaluateType;
        if (Hindrance(type) is { } reason) return Refuse("显示评价失败----" + reason);
        if (type is not (EvaluateType3p4 or EvaluateType3p5)) return true;
        if (GetOrganicInstallStatic() == -1)
        {
            CLog.SdkLog("在线参数配置了激励评价，但是平台获取不到用户类型。使用2.5评价");
            return true;
        }
        CLog.SdkLog("使用激励评价");
        if (DriveHindrance() is { } other) return Refuse("显示激励评价失败----" + other);
        driveEvaluate!.StartDriveEvaluate(type);
        return isOpen = true;
    }

    string? Hindrance(string? type)
    {
        if (SDKToolManager.Instance.GetNetworkingStateStatic() == 0) return "网络未打开";
        if (GlobalData.IsShowEvaluate == 1) return "已经弹出了评价";
        GlobalData.CheckNewDay();
        if (GlobalData.LastShowEvaluateUIDay >= GlobalData.Day) return "今天已经弹出了评价了";
        if (!SDKOpenFunction.ShowEvaluate.IsOpen()) return "评价开关被关闭";
        if (type == EvaluateType0) return "pingjia2020在线参数为0";
        if (!SDKOpenFunction.DesignMode.IsOpen()) return "开了审核";
        float duration = SDKToolManager.Instance.GetDurationTimeStatic();
        var isLongEnough = duration >= FirstEvaluateTimes;
        CLog.SdkLog($"App运行时长为[{duration}],设置的评价第一次显示时间为[{FirstEvaluateTimes}] 是否显示评价[{isLongEnough}]");
        return isLongEnough ? null : "时长还未达到";
    }

    string? DriveHindrance() =>
        GetOrganicInstallStatic() == 0 ? "该用户是自然量用户"
        : driveEvaluate == null ? "激励评价流程未赋值，请调用:SetDriveEvaluateProcedure"
        : GlobalData.ShowEvaluateUICount > 0 ? "已经显示了普通评价"
        : null;

    static bool Refuse(string reason)
    {
        CLog.SdkLog(reason);
        return false;
    }
}
