namespace GameFrame;

/// <summary>Events with a label. Those that end in a line go on with the game's name, and have the kind of play as their label.</summary>
public static class ReportDefine
{
    public const string playtime = "playtime", playtimeGameModel = playtime + "_";
    public const string starttimes = "starttimes", starttimesGameModel = starttimes + "_";
    public const string overtimes = "overtimes", overtimesGameModel = overtimes + "_";
    public const string levelstarttimes = "levelstarttimes_", levelovertimes = "levelovertimes_";
    public const string levelFirsstarttimes = "levelFirststarttimes_", levelFirstovertimes = "levelFirstovertimes_";
    public const string playpeople = "playpeople", playpeopleGameModel = playpeople + "_";
    public const string Videoalive = "videoalive", VideoaliveGameModel = Videoalive + "_";
    public const string VideoUnlock = "videounlock", VideoUnlockGameModel = VideoUnlock + "_";
    public const string Videoreward = "videoreward", VideorewardGameModel = Videoreward + "_";
    public const string FirsStartGametimes = "firstOpentimes_", StartGametimes = "Opentimes_";
}
