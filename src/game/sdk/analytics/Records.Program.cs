#pragma warning disable CS8981 // Events keep the names under which they have always been counted.

namespace GameFrame;

// Reports about the program itself: its starts, its time, its files, and the steps of a login.

public sealed class start_first : NewReportJsonProperties { public int? game_total; }
public sealed class start : NewReportJsonProperties { public string? game_name_last; }
public sealed class gaming : NewReportJsonProperties { public int? _duration; }

/// <summary>A kind of play, such as levels.</summary>
public abstract class ModeRecord : NewReportJsonProperties
{
    public string? mode_name = AppSetting.vireRaziModelName;
    public int? _duration, mode_difficulty, mode_maxscore, mode_startnum, mode_currentnum, mode_maxnum;
}

public sealed class mode_start : ModeRecord;
public sealed class mode_gaming : ModeRecord;

public sealed class game_ui_sort : NewReportJsonProperties { public string? game_sort; }

public abstract class FileRecord : NewReportJsonProperties
{
    public string? gameres_name, _case;
    public int? _duration;
}

public sealed class res_downloadstart : FileRecord;
public sealed class res_downloadover : FileRecord;
public sealed class res_downloadfail : FileRecord;
public sealed class res_read_fail : FileRecord;

// ---- the steps of a login

public abstract class LoginRecord : NewReportJsonProperties
{
    /// <summary>The number by which the server knows the player; none before it has told one.</summary>
    public string? login_uid = ILoginProcedure.Current?.Uid is { } uid and not 0 ? $"{uid}" : null;
}

public sealed class login_request : LoginRecord { public int login_type; }

public sealed class login_startserver : LoginRecord
{
    /// <summary>A digest of the account: whoever has the account itself can log in.</summary>
    public string? login_usreid = ILoginProcedure.Current?.Account is { Length: > 0 } account ? MD5Utils.MD5(account) : null;
}

public sealed class login_register : LoginRecord;
public sealed class login_bind : LoginRecord;
public sealed class login_success : LoginRecord;
public sealed class login_fail : LoginRecord { public string? login_errMsg; }

public abstract class LoginStateRecord : LoginRecord { public string? login_fsmname; }
public sealed class login_enterfsm : LoginStateRecord;
public sealed class login_leavefsm : LoginStateRecord;

public sealed class login_sdk : LoginRecord
{
    public int? login_result;
    public string? login_errormsg;
}

public sealed class login_server : LoginRecord
{
    public int? login_result, login_isnewplayer, login_isnewdevice;
    public string? login_errormsg;
}

/// <summary>Something went wrong between the game and a server, or in the order of reports.</summary>
public sealed class login_nethttperror : NewReportJsonProperties
{
    /// <summary>What went wrong, under a name from older days: never the player.</summary>
    public string? login_uid;
    public int? login_errorcode;
}

public sealed class tcp_delay : LoginRecord
{
    public string? login_ip;
    public int? login_delaytime;
}

// ---- how the player's data gets to the server and back

public sealed class login_startsyndata : LoginRecord { public int? login_isfocusupdate, login_isnewplayer; }

/// <summary>With the player who was here before.</summary>
public sealed class login_SynDatachangeuser : LoginRecord { public string? login_lastuid; }

/// <summary>With the names of the records that are newer on one side.</summary>
public abstract class LoginKeysRecord : LoginRecord { public string? login_keys; }
public sealed class login_synData_needUpdateData : LoginKeysRecord;
public sealed class login_syndata_needuploaddata : LoginKeysRecord;

public sealed class login_focusupdate : LoginRecord;
public sealed class login_focusupload : LoginRecord;
public sealed class login_syndata_actionsuccess : LoginRecord;
public sealed class login_syndata_fsmsuccess : LoginRecord;
public sealed class login_download_request : LoginRecord;
public sealed class login_download_success : LoginRecord;
public sealed class login_download_fail : LoginRecord;
public sealed class login_upload_request : LoginRecord;
public sealed class login_upload_success : LoginRecord;
public sealed class login_upload_fail : LoginRecord;
