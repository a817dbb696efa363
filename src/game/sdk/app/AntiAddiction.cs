namespace GameFrame;

/// <summary>Advice on healthy play that runs across the screen, as mainland China requires it.</summary>
public interface IAntiAddiction
{
    /// <param name="parent">The layer to lie on.</param>
    /// <param name="UIrect">What the layer covers.</param>
    /// <param name="isTop">At the upper edge of it, else at the lower one.</param>
    /// <param name="OffsetY">Away from that edge: up at the upper one, down at the lower one.</param>
    void InitAntiAddiction(Node? parent, Box UIrect, bool isTop, float OffsetY);

    /// <param name="ContentCorlor">As "#RRGGBB"; white when empty.</param>
    /// <param name="txtContent">The usual advice when empty.</param>
    void ShowAntiAddiction(string ContentCorlor, string txtContent);
    void CloseAntiAddiction();
}

/// <summary>It is shown once in a run; after that it stays away.</summary>
public sealed class AntiAddiction : Component, IAntiAddiction
{
    const double Seconds = 20;
    const float Height = 50;
    const string ForChildren = "本游戏适合8周岁(含)以上的用户使用，为了您的健康，请合理控制游戏时间。";

    /// <summary>The text, which starts from where it lies in the view.</summary>
    public RectNode? AntiAddictionTxt;

    float room;
    bool wasAskedFor, isClosed;

    /// <summary>With the age it is for, unless the platform shows that in a place of its own.</summary>
    static string Advice =>
        GameFrameLang.Get(GameFrameLangKey.AntiAddictionTips)
        + (AppUserManager.Instance.GetUnderAgeLimitLevelStatic() == 0 ? ForChildren : "");

    public void InitAntiAddiction(Node? parent, Box UIrect, bool isTop, float OffsetY)
    {
        if (wasAskedFor) return;
        room = UIrect.Width;
        Node.SetParent(parent);
        Node.LocalScale = Vector3.One;
        Rect.Width = room + (AppSetting.IsBangs && !AppSetting.IsPortrait ? 2 * AppSetting.BangsPixel : 0);
        Rect.Anchored = new Vector2(0, isTop ? OffsetY : -(UIrect.Height - Height + OffsetY));
    }

    public void ShowAntiAddiction(string ContentCorlor, string txtContent)
    {
        if (wasAskedFor)
        {
            CLog.Log("已经显示过防沉迷提示了");
            return;
        }
        wasAskedFor = true;
        if (!LangModule.CheckIsChinaPhone() || AntiAddictionTxt?.Get<Label>() is not { } label) return;
        label.Text = txtContent == "" ? Advice : txtContent;
        label.Color = Color.Parse(ContentCorlor);
        Node.Active = true;
        AntiAddictionTxt.SlideXTo(-label.PreferredWidth - room, Seconds).Ease(Ease.Linear).Endless();
    }

    public void CloseAntiAddiction()
    {
        if (!wasAskedFor || isClosed) return;
        if (IsDestroyed)
        {
            CLog.Warning("CloseAntiAddiction, this = null");
            return;
        }
        isClosed = true;
        Node.Active = false;
        AntiAddictionTxt?.StopTweens();
    }
}
