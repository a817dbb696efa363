/*
 * Checks the bridge between the game's SDK managers and the platform, from the exact calls to the
 * answers that come back. The large test puts a Witness in front of the faked desktop and compares
 * what it saw with PlatformMethods.Table. The others set answers on the desktop, call the managers
 * and look at results, log lines or the time at which callbacks come. Answers have to be set
 * before the manager asks, as some are remembered.
 */
using System.Reflection;
using Varnlake.Tests.Core;

namespace Varnlake.Tests.Sdk;

public sealed class BridgeTests : SavedGameTest
{
    /// <summary>Writes down what it is asked, and lets the desktop answer.</summary>
    sealed class Witness(string name, IPlatformClass desktop, List<string> seen) : IPlatformClass
    {
        public object? Call(string method, object?[] arguments)
        {
            // Asked first, because the note includes the type of the answer. A null counts as
            // void.
            var answer = desktop.Call(method, arguments);
            seen.Add($"{name} {Name(answer?.GetType() ?? typeof(void))} {method}({string.Join(", ", arguments)})");
            return answer;
        }
    }

    static readonly Type[] Bridges =
        [typeof(SDKToolAndroid), typeof(AdsAndroid), typeof(AppInfoAndroid), typeof(AppUserAndroid), typeof(ReportAndroid)];

    /// <summary>
    /// Gives the type as the table writes it, with the keyword for common types. An int array
    /// becomes int[], by way of its element type.
    /// </summary>
    static string Name(Type type) => type.IsArray ? Name(type.GetElementType()!) + "[]" : type.Name switch
    {
        "Void" => "void",
        "String" => "string",
        "Boolean" => "bool",
        "Int32" => "int",
        "Int64" => "long",
        "Single" => "float",
        _ => type.Name,
    };

    /// <summary>A value of the parameter's kind that tells its place.</summary>
    static object Sample(ParameterInfo parameter) => parameter.ParameterType switch
    {
        var type when type == typeof(string) => $"text{parameter.Position}",
        var type when type == typeof(bool) => true,
        var type when type == typeof(int[]) => new int[parameter.Position],
        var type when type == typeof(string[]) => Array.Empty<string>(),
        var type => Convert.ChangeType(parameter.Position + 1, type),
    };

    [Fact]
    public void Every_method_reaches_the_platform_as_it_is_there_and_is_answered()
    {
        List<string> seen = [], found = [], expected = [];
        var home = "";
        foreach (var line in PlatformMethods.Table.Split('\n').Select(line => line.TrimEnd()))
        {
            // A line without indent names a class of the platform, and the indented lines below
            // are its methods. Each method is expected with that name in front, and each class
            // gets a witness of its own.
            if (line.StartsWith(' ')) expected.Add($"{home} {line.Trim()}");
            else Engine.Platform.Register(home = line, new Witness(line, Desktop, seen));
        }
        // Inherited methods are left out, so just those that a bridge declares itself are tried.
        const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.Instance;
        foreach (var method in Bridges.SelectMany(bridge => bridge.GetMethods(Own)))
        {
            seen.Clear();
            // The component in use derives directly from the bridge class. Single fails if there
            // is none or more than one.
            var owner = KVNSDKManager.Instance.Node.Components.ToArray().Single(part => part.GetType().BaseType == method.DeclaringType);
            // A text at place 0 is text0 and a number at place 1 is 2, so arguments that were
            // swapped on the way show in the call.
            var samples = method.GetParameters().Select(Sample).ToArray();
            method.Invoke(owner, samples);
            var call = Assert.Single(seen);
            Assert.EndsWith($"({string.Join(", ", samples)})", call);
            var takes = string.Join(", ", method.GetParameters().Select(p => $"{Name(p.ParameterType)} {p.Name}"));
            // Swaps the values for the declared types and names: H void m(1, 2) becomes H void
            // m(int a, int b), the form of the expected lines.
            found.Add($"{call[..call.IndexOf('(')]}({takes})");
        }
        // It takes a way of its own, past a check.
        expected.RemoveAll(line => line.Contains("setGameId"));
        // Reflection and table have orders of their own, so both sides are sorted by the same
        // rule.
        Assert.Equal(expected.Order(StringComparer.Ordinal), found.Order(StringComparer.Ordinal));
    }

    [Fact]
    public async Task Answers_come_in_a_later_frame_to_who_asked_last()
    {
        var answers = new List<object>();
        var tools = SDKToolManager.Instance;
        tools.CheckSensitiveWordByUrlStatic_M("first", _ => answers.Add("nobody"));
        // Takes the place of the first callback, which is then never called. That is why no
        // "nobody" turns up below.
        tools.CheckSensitiveWordByUrlStatic_M("second", answers.Add);
        tools.createQRcodeAsyncStatic_Override("x", 8, 8, 0, answers.Add);
        tools.ShowPhotoCameraAuthorizationStatic_Override(2, (type, result) => answers.Add((type, result)));
        AppUserManager.Instance.LoginComStatic_Override(1, (code, user) => answers.Add((code, user)));
        Engine.SystemLanguage = "de-AT";
        AppInfoManager.Instance.GetOnlineOsCountryCode_Override(answers.Add);
        var gm = tools.IsCanShowGM();
        // Nothing may be answered within the call itself, as callers rely on being done with their
        // own work first.
        Assert.Empty(answers);
        Assert.False(gm.IsCompleted);
        Engine.StepFor(.1);
        // The answers stand in the order of the requests. The country is the part of de-AT behind
        // the dash.
        Assert.Equal(["", "", "", (2, 0), (0, ""), "AT"], answers);
        Assert.False(await gm);
    }

