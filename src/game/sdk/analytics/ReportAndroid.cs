using static GameFrame.AndroidClass;

namespace GameFrame;

/// <summary>The platform's own road for reports, method by method. Whoever calls them writes the log.</summary>
public abstract class ReportAndroid : Component
{
    // ---- an event with a label, and how often or how long

    public void OnEvent(string event_id, string label) => BaseActivityHelper.Tell([event_id, label], isLogged: false);
    public void OnEvent(string event_id, string label, int n) => BaseActivityHelper.Tell([event_id, label, n], isLogged: false);
    public void OnEventDuration(string event_id, int ms) => BaseActivityHelper.Tell([event_id, ms], isLogged: false);
    public void OnEventDuration(string event_id, string label, int ms) => BaseActivityHelper.Tell([event_id, label, ms], isLogged: false);
    public void OnEventOnlyOnce(string event_id, string label) => BaseActivityHelper.Tell([event_id, label], isLogged: false);
    public void OnEventOnlyOnce(string event_id, string label, int n) => BaseActivityHelper.Tell([event_id, label, n], isLogged: false);

    // ---- an event with properties

    public void OnNewEvent(string eventId) => BaseActivityHelper.Tell([eventId], isLogged: false);
    public void OnNewEvent(string eventId, string jsonProperties) => BaseActivityHelper.Tell([eventId, jsonProperties], isLogged: false);
    public void OnNewEventOnlyOnce(string eventId) => BaseActivityHelper.Tell([eventId], isLogged: false);
    public void OnNewEventOnlyOnce(string eventId, string jsonProperties) =>
        BaseActivityHelper.Tell([eventId, jsonProperties], isLogged: false);

    /// <summary>A step of a video button: 1 it was shown, 2 with a video ready, 3 it was clicked.</summary>
    public void TrackVideoStatic(int type) => AdsManagerTemplate.Tell([type], isLogged: false);
    public void OnEventHomeApp() => GameActHelper.Tell();
}
