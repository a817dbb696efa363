namespace GameFrame;

/// <summary>Names that the platform and its online parameters know.</summary>
public static class SdkDefine
{
    public const string AdsClassName = "com.mirelth.ad.AdsManagerTemplate";
    public const string ReportClassName = "com.mirelth.common.BaseActivityHelper";

    /// <summary>Set while testers use servers of their own.</summary>
    public const string DParam = "NetDType";

    /// <summary>Ways to ask for a rating.</summary>
    public static class EvaluateDefine
    {
        public const string EvaluateType0 = "0", EvaluateType1 = "1", EvaluateType2p1 = "2.1", EvaluateType2p4 = "2.4";
        public const string EvaluateType2p5 = "2.5", EvaluateType2p51 = "2.51", EvaluateType3p4 = "3.4", EvaluateType3p5 = "3.5";
    }
}
