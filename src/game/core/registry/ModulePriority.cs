namespace GameFrame;

/// <summary>The order of the framework's modules: the highest is updated first and shut down last.</summary>
public static class ModulePriority
{
    public const int DebuggerPriority = 10, DataMondule = 11, GameModuleLogicModule = 12, SoundMondule = 13;
    public const int EffectModule = 20, RedDotModule = 25, LangModule = 30, UIModule = 40, GameDataMondule = 50;
    public const int TimeModule = 60, ObjectPoolPriority = 70, FsmPriority = 80, ProcedurePriority = 90, PreLoadPriority = 100;
    public const int ConfigModule = 110, ResourcesModule = 119, AssetbundleModule = 120, VersionMondule = 130;
}