    [Fact]
    public void Switched_off_it_answers_nothing_and_is_not_asked()
    {
        AppSetting.IsIgnoreSDK = true;
        // Would throw if the platform were asked, so the false below can only be the default of
        // the type.
        Desktop.Answer("isWifi", _ => throw new InvalidOperationException());
        Assert.Equal((false, null, 0, 0f), (AppInfoManager.Instance.IsWifi(), AppInfoManager.Instance.GetDeviceId(),
            SDKToolManager.Instance.GetNetworkingStateStatic(), AdsManager.Instance.GetBannerSizeScale(1)));
    }

    [Fact]
    public void Calls_are_written_with_names_and_answers()
    {
        var tools = SDKToolManager.Instance;
        tools.VibrateStatic(50, 2);
        // A call is logged with its parameters as name[value], run together without a space.
        Assert.EndsWith("调用安卓vibrateStatic: milliseconds[50]shakeLevel[2]", Lines.Last);
        tools.ShowExitDialog();
        Assert.True(Lines.Have("调用安卓showExitDialog: "));
        tools.IsAppInstalled(7);
        // With an answer, the line has a second colon and ends in the value that came back.
        Assert.EndsWith("调用安卓isAppInstalled:: id[7] 返回值为：[False]", Lines.Last);
        tools.GetGameBanHaoType();
        Assert.EndsWith("调用安卓getGameBanHaoType::  返回值为：[1]", Lines.Last);
        tools.CopyMsgToClipboard(null!);
        // A null is written as nothing between the brackets and does not break the logging.
        Assert.EndsWith("msg[]", Lines.Last);
        var count = Lines.Count;
        AppInfoManager.Instance.GetDeviceId();
        tools.PlayEffect("a", false);
        // Some calls are left out of the log, these two among them.
        Assert.Equal(count, Lines.Count);
    }

    /// <summary>
    /// The number is read from the digits at the end of the name, so oppo12 gives 12, and a name
    /// without digits gives 0.
    /// </summary>
    [Theory]
    [InlineData("google_huawei", 4, 0)]
    [InlineData("oppo12", 1, 12)]
    [InlineData("toutiao7", 6, 7)]
    [InlineData("desktop", 0, 0)]
    [InlineData("", 0, 0)]
    public void A_shop_is_known_by_its_name(string channel, int kind, int number)
    {
        Desktop.Answer("getAppChannel", channel);
        Assert.Equal((kind, number), AppInfoManager.Instance.GetAppChannel_Override());
    }

    /// <summary>
    /// The online parameter outweighs the code from the network: 1 with 0 stays closed, 0 with 1
    /// opens. A debug version opens even with two zeros, and a code that is no number counts as a
    /// refusal.
    /// </summary>
    [Theory]
    [InlineData("1", "", false, true)]
    [InlineData("1", "0", false, false)]
    [InlineData("0", "1", false, true)]
    [InlineData("no number", "", false, false)]
    [InlineData("0", "0", true, true)]
    public async Task Tools_of_the_makers_open_for_makers(string network, string parameter, bool isDebug, bool isOpen)
    {
        SDKToolManager.Instance.IsDebugVer = isDebug;
        Desktop.OnlineParams["gm_tool_param"] = parameter;
        Desktop.Answer("checkTestModeStatic", _ =>
        {
            // The platform does not return its reply but sends it by name to the manager while the
            // call is still running. The two dollar signs let single braces stand for themselves.
            Engine.NamedCalls.Send("KVNSDKManager", "checkTestModeCallback", $$"""{"code":"{{network}}"}""");
            return null;
        });
        var answer = SDKToolManager.Instance.IsCanShowGM();
        Engine.StepFor(.1);
        Assert.Equal(isOpen, await answer);
    }

    [Fact]
    public void A_function_is_asked_for_once_and_again_on_a_refresh()
    {
        Assert.False(SDKOpenFunction.ShowPolicy.IsOpen());
        Desktop.Answer("isShowPolicy", true);
        // The platform has changed its mind, but the first answer is remembered until a refresh
        // asks again.
        Assert.False(SDKOpenFunction.ShowPolicy.IsOpen());
        Assert.True(SDKOpenFunction.ShowPolicy.IsOpen(refresh: true));
        Assert.True(SDKOpenFunction.ShowUserProtocol.IsOpen());
        Desktop.Answer("getGameBanHaoType", 0);
        Assert.True(SDKOpenFunction.ShowGameBanHao.IsOpen());
        Assert.False(((SDKOpenFunction)18).IsOpen());
        var parts = KVNSDKManager.Instance.Node.Components.Length;
        KVNSDKManager.InitSDK();
        // A second InitSDK must not add the components again, or each of them would be there
        // twice.
        Assert.Equal(parts, KVNSDKManager.Instance.Node.Components.Length);
    }

    [Fact]
    public void Ten_knocks_at_the_edge_of_the_screen_are_a_sign()
    {
        var signs = 0;
        MsgDispatcher.AddEventListener(GlobalEventType.AppChangeTestMode, _ => signs++);
        void Knock(int times, float y)
        {
            for (var i = 0; i < times; i++)
            {
                Engine.Input.Press(500, y);
                Engine.Step();
                Engine.Input.Release();
                Engine.Step();
            }
        }
        Knock(9, 30);
        // Away from the edges, this ends the series. Without that, the next knock would be the
        // tenth and give the sign too early.
        Knock(1, 900);
        Knock(9, 1890);
        Assert.Equal(0, signs);
        // Upper and lower edge count together: nine at 1890 and one at 30 make ten.
        Knock(1, 30);
        Assert.Equal(1, signs);
    }
}
