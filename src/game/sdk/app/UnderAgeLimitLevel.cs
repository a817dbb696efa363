namespace GameFrame;

/// <summary>Shows from which age on the game is, where the platform rates it, and lets the platform explain that.</summary>
public sealed class UnderAgeLimitLevel : Component
{
    public Button? m_button;

    /// <summary>For 8, 12 and 16 years.</summary>
    public Sprite[]? imgs;

    public void OnClickBtn() => AppUserManager.Instance.ShowEligibleAgeAlertStatic();

    protected override void OnStarted()
    {
        if (m_button == null)
        {
            CLog.Warning("SDK:适龄提醒按钮未找到");
            return;
        }
        if (imgs is not { Length: >= 3 })
        {
            CLog.Warning("SDK:适龄提醒所需的按钮图不全");
            return;
        }
        var level = SDKToolManager.Instance.HasInfoPage ? 0 : AppUserManager.Instance.GetUnderAgeLimitLevelStatic();
        if (level == 0)
        {
            Log.Info("SDK:适龄提醒返回值是0，隐藏适龄提醒按钮");
            m_button.Node.Active = false;
            return;
        }
        if (m_button.Get<Image>() is { } image) image.Sprite = imgs[level switch { 16 => 2, 12 => 1, _ => 0 }];
        m_button.Clicked.Add(OnClickBtn);
    }
}
