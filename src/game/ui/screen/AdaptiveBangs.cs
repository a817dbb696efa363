namespace GameFrame;

/// <summary>Keeps the edges of a panel clear of the notch that very long screens have. Measures once, when it starts.</summary>
public sealed class AdaptiveBangs : Component
{
    const float LongestPlainScreen = 2;
    const float NotchPixels = 85;

    public bool IsNeedAdaptiveBangs;

    /// <summary>The other end too.</summary>
    public bool IsDoubleEnded;

    sealed class State
    {
        public float currScreenRote;
    }

    static State My => RunningGame.Get<State>();

    /// <summary>Long side by short side, as last measured.</summary>
    public static float currScreenRote { get => My.currScreenRote; private set => My.currScreenRote = value; }

    /// <summary>How far the screen's end is to be left free.</summary>
    public static float Measure()
    {
        var screen = Engine.Current.Screen;
        currScreenRote = AppSetting.IsPortrait ? screen.Height / screen.Width : screen.Width / screen.Height;
        return currScreenRote > LongestPlainScreen ? NotchPixels : 0;
    }

    protected override void OnStarted()
    {
        var inset = Measure();
        Log.Info("宽高比：" + currScreenRote);
        Log.Info("刘海屏适配高度:" + inset);
        AppSetting.BangsPixel = inset;
        AppSetting.IsBangs = inset != 0;
        if (!IsNeedAdaptiveBangs) return;
        if (AppSetting.IsPortrait)
        {
            Rect.OffsetMax -= new Vector2(0, inset);
            if (IsDoubleEnded) Rect.OffsetMin += new Vector2(0, inset);
        }
        else
        {
            Rect.OffsetMin += new Vector2(inset, 0);
            if (IsDoubleEnded) Rect.OffsetMax -= new Vector2(inset, 0);
        }
    }
}
