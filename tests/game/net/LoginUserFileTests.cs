using Varnlake.Tests.Core;

namespace Varnlake.Tests.Net;

public sealed class LoginUserFileTests : SavedGameTest
{
    [Theory]
    [InlineData("{userId=12, type=1, ext=a=b}", "12", "1", "a=b")]
    [InlineData("{ userId = 12 , userId=13}", " 12 ", "", "")]
    [InlineData("nothing", "", "", "")]
    public void The_platform_writes_accounts_in_its_own_way(string text, string userId, string type, string ext)
    {
        var user = Util.ResolveUserInfo(text)!;
        Assert.Equal((userId, type, ext, ""), (user.userId, user.type, user.ext, user.deviceId));
        Assert.Null(Util.ResolveUserInfo(""));
    }

    [Fact]
    public void The_last_account_is_kept_until_it_is_deleted()
    {
        var file = GamePath.Instance.UserDataPath + Util.SaveFileName;
        Assert.Null(Util.ReadLoginUserInfo());
        Util.SaveLoginUserInfo(new LoginUserData { userId = "secret", type = "7" });
        Util.SaveLoginUserInfo(new LoginUserData { userId = "secret", type = "8" });
        Assert.Equal(("secret", "8"), (Util.ReadLoginUserInfo()!.userId, Util.ReadLoginUserInfo()!.type));
        Assert.Contains("secret", FileManager.Instance.ReadFilByEncrypt(file));

        File.WriteAllText(file, "damaged");
        Assert.Equal("7", Util.ReadLoginUserInfo()!.type);
        File.WriteAllBytes(file, XXTEAHelper.Encrypt("""{"userId":"old"}"""u8.ToArray(), GameConst.LoginUserKey));
        Assert.Equal("old", Util.ReadLoginUserInfo()!.userId);
        Util.DeleteLoginInfo();
        Assert.Null(Util.ReadLoginUserInfo());
    }
}
