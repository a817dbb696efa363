using System.Collections;
using System.Text;

namespace GameFrame;

/// <summary>
/// The framework's own place in the scene. Turns what happens to the window into messages and keeps two tables: the games of a
/// collection and the servers' addresses.
/// </summary>
public sealed class GameFrameMono : Component, IAppEvents
{
    static ref GameFrameMono? instance => ref RunningGame.Slot<GameFrameMono>();

    readonly PauseArbiter arbiter = new();
    DomainData domains = new();
    bool hasFocus = true;
    bool isOn;

    public static GameFrameMono Instance => Persistent.Need(ref instance, "GameFrameMono");

    public PauseState PauseState => arbiter.State;

    /// <summary>Before it, events of the window change nothing.</summary>
    public static void Init()
    {
        Log.Info("初始化GameFrameMono");
        Instance.isOn = true;
    }

    /// <summary>The game itself wants to stand, or to go on.</summary>
    public void TriggerPause(bool pause)
    {
        if (isOn) arbiter.Ask(pause, PauseSource.ActiveTriggerPause);
    }

    public void OnPause(bool paused)
    {
        if (isOn) arbiter.Ask(paused, PauseSource.AppPause);
    }

    public void OnFocus(bool focused)
    {
        if (!isOn) return;
        if (focused != hasFocus)
        {
            hasFocus = focused;
            MsgDispatcher.SendMessage(GlobalEventType.GameFocus, focused);
        }
        arbiter.Ask(!focused, PauseSource.AppFocus);
    }

    public string GetDomainValue(string gameName, DType kind, string businessName) =>
        domains.GetValue(gameName, kind, businessName);

    /// <summary>Fetches the servers' addresses, if the build says from where.</summary>
    public void StartStoredValueRoutine() => StartCoroutine(ReadDomainConfig());

    protected override void OnStarted() => StartCoroutine(ReadGameInfos());

    IEnumerator ReadDomainConfig()
    {
        CLog.DefaultLog("加载域名表：ReadDomainConfig");
        if (GameConst.DomainTable == "") yield break;
        using var request = WebRequest.Get(GameConst.DomainTable).Send();
        yield return Wait.Until(() => request.IsDone);
        if (request.Error != "") yield break;
        try
        {
            var table = JsonText.ReadObject<DomainData>(FileCrypto.DecryptToString(request.Body))!;
            // An empty row would fail every question after it.
            table.Datas.RemoveAll(row => row is null);
            CLog.DefaultLog("加载域名表成功");
            domains = table;
        }
        catch (Exception error)
        {
            Log.Error("加载域名错误:" + error.Message);
        }
    }

    static IEnumerator ReadGameInfos()
    {
        using var request = WebRequest.Get(AppFolders.StreamingAssets + "/" + GameConst.GameInfoFileName).Send();
        yield return Wait.Until(() => request.IsDone);
        if (request.Error == "") GameFrameEntry.SetGameInfos(Encoding.UTF8.GetString(request.Body));
    }
}
