/*
 * Turns names into addresses by asking the platform. A service address comes from the platform for
 * DType.RD, and otherwise from the values whose loading InitConfig starts, so it needs IsActiveD.
 * A resource address starts with the domain chosen by country and type.
 */
namespace GameFrame;

public enum CdnType { Old = 0, New = 1 }
public enum TeamType { Team3 = 0, Team4 = 1, Team5 = 2 }

// Addresses of servers, which only the platform knows.
public sealed partial class SDKToolManager
{
    const int MainlandChina = 100;

    /// <summary>Of a service of a game; empty when there is none.</summary>
    public string? GetGameBizDomainStatic_Override(string gamename, DType dType, string businessName)
    {
        if (dType == DType.RD) return GetGameBizDomainStatic(gamename, businessName);
        if (IsActiveD) return GameFrameMono.Instance.GetDomainValue(gamename, dType, businessName);
        CLog.SdkLog("要获取测试域名，请打开[NetDType]在线参数");
        return "";
    }

    public string? GetGameCDNDomainStatic_Override(CdnType cdnType)
    {
        // Outside this country code the type has no effect: Old and New give the same domain.
        if (AppInfoManager.Instance.GetLocaleCountryCode() != MainlandChina) return GetGameCDNDomainStatic("cdn-xjp");
        return cdnType switch
        {
            CdnType.Old => GetGameCDNDomainStatic("marlotapposs"),
            CdnType.New => GetGameCDNDomainStatic("cdn-hz"),
            _ => null,
        };
    }

    public string GetGameNewCDNDomainByTeam(TeamType teamType)
    {
        var team = teamType switch { TeamType.Team4 => "chuangxin", TeamType.Team5 => "app-vy", _ => "app-3" };
        var build = GlobalData.IsReleaseVersion ? "Release" : "Test";
        // Team4 in a test build gives domain/chuangxin/Test/ and then the two names of AppSetting.
        // A null domain joins as empty text, which leaves a leading slash.
        var address = string.Join('/',
            GetGameCDNDomainStatic_Override(CdnType.New), team, build, AppSetting.VireRaziName, AppSetting.PlatformName);
        CLog.SdkLog("获取的CDN地址：" + address);
        return address;
    }
}
