namespace GameFrame;

/// <summary>When a video button is there.</summary>
public enum BtnShowType
{
    /// <summary>Only once its window has asked for it and a video is ready.</summary>
    Condition = 0,
    SingleShow = 1,

    /// <summary>It stays after a video, for another one.</summary>
    MultipleShow = 2,
}

/// <summary>A button that plays a video before it does what it promises.</summary>
public sealed class VideoBtnData : BaseConfig
{
    public int id;

    /// <summary>What the video is for: 0 a reward, 1 going on, 2 opening something.</summary>
    public int videFlag;
    public BtnShowType showType;

    /// <summary>Played at every click; -1 for none.</summary>
    public int AudioId = -1;

    /// <summary>What reports say about it.</summary>
    public string Video_param1 = "", Video_param2 = "", ReportLable = "";

    /// <summary>What it is watched for: a picture of the atlas "useitem", which stands beside the video.</summary>
    public string prize = "";

    public override object UniqueID => id;
}
