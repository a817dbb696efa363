namespace Awning;

/// <summary>
/// What pages of the developer console tell about the machine and the engine. Read at the call, which may be each frame;
/// what can't be known is null.
/// </summary>
public sealed class Facts
{
    readonly Engine engine;
    DeviceFacts? device;
    GraphicsFacts? graphics;

    internal Facts(Engine engine) => this.engine = engine;

    /// <summary>Only what can change is read again.</summary>
    public DeviceFacts Device => (device ??= DeviceFacts.Read()).WithBattery() with
    {
        UniqueId = InstallationId,
        SupportsAudio = engine.Audio.IsAudible,
    };

    /// <summary>Drawn by lot when first asked for: it tells installations apart, and nothing about the machine.</summary>
    public string InstallationId
    {
        get
        {
            const string Key = nameof(InstallationId);
            if (engine.Settings.GetText(Key) is { Length: > 0 } known) return known;
            engine.Settings.Set(Key, Guid.NewGuid().ToString("N"));
            engine.Settings.Save();
            return engine.Settings.GetText(Key);
        }
    }

    public ScreenFacts Screen => engine.Window?.Facts ?? new ScreenFacts { Size = engine.Screen.WindowSize };

    /// <summary>All empty without a renderer.</summary>
    public GraphicsFacts Graphics => graphics ??= engine.Renderer?.Facts ?? new GraphicsFacts();
    public Quality Quality { get; } = new();

    /// <summary>Everything of a kind in memory: <see cref="IEngineObject"/> is all there is.</summary>
    public List<ObjectFacts> Objects(Type kind) => LiveObjects.Find(engine, kind);
    public List<ObjectFacts> Objects<T>() => Objects(typeof(T));
}

/// <summary>
/// The levels of drawing quality. This engine draws in one: what costs time is found out while it runs, not chosen.
/// </summary>
public sealed class Quality
{
    public IReadOnlyList<string> Levels { get; } = ["Standard"];
    public int Level { get; private set; }

    /// <param name="applyExpensive">Also what takes a moment, such as drawing all models anew.</param>
    public void Set(int level, bool applyExpensive = false) => Level = Math.Clamp(level, 0, Levels.Count - 1);

    /// <summary>Colors are used as they are given, without conversion to light values.</summary>
    public string ColorSpace => "Gamma";

    /// <summary>Of which a pixel of a model is made, so that its edges are smooth.</summary>
    public const int Samples = 4;
    public int AntiAliasing => Samples;
    public int PixelLights => 1;

    /// <summary>Frames of the screen that one of the game lasts at least.</summary>
    public int VerticalSync => 1;
}
