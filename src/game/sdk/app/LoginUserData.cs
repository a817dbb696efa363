namespace GameFrame;

/// <summary>An account as the platform describes it.</summary>
public sealed class LoginUserData
{
    public const string Tourist = RequestLogin.Tourist;

    public string? userId, userName, password, nickName, icon, phone, age, gender, email;

    /// <summary>The kind of the account.</summary>
    public string? type;
    public string? openId, unionId, qq_vipLevel, qq_yellowVipLevel, city, province, country, lon, lat;
    public string? app_version, app_name, plat, ext, deviceId;
}
