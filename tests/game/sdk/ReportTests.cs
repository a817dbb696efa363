using Varnlake.Tests.Core;

namespace Varnlake.Tests.Sdk;

public sealed class ReportTests : GameTest
{
    [Fact]
    public void A_report_is_a_line_with_what_is_known()
    {
        AppSetting.VireRaziName = "Shelves";
        ReportManager.Instance.ReportEvent("rating", "open1", 0);
        Assert.EndsWith("[Report:]rating, open1</color>", Lines.Last);
        ReportManager.Instance.NewReportGameStart(new game_start { mode_level = 5, activity_param1 = "Käse \"a\"" });
        Assert.EndsWith(
            """[Report:]game_start{"mode_name":"None","mode_level":5,"activity_param1":"Käse \"a\"","game_name":"Shelves"}</color>""",
            Lines.Last);
        MyReportManage.Instance.CloseSetting();
        Assert.EndsWith(
            """[Report:]item_use{"mode_name":"None","activity_name":"CloseSetting","game_name":"VL_mode"}</color>""", Lines.Last);
    }

    [Fact]
    public void Without_platform_nothing_is_sent()
    {
        AppSetting.IsIgnoreSDK = true;
        MyReportManage.Instance.CloseSetting();
        Assert.Empty(Lines.All);
    }

    [Fact]
    public void A_report_that_nobody_reads_costs_next_to_nothing()
    {
        CLog.SetIsShowLog(false);
        Assert.InRange(Garbage.Of(MyReportManage.Instance.CloseSetting), 0, 300);
    }
}
