namespace GameFrame;

public static partial class LoginReport
{
    public static partial void ReportLoginStartSynData(long uid, bool isFocusUpdate, bool isNewPlayer) =>
        Send(new login_startsyndata { login_isfocusupdate = isFocusUpdate ? 1 : 0, login_isnewplayer = isNewPlayer ? 1 : 0 });

    public static partial void ReportLoginSynDataChangeUser(string lastUid) => Send(new login_SynDatachangeuser { login_lastuid = lastUid });
    public static partial void ReportLoginFocusUpdate() => Send(new login_focusupdate());
    public static partial void ReportLoginFocusUpload() => Send(new login_focusupload());

    public static partial void ReportLoginSynDataNeedUpdateData(IEnumerable<string> keys) =>
        Send(new login_synData_needUpdateData { login_keys = Join(keys) });

    public static partial void ReportLoginSynDataNeedUploadData(IEnumerable<string> keys) =>
        Send(new login_syndata_needuploaddata { login_keys = Join(keys) });

    public static partial void ReportLoginSynDataActionSucess() => Send(new login_syndata_actionsuccess());

    static string Join(IEnumerable<string> keys) => string.Concat(keys.Select(key => key + "*"));

    static void Send(NewReportJsonProperties record) => ReportManager.Instance.OnNewEvent(record);
}
