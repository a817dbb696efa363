/*
 * Makes the console's information and profiler pages and pairs each window with the
 * slash-separated path it belongs under. Each call of Make creates new windows, so two results
 * share neither toggles nor samples. Most pages under Profiler/Memory are one window class, which
 * Memory<T> sets up for the kind of object to list.
 */
namespace GameFrame.Debugger;

/// <summary>All pages that tell about the machine and the engine, with their places in the console.</summary>
static class InformationPages
{
    /// <summary>
    /// The memory pages start empty, since their windows read the objects only once their button is
    /// pressed.
    /// </summary>
    public static (string Path, IDebuggerWindow Window)[] Make() =>
    [
        ("Information/System", new SystemInformationWindow()),
        ("Information/Environment", new EnvironmentInformationWindow()),
        ("Information/Screen", new ScreenInformationWindow()),
        ("Information/Graphics", new GraphicsInformationWindow()),
        ("Information/Input/Summary", new InputSummaryInformationWindow()),
        ("Information/Input/Touch", new InputTouchInformationWindow()),
        ("Information/Input/Location", new InputLocationInformationWindow()),
        ("Information/Input/Acceleration", new InputAccelerationInformationWindow()),
        ("Information/Input/Gyroscope", new InputGyroscopeInformationWindow()),
        ("Information/Input/Compass", new InputCompassInformationWindow()),
        ("Information/Other/Scene", new SceneInformationWindow()),
        ("Information/Other/Path", new PathInformationWindow()),
        ("Information/Other/Time", new TimeInformationWindow()),
        ("Information/Other/Quality", new QualityInformationWindow()),
        ("Information/Other/Web Player", new WebPlayerInformationWindow()),
        ("Profiler/Summary", new ProfilerInformationWindow()),
        ("Profiler/Memory/总览", new RuntimeMemorySummaryWindow()),
        ("Profiler/Memory/All", Memory<IEngineObject>()),
        ("Profiler/Memory/贴图", Memory<Texture>()),
        ("Profiler/Memory/Mesh", Memory<Mesh>()),
        ("Profiler/Memory/材质", Memory<Material>()),
        ("Profiler/Memory/Shader", Memory<Shader>()),
        ("Profiler/Memory/动画", Memory<MotionClip>()),
        ("Profiler/Memory/音频", Memory<AudioClip>()),
        ("Profiler/Memory/Font", Memory<Font>()),
        ("Profiler/Memory/Text", Memory<TextAsset>()),
        ("Profiler/Memory/序列化", Memory<SettingsAsset>()),
        ("Profiler/Reference Pool", new ReferencePoolInformationWindow()),
    ];

    /// <summary>
    /// The constraint lets only engine objects through at compile time; the window itself gets just
    /// the Type. Memory&lt;Mesh&gt;() thus asks the engine for objects of typeof(Mesh), and
    /// Memory&lt;IEngineObject&gt;() asks by the interface.
    /// </summary>
    static RuntimeMemoryInformationWindow Memory<T>() where T : IEngineObject => new(typeof(T));
}
