/*
 * Lists facts about the program, its build and the system in a single table that is filled anew on
 * every draw. What belongs to the entry assembly is looked up once in static fields, and the
 * identifier at the first draw; live values such as focus are read each time. A value that is null
 * ends as an empty cell in DrawItem.
 */
using System.Net.NetworkInformation;
using System.Reflection;

namespace GameFrame.Debugger;

/// <summary>The running program and its build.</summary>
public sealed class EnvironmentInformationWindow : ScrollableDebuggerWindowBase
{
    /// <summary>
    /// There is no managed entry assembly when native code hosts the runtime; the assembly of this
    /// class then takes its place.
    /// </summary>
    static readonly Assembly Program = Assembly.GetEntryAssembly() ?? typeof(EnvironmentInformationWindow).Assembly;
    /// <summary>
    /// Null when the build carries no such attribute.
    /// </summary>
    static readonly string? Product = Program.GetCustomAttribute<AssemblyProductAttribute>()?.Product;
    static readonly string? Company = Program.GetCustomAttribute<AssemblyCompanyAttribute>()?.Company;

    /// <summary>
    /// Asked for at the first draw and kept, so later draws don't call GetPackageName again.
    /// </summary>
    string? identifier;

    protected override void DrawScrollContent(IConsoleGui gui)
    {
        var engine = Engine.Current;
        // Rows with a literal say the same on every system. The reachability row only tells
        // whether some network interface is up, so it reads as a local network whatever the kind
        // of connection.
        DrawTable(gui, "Environment Information",
            ("Product Name", Product),
            ("Company Name", Company),
            ("Game Identifier", identifier ??= AppInfoManager.Instance.GetPackageName()),
            ("正式包：", GlobalData.IsReleaseVersion),
            ("资源是否加密：", "是"),
            ("发布渠道：", AppSetting.EPlatformType),
            ("Application Version", VersionOf(typeof(EnvironmentInformationWindow).Assembly)),
            ("Engine Version", VersionOf(typeof(Engine).Assembly)),
            ("Platform", AppSetting.PlatformName),
            ("System Language", engine.SystemLanguage),
            ("Cloud Project Id", ""),
            ("Build Guid", Program.ManifestModule.ModuleVersionId),
            ("Target Frame Rate", AppSetting.GameFrameRate),
            ("Internet Reachability", NetworkInterface.GetIsNetworkAvailable() ? "ReachableViaLocalAreaNetwork" : "NotReachable"),
            ("Background Loading Priority", "Normal"),
            ("Is Playing", !engine.IsQuitting),
            ("Splash Screen Is Finished", true),
            ("Run In Background", true),
            ("Install Name", ""),
            ("Install Mode", None),
            ("Sandbox Type", None),
            ("Is Mobile Platform", OperatingSystem.IsAndroid() || OperatingSystem.IsIOS()),
            ("Is Console Platform", false),
            ("Is Editor", false),
            ("Is Focused", engine.Input.HasFocus),
            ("Is Batch Mode", engine.IsHeadless));
    }

    static string? VersionOf(Assembly assembly) => assembly.GetName().Version?.ToString(3);
}
