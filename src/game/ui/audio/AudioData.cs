namespace GameFrame;

/// <summary>Which of the two volume settings a sound follows.</summary>
public enum VoiceType { Music = 1, Sound = 2 }

/// <summary>The same everywhere, or heard from where it is.</summary>
public enum AudioMode { A2D = 1, A3D = 2 }

public enum AudioActionType { Once = 1, Loop = 2, Fade = 3, LoopFade = 4 }

/// <summary>All at once, one after the other, or always the newest alone.</summary>
public enum AudioCompositeType { Parallel = 1, Sequence = 2, Single = 3 }

/// <summary>A row of the table of sounds.</summary>
public class AudioData : BaseConfig
{
    public int id;
    public VoiceType VoiceType = VoiceType.Sound;
    public AudioMode Atype = AudioMode.A2D;
    public AudioActionType Ptype = AudioActionType.Once;

    /// <summary>Seconds into the clip; an end of 0 is that of the clip.</summary>
    public int StartTime, EndTime;

    /// <summary>Its loudness among the others; 0 counts as 1.</summary>
    public float Vol;

    /// <summary>Each time a little higher or lower, louder or softer.</summary>
    public bool Varies;

    /// <summary>Path of its bundle.</summary>
    public string ResPath = "";

    public override object UniqueID => id;

    internal float OwnVolume => Vol > 0 ? Vol : 1;
}
