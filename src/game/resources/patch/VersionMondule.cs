using System.Collections;

namespace GameFrame;

/// <summary>The first module of all: reads what the others must know before they look for anything in the package.</summary>
public sealed class VersionMondule : GameFrameModule
{
    public override int Priority => 130;

    public override void Init()
    {
        if (IsInit) InitCallback?.Invoke();
        else UpdateManager.Instance.StartRoutine(CheckBundleSource());
    }

    public override void Start() { }
    public override void Update(float elapse, float realElapse) { }
    public override void Shutdown() => IsInit = false;

    IEnumerator CheckBundleSource()
    {
        yield return KeywordEncryption.CreateWaitRoutine();
        yield return AppSetting.LoadProjectSetting();
        CLog.DefaultLog("初始化VersionMondule完成");
        Ready();
    }
}
