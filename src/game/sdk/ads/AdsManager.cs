namespace GameFrame;

/// <summary>Adverts of the platform.</summary>
public sealed class AdsManager : Component
{
    /// <summary>None on a platform without adverts.</summary>
    public static AdsManager? Instance => RunningGame.Slot<AdsManager>();

    /// <summary>The name under which adverts are counted.</summary>
    public string? GameName { get; set; }

    public void HideBanner() => CLog.AdsLog("hideBannerStatic");

    protected override void OnCreated() => RunningGame.Slot<AdsManager>() = this;
}
