namespace GameFrame;

/// <summary>Something that happened in play, with the level and the occasion.</summary>
public abstract class PlayRecord : NewReportJsonProperties
{
    public string mode_name = AppSetting.vireRaziModelName;
    public int? mode_level;
    public string? activity_name, activity_param1;
    public int? activity_step_old;
}

public sealed class activity_start : PlayRecord;

public abstract class LevelRecord : PlayRecord
{
    public int? mode_level_progress;
}

public sealed class game_start : LevelRecord;
public sealed class game_fail : LevelRecord;

public sealed class game_complete : LevelRecord
{
    public string? activity_param2;
}

public sealed class activity_reward : PlayRecord;

public abstract class ItemRecord : PlayRecord
{
    public int? item_id, item_number, item_count;
}

public sealed class item_get : ItemRecord;
public sealed class item_use : ItemRecord;
public sealed class item_cost : ItemRecord;

/// <summary>A button that plays a video, by its label.</summary>
public abstract class VideoRecord : NewReportJsonProperties
{
    public string? video_name, video_param1, video_param2;
    public string mode_name = AppSetting.vireRaziModelName;
    public int mode_level = ReportManager.mode_Level;
}

public sealed class video_unable : VideoRecord;
public sealed class video_noAds : VideoRecord;
public sealed class video_show : VideoRecord;
public sealed class video_click : VideoRecord;
public sealed class video_play : VideoRecord;
public sealed class video_success : VideoRecord;
public sealed class video_fail : VideoRecord;

// ---- the steps of a login

public sealed class login_request : NewReportJsonProperties
{
    public int login_type;
}

public sealed class login_startserver : NewReportJsonProperties;
public sealed class login_register : NewReportJsonProperties;
public sealed class login_bind : NewReportJsonProperties;
public sealed class login_success : NewReportJsonProperties;
public sealed class login_fail : NewReportJsonProperties;
public sealed class login_syndata_fsmsuccess : NewReportJsonProperties;

public abstract class LoginStateRecord : NewReportJsonProperties
{
    public string? login_fsmname;
}

public sealed class login_enterfsm : LoginStateRecord;
public sealed class login_leavefsm : LoginStateRecord;

public sealed class login_sdk : NewReportJsonProperties
{
    public int? login_result;
}

public sealed class login_server : NewReportJsonProperties
{
    public int? login_result, login_isnewplayer, login_isnewdevice;
}

/// <summary>A request to a game server that failed.</summary>
public sealed class login_nethttperror : NewReportJsonProperties
{
    /// <summary>What went wrong, under a name from older days: never the account.</summary>
    public string? login_uid;
    public int? login_errorcode;
}
