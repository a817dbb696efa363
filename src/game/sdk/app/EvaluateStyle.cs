using static GameFrame.SdkDefine.EvaluateDefine;

namespace KVNSDK.Evaluate;

/// <summary>How the game asks to be rated. The makers choose it online, by the number that the name speaks.</summary>
public enum EvaluateStyle
{
    Close = 0,

    /// <summary>A question with three answers.</summary>
    old = 1,

    /// <summary>Stars; the point names how many of them lead on to the store.</summary>
    new2Point4 = 2,
    new2Point5 = 3,

    /// <summary>A question with yes and no.</summary>
    new2Point51 = 4,

    /// <summary>Stars with a reward, in a window of the game's own.</summary>
    new3Point4 = 5,
    new3Point5 = 6,

    /// <summary>Stars, all of which lead to the store.</summary>
    new2Point1 = 7,
}

public static class EvaluateStyles
{
    /// <param name="type">What is set online; nothing and unknown numbers mean the usual stars.</param>
    public static EvaluateStyle Of(string? type) => type switch
    {
        EvaluateType0 => EvaluateStyle.Close,
        EvaluateType1 => EvaluateStyle.old,
        EvaluateType2p1 => EvaluateStyle.new2Point1,
        EvaluateType2p4 => EvaluateStyle.new2Point4,
        EvaluateType2p51 => EvaluateStyle.new2Point51,
        _ => EvaluateStyle.new2Point5,
    };
}
