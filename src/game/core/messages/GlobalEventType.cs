/*
 * Fixes the texts under which the framework's messages travel, so that sender and listener share a
 * constant instead of typing a string twice. MsgDispatcher finds listeners by the text alone, in a
 * table that the messages of GameEvent use as well. A text must therefore differ from those in
 * both classes, or two messages would reach the same listeners. The class keeps no state and sends
 * nothing.
 */
namespace GameFrame;

/// <summary>Names of the framework's own messages.</summary>
public static class GlobalEventType
{
    public const string VideoButtonStatus = "VideoButtonStatus";
    /// <summary>
    /// Name and text often differ: some texts carry the prefix GF_, others do not. Whoever listens
    /// with a literal string needs the text, so ShowAdsVideo is heard only as GF_ShowAdsVideo.
    /// </summary>
    public const string ApplicationWillResignActive = "GF_ApplicationWillResignActive";
    public const string ShowAdsVideo = "GF_ShowAdsVideo";
    public const string AdsPlayCallBack = "GF_AdsPlayCallBack";
    public const string ShowInterst = "GF_ShowInterst";
    public const string GlobalVolumeChange = "GlobalVolumeChange";
    public const string GamePause = "GamePause";
    /// <summary>
    /// Another message than GamePause: the texts differ, so a listener of one is not called for the
    /// other.
    /// </summary>
    public const string NewGamePause = "GF_NewGamePause";
    public const string GameFocus = "GF_GameFocus";
    public const string PreLoadStart = "PreLoadStart";
    public const string AudioPlayStart = "AudioPlayStart";
    public const string AudioPlayEnd = "AudioPlayEnd";
    public const string SceneLoadOver = "SceneLoadOver";
    public const string EnterGame = "EnterGame";
    public const string ReadyExitGame = "ReadyExitGame";
    public const string VireRaziExitLogic = "VireRaziExitLogic";
    public const string ExitGame = "ExitGame";
    public const string BackGameCollection = "BackGameCollection";
    public const string AndroidBackKey = "AndroidBackKey";
    public const string AppChangeTestMode = "AppChangeTestMode";
    public const string OpenUI = "OpenUI";
    public const string CloseUI = "CloseUI";
    public const string MakeRoom = "MakeRoom"; // a window comes up, and nothing may hang in the air before it
    public const string GameEnterNewDay = "GameEnterNewDay";
    public const string CutoverLoginSuccess = "GF_CutoverLoginSuccess";
    /// <summary>
    /// Here the name has the prefix too, so name and text are equal.
    /// </summary>
    public const string GF_UIButtonClick = "GF_UIButtonClick";
    public const string HttpWebRequestError = "GF_HttpWebRequestError";
    public const string HttpServerErrorCode = "GF_HttpServerErrorCode";
    public const string ReceiveServerTime = "GF_ReceiveServerTime";
    public const string ReceiveLogin = "GF_ReceiveLogin";
    public const string ReceiveLoginOut = "GF_ReceiveLoginOut";
    public const string ReceiveGameDataVer = "GF_ReceiveGameDataVer";
    public const string LoginSynDataOver = "GF_LoginSynDataOver";
    public const string ReceiveDataUploaded = "GF_ReceiveDataUploaded";
    public const string ReceiveGetOtherGameData = "GF_ReceiveGetOtherGameData";
    public const string ReceiveUserAttachment = "GF_ReceiveUserAttachment";
    public const string ServerBindOver = "GF_ServerBindOver";
    public const string LoginForcedbind = "GF_LoginForcedbind";
}
