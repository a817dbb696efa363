namespace Varnlake;

/// <summary>Settings of the whole game, out of the configuration.</summary>
public sealed class SetConfig
{
    /// <summary>1: players can keep their progress with an account.</summary>
    public int LoginOpen;
}

/// <summary>The tables of the configuration, read once at the start.</summary>
public sealed class ConfigMgr
{
    static ConfigMgr? instance;

    bool isInitialize;

    public static ConfigMgr Instance => instance ??= new ConfigMgr();

    /// <summary>None without the table.</summary>
    public SetConfig? setConfig { get; private set; }

    public void SetConfigABRes(ResourcesInfo resources) => ConfigRead.configRes = resources;

    public void Initialize()
    {
        ConfigRead.IsUserJsonUtility = true;
        if (isInitialize) return;
        setConfig = ConfigRead.readConfigVByEngineJson<SetConfig>();
        isInitialize = true;
    }

    /// <summary>As at the start of the program.</summary>
    internal static void Reset() => instance = null;
}
