/*
 * Answers whether a platform function is open and says what its button does.
 * GetSDKOpenFunctionState looks in dicFunctionState first and asks the managers through GetState
 * only for a missing entry or a refresh. ChangeVideoBtnState writes VideoIsReady into the same
 * dictionary, so that answer can change without a question. BindFunctionBtn attaches the action
 * from dicFunctionAction when a button is bound, so replacing an entry later does not reach
 * buttons already bound.
 */
namespace GameFrame;

// What the platform can offer or withhold: where each answer comes from, and what a button for it does.
public sealed partial class KVNSDKManager
{
    /// <summary>What the platform has answered so far.</summary>
    internal readonly Dictionary<SDKOpenFunction, bool> dicFunctionState = [];

    /// <summary>
    /// These three are looked up at each use, so the click actions below hold no manager of their
    /// own and creating the dictionary touches none.
    /// </summary>
    static AppInfoManager Info => AppInfoManager.Instance;
    static AppUserManager User => AppUserManager.Instance;
    static SDKToolManager Tools => SDKToolManager.Instance;

    /// <summary>What a click on a button of the function does.</summary>
    public Dictionary<SDKOpenFunction, Action> dicFunctionAction { get; } = new()
    {
        [SDKOpenFunction.AdsVideo] = AdsVideoFunction,
        [SDKOpenFunction.ShowLogin] = () => User.LoginComStatic(1),
        [SDKOpenFunction.ShowFeedback] = () => User.ShowFeedback(),
        [SDKOpenFunction.GDPRUser] = () => User.ShowGDPRDialogStatic(),
        [SDKOpenFunction.ShowPolicy] = () => Tools.GotoPrivacyPolicyStatic(),
        [SDKOpenFunction.ShowUserProtocol] = () => Tools.GotoTermsServiceStatic(),
        [SDKOpenFunction.ShowGameBanHao] = () => Tools.ShowGameBanHao(),
        [SDKOpenFunction.ShowOppoGameCenter] = () => Tools.OpenOppoGameCenterStatic(),
        [SDKOpenFunction.DrawVideo] = () => AdsManager.Instance.ShowDrawVideoStatic(),
        [SDKOpenFunction.PrivacyRecall] = () => Info.OpenPrivacyRecallActStatic(),
    };

    /// <summary>Asked of the platform once, and again on a refresh.</summary>
    public bool GetSDKOpenFunctionState(SDKOpenFunction sDKOpenFunction, bool IsRefresh)
    {
        // Tests for the key and not for its value, so a stored false counts as an answer too: a
        // function that was closed at the first question stays closed until a refresh or a direct
        // write.
        if (IsRefresh || !dicFunctionState.ContainsKey(sDKOpenFunction))
            dicFunctionState[sDKOpenFunction] = GetState(sDKOpenFunction);
        return dicFunctionState[sDKOpenFunction];
    }

    /// <summary>
    /// Turns the managers' answers into yes or no without storing them. The numbers differ in
    /// meaning: DesignMode and ShowGameBanHao are open at 0, DrawVideo only at 1. A function
    /// without a line here is closed, so a new one needs its own line before its button can show.
    /// </summary>
    static bool GetState(SDKOpenFunction function) => function switch
    {
        SDKOpenFunction.InstallVersion => Info.IsInstallVersion(),
        SDKOpenFunction.FirstStartVer => Info.IsFirstStartVer(),
        SDKOpenFunction.IsWifi => Info.IsWifi(),
        SDKOpenFunction.isRootSystem => Info.IsRootSystem(),
        SDKOpenFunction.ShowMoreGameStatic => Info.ShowMoreGameStatic(),
        SDKOpenFunction.AdsVideo => AdsManager.Instance.IsCanShowVideo(),
        SDKOpenFunction.DesignMode => Info.GetDesignModeStatic() == 0,
        SDKOpenFunction.ShowShare => User.IsShowShare_Override(),
        SDKOpenFunction.ShowLogin => User.ShowLogin_Override(),
        SDKOpenFunction.ShowFeedback => User.IsShowFeedback(),
        SDKOpenFunction.GDPRUser => User.IsRequestLocationInEeaOrUnknownStatic(),
        SDKOpenFunction.ShowPolicy or SDKOpenFunction.ShowUserProtocol => Tools.IsShowPolicy(),
        SDKOpenFunction.ShowRealName => Tools.IsShowRealNameRegistration(),
        SDKOpenFunction.ShowContactInfo => Tools.IsShowContactInformation(),
        SDKOpenFunction.VideoIsReady => AdsManager.Instance.isVideoReady(),
        SDKOpenFunction.ShowEvaluate => User.IsShowEvaluate(),
        SDKOpenFunction.ShowGameBanHao => Tools.GetGameBanHaoType() == 0,
        SDKOpenFunction.ShowOppoGameCenter => Tools.CanShowOppoGameCenterStatic(),
        SDKOpenFunction.DrawVideo => AdsManager.Instance.GetDrawVideoButtonStatusStatic() == 1,
        SDKOpenFunction.PrivacyRecall => Info.ShowPrivacyRecallStatic(),
        _ => false,
    };
}
