/*
 * Checks when the request for the IDFA permission falls due: "3_120.5" means from visit 3 and
 * second 120.5 on, both included. The rule must be set online before it is defined, and one that
 * cannot be read is neither due nor saved.
 */
using KVNSDK.Permission;
using Varnlake.Tests.Core;

namespace Varnlake.Tests.Sdk;

public sealed class PermissionTests : SavedGameTest
{
    [Theory]
    [InlineData("3_120.5", 2, 500, false)]
    [InlineData("3_120.5", 3, 120.4f, false)]
    [InlineData("3_120.5", 3, 120.5f, true)]
    [InlineData("3_x", 9, 500, false)]
    [InlineData("3", 9, 500, false)]
    public void A_rule_is_due_from_its_visit_and_its_second_on(string rule, int visits, float seconds, bool isDue)
    {
        Desktop.OnlineParams["IDFA_touchtime"] = rule;
        AppInfoManager.Instance.TrackState = -1;
        PermissionMgr.DefineRequestPermission(PermissionType.IDFA);
        PermissionMgr.TryRequestDefined(visits, seconds);
        Assert.Equal(isDue, Lines.Have("IDFA:申请IDFA权限"));
        Assert.Equal(rule == "3_120.5" ? rule : "", GlobalData.IDFATouchtime);
    }
}
