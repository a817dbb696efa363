/*
 * Declares the records that are sent as events about activities, levels, goods, videos, lessons
 * and windows. The class name becomes the event's key and the fields its JSON properties, so
 * renaming either changes what is reported. Abstract parents hold the fields a group shares, and a
 * field added there can appear in all events below it. Numbers are nullable because null is left
 * out while 0 is sent.
 */
namespace GameFrame;

/// <summary>Something about an event, an offer or a feature: which, in which of its forms, and how far the player is in it.</summary>
public abstract class ActivityRecord : NewReportJsonProperties
{
    public string? activity_name, activity_mode1, activity_mode2, activity_mode3, activity_param1, activity_param2, activity_param3;
    public int? activity_step_old, activity_step_old2, activity_step_old3, activity_step_new, activity_step_new2, activity_step_new3;
    public string? economy_type, develop_type, develop_type2, develop_type3, develop_name;
    public int? develop_lv;
    public string? activity_mode, activity_param, activity_father_name;
}

public sealed class activity_warmup : ActivityRecord;
public sealed class activity_unlock : ActivityRecord;
public sealed class activity_enter : ActivityRecord;
public sealed class activity_complete : ActivityRecord;
public sealed class activity_reward : ActivityRecord;

/// <summary>The same while a kind of play is on, with its level.</summary>
public abstract class PlayRecord : ActivityRecord
{
    /// <summary>
    /// Taken when the record is made. A later Mode replaces it, even with null, which drops the
    /// property.
    /// </summary>
    public string? mode_name = AppSetting.vireRaziModelName;
    public int? mode_level;
    /// <summary>
    /// The base setter does nothing, so a record takes a Mode only where its class overrides it as
    /// here: activity_start does, activity_enter doesn't.
    /// </summary>
    internal override string? Mode { set => mode_name = value; }
}

public sealed class activity_start : PlayRecord;
public sealed class activity_success : PlayRecord;
public sealed class activity_fail : PlayRecord;
public sealed class activity_reset : PlayRecord;
public sealed class activity_giveup : PlayRecord;

// ---- the course of a level

public abstract class LevelRecord : PlayRecord
{
    /// <summary>Seconds of play.</summary>
    public int? _duration;
    public string? _case;
    /// <summary>
    /// These five names also stand in ModeRecord, which shares only the root class with this one; a
    /// rename has to be made in both to keep the reports alike.
    /// </summary>
    public int? mode_difficulty, mode_maxscore, mode_startnum, mode_currentnum, mode_maxnum;
    public string? mode_level_name, mode_level_skin, mode_level_answer;
    public int? mode_level_error, mode_level_progress, mode_level_score;
}

public sealed class game_unlock : LevelRecord;
public sealed class game_loadstart : LevelRecord;
public sealed class game_loadover : LevelRecord;
public sealed class game_loadfail : LevelRecord;
public sealed class game_start : LevelRecord;
/// <summary>
/// Made by LevelReport's timer with the seconds of one step in _duration, whereas the records
/// stamped in its Tell carry the total.
/// </summary>
public sealed class level_gaming : LevelRecord;
public sealed class game_foreground : LevelRecord;
public sealed class game_background : LevelRecord;
public sealed class game_pause : LevelRecord;
public sealed class game_continue : LevelRecord;
public sealed class game_quit : LevelRecord;
public sealed class game_progress : LevelRecord;
public sealed class game_foul : LevelRecord;
public sealed class game_revive : LevelRecord;
public sealed class game_fail : LevelRecord;
public sealed class game_complete : LevelRecord;
public sealed class game_draw : LevelRecord;
public sealed class game_skip : LevelRecord;

// ---- goods and boosters

public abstract class ItemRecord : PlayRecord
{
    public int? item_id, item_type1, item_type2, item_type3, item_number, item_count;
    public string? item_game;
}

public sealed class item_get : ItemRecord;
public sealed class item_use : ItemRecord;
public sealed class item_cost : ItemRecord;

public sealed class tools_unlock : NewReportJsonProperties { public string? tools_name; }

public abstract class ToolRecord : NewReportJsonProperties
{
    public string? tools_name, tools_cost, _case;
    public int? tools_usetimes, mode_level;
    /// <summary>
    /// Unlike in PlayRecord it starts as null, so it is left out until Mode or the caller fills it.
    /// </summary>
    public string? mode_name;
    internal override string? Mode { set => mode_name = value; }
}

public sealed class tools_fail : ToolRecord;
public sealed class tools_use : ToolRecord;

/// <summary>
/// Repeats the develop fields of ActivityRecord but has no mode or level, so setting Mode leaves it
/// untouched.
/// </summary>
public abstract class DevelopRecord : NewReportJsonProperties
{
    public string? develop_name, develop_type, develop_type2, develop_type3, economy_type, develop_cost;
    public int? develop_lv;
}

public sealed class develop_trail : DevelopRecord;
public sealed class develop_unlock : DevelopRecord;
public sealed class develop_levelup : DevelopRecord;
public sealed class develop_use : DevelopRecord;

public abstract class SkinRecord : NewReportJsonProperties { public string? skin_name; }
public sealed class skin_unlock : SkinRecord;
public sealed class skin_use : SkinRecord;

// ---- buttons that play a video, by their label

public abstract class VideoRecord : PlayRecord
{
    public string? video_name, video_param1, video_param2;
    /// <summary>
    /// Runs after the field defaults and before the caller's initializer, which can still put
    /// another level. The level is that of the moment the record is made, not of the sending.
    /// </summary>
    protected VideoRecord() => mode_level = ReportManager.Instance.mode_Level;
}

public sealed class video_unable : VideoRecord;
public sealed class video_noAds : VideoRecord;
public sealed class video_show : VideoRecord;
public sealed class video_click : VideoRecord;
public sealed class video_play : VideoRecord;
public sealed class video_success : VideoRecord;
public sealed class video_fail : VideoRecord;

// ---- lessons, tasks, windows

public abstract class GuideRecord : NewReportJsonProperties
{
    /// <summary>
    /// mode_name has to be filled by hand: this class doesn't override Mode, so setting that
    /// changes nothing here.
    /// </summary>
    public string? guide_id, mode_name;
    public int? guide_count, mode_level;
}

public sealed class guide_start : GuideRecord;
public sealed class guide_skip : GuideRecord;
public sealed class guide_complete : GuideRecord;

public abstract class TaskRecord : NewReportJsonProperties { public string? task_type, task_name; }
public sealed class task_get : TaskRecord;
public sealed class task_complete : TaskRecord;
public sealed class task_refresh : TaskRecord;

public sealed class ui_open : NewReportJsonProperties { public string? ui_name, ui_name_last; }
public sealed class ui_close : NewReportJsonProperties { public string? ui_name; }

public abstract class ElementRecord : NewReportJsonProperties
{
    public string? ui_name, element_type, element_name, mode_name;
    public int? mode_level;
    /// <summary>
    /// Sets the name alone; mode_level stays null, and so unsent, unless the caller gives it.
    /// </summary>
    internal override string? Mode { set => mode_name = value; }
}

public sealed class element_use : ElementRecord;
public sealed class element_result : ElementRecord;
