namespace GameFrame;

// One report for each record that needs nothing but to be sent.
public sealed partial class ReportManager
{
    // ---- the course of a level

    public void NewReport_game_unlock(game_unlock ReportClass) => Pass(ReportClass);
    public void NewReport_game_loadstart(game_loadstart ReportClass) => Pass(ReportClass);
    public void NewReport_game_loadover(game_loadover ReportClass) => Pass(ReportClass);
    public void NewReport_game_loadfail(game_loadfail ReportClass) => Pass(ReportClass);
    public void NewReport_game_draw(game_draw ReportClass) => Pass(ReportClass);

    // ---- events

    public void NewReport_activity_warmup(activity_warmup ReportClass) => Pass(ReportClass);
    public void NewReport_activity_unlock(activity_unlock ReportClass) => Pass(ReportClass);
    public void NewReport_activity_enter(activity_enter ReportClass) => Pass(ReportClass);
    public void NewReport_activity_start(activity_start ReportClass) => Pass(ReportClass);
    public void NewReport_activity_success(activity_success ReportClass) => Pass(ReportClass);
    public void NewReport_activity_fail(activity_fail ReportClass) => Pass(ReportClass);
    public void NewReport_activity_reset(activity_reset ReportClass) => Pass(ReportClass);
    public void NewReport_activity_giveup(activity_giveup ReportClass) => Pass(ReportClass);
    public void NewReport_activity_reward(activity_reward ReportClass) => Pass(ReportClass);
    public void NewReport_activity_complete(activity_complete ReportClass) => Pass(ReportClass);

    // ---- goods, tools and parts of windows

    public void NewReport_item_get(item_get ReportClass) => Pass(ReportClass);
    public void NewReport_item_cost(item_cost ReportClass) => Pass(ReportClass);
    public void NewReport_item_use(item_use ReportClass) => Pass(ReportClass);
    public void NewReport_tools_unlock(tools_unlock ReportClass) => Pass(ReportClass);
    public void NewReport_tools_fail(tools_fail ReportClass) => Pass(ReportClass);
    public void NewReport_tools_use(tools_use ReportClass) => Pass(ReportClass);
    public void NewReport_element_use(element_use ReportClass) => Pass(ReportClass);
    public void NewReport_element_result(element_result ReportClass) => Pass(ReportClass);
    public void NewReport_develop_trail(develop_trail ReportClass) => Pass(ReportClass);
    public void NewReport_develop_unlock(develop_unlock ReportClass) => Pass(ReportClass);
    public void NewReport_develop_levelup(develop_levelup ReportClass) => Pass(ReportClass);
    public void NewReport_develop_use(develop_use ReportClass) => Pass(ReportClass);

    // ---- the program and its files

    public void NewReport_game_ui_sort(game_ui_sort ReportClass) => Pass(ReportClass);
    public void NewReport_res_downloadstart(res_downloadstart ReportClass) => Pass(ReportClass);
    public void NewReport_res_downloadover(res_downloadover ReportClass) => Pass(ReportClass);
    public void NewReport_res_downloadfail(res_downloadfail ReportClass) => Pass(ReportClass);
    public void NewReport_res_read_fail(res_read_fail ReportClass) => Pass(ReportClass);

    // ---- logins

    public void NewReport_login_register(login_register ReportClass) => Pass(ReportClass);
    public void NewReport_login_bind(login_bind ReportClass) => Pass(ReportClass);
    public void NewReport_login_request(login_request ReportClass) => Pass(ReportClass);
    public void NewReport_login_success(login_success ReportClass) => Pass(ReportClass);
    public void NewReport_login_fail(login_fail ReportClass) => Pass(ReportClass);
    public void NewReport_login_enterfsm(login_enterfsm ReportClass) => Pass(ReportClass);
    public void NewReport_login_leavefsm(login_leavefsm ReportClass) => Pass(ReportClass);
    public void NewReport_login_sdk(login_sdk ReportClass) => Pass(ReportClass);
    public void NewReport_login_startserver(login_startserver ReportClass) => Pass(ReportClass);
    public void NewReport_login_server(login_server ReportClass) => Pass(ReportClass);
    public void NewReport_login_startsyndata(login_startsyndata ReportClass) => Pass(ReportClass);
    public void NewReport_login_SynDatachangeuser(login_SynDatachangeuser ReportClass) => Pass(ReportClass);
    public void NewReport_login_focusupdate(login_focusupdate ReportClass) => Pass(ReportClass);
    public void NewReport_login_focusupload(login_focusupload ReportClass) => Pass(ReportClass);
    public void NewReport_login_synData_needUpdateData(login_synData_needUpdateData ReportClass) => Pass(ReportClass);
    public void NewReport_login_syndata_needuploaddata(login_syndata_needuploaddata ReportClass) => Pass(ReportClass);
    public void NewReport_login_syndata_actionsuccess(login_syndata_actionsuccess ReportClass) => Pass(ReportClass);
    public void NewReport_login_syndata_fsmsuccess(login_syndata_fsmsuccess ReportClass) => Pass(ReportClass);
    public void NewReport_login_nethttperror(login_nethttperror ReportClass) => Pass(ReportClass);
    public void NewReport_login_download_request(login_download_request ReportClass) => Pass(ReportClass);
    public void NewReport_login_download_success(login_download_success ReportClass) => Pass(ReportClass);
    public void NewReport_login_download_fail(login_download_fail ReportClass) => Pass(ReportClass);
    public void NewReport_login_upload_request(login_upload_request ReportClass) => Pass(ReportClass);
    public void NewReport_login_upload_success(login_upload_success ReportClass) => Pass(ReportClass);
    public void NewReport_login_upload_fail(login_upload_fail ReportClass) => Pass(ReportClass);
    public void NewReport_tcp_delay(tcp_delay ReportClass) => Pass(ReportClass);

    // ---- looks, tasks, seconds of a level

    public void NewReportSkinUnlock(skin_unlock skin_unlock) => Pass(skin_unlock);
    public void NewReportSkinUse(skin_use skin_use) => Pass(skin_use);
    public void NewReportTaskGet(task_get task_get) => Pass(task_get);
    public void NewReportTaskComplete(task_complete task_complete) => Pass(task_complete);
    public void NewReportTaskRefresh(task_refresh task_refresh) => Pass(task_refresh);
    public void NewReportGameLevelTime(level_gaming level_gaming) => Pass(level_gaming);

    /// <summary>The kind of play that is on counts, whatever the caller wrote.</summary>
    internal void Pass(NewReportJsonProperties record)
    {
        record.Mode = Mode;
        OnNewEvent(record);
    }
}
