/*
 * Numbers the features that callers test with IsOpen, as the permission rules do with DesignMode;
 * each number is written out, so a new name shifts no other.
 */
namespace GameFrame;

/// <summary>What the platform can offer or withhold.</summary>
public enum SDKOpenFunction
{
    InstallVersion = 0,
    FirstStartVer = 1,
    IsWifi = 2,
    isRootSystem = 3,
    ShowMoreGameStatic = 4,
    AdsVideo = 5,
    DesignMode = 6,
    ShowShare = 7,
    ShowLogin = 8,
    ShowFeedback = 9,
    GDPRUser = 10,
    ShowPolicy = 11,
    ShowUserProtocol = 12,
    ShowRealName = 13,
    ShowContactInfo = 14,
    VideoIsReady = 15,
    ShowEvaluate = 16,
    ShowGameBanHao = 17,
    ShowOppoGameCenter = 20,
    DrawVideo = 21,
    PrivacyRecall = 22,
}
