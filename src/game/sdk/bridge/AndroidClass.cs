/*
 * Pairs the names of platform classes with the log that their calls go to. Creating a JavaClass
 * only stores the two, and the platform is reached later, in Ask or Tell, so nothing here checks a
 * name: it has to match the platform's class exactly.
 */
namespace GameFrame;

/// <summary>The classes of the platform that the game talks to.</summary>
public static class AndroidClass
{
    public static JavaClass GameActHelper { get; } = new("com.mirelth.game.GameActHelper", CLog.SdkLog);
    public static JavaClass BaseActivityHelper { get; } = new(SdkDefine.ReportClassName, CLog.SdkLog);
    public static JavaClass UserAppHelper { get; } = new("com.mirelth.common.UserAppHelper", CLog.SdkLog);
    public static JavaClass AdsManagerTemplate { get; } = new(SdkDefine.AdsClassName, CLog.AdsLog);
    public static JavaClass Engine2dAdsViewHelper { get; } = new("com.mirelth.game.feed.Engine2dAdsViewHelper", CLog.AdsLog);
    public static JavaClass FeedAdsGameHelper { get; } = new("com.mirelth.game.feed.FeedAdsGameHelper", CLog.AdsLog);
    public static JavaClass AdsManager { get; } = new("com.mirelth.ad.AdsManager", CLog.AdsLog);
    public static JavaClass ShareHelper { get; } = new("com.mirelth.game.helper.ShareHelper", CLog.SdkLog);
}
