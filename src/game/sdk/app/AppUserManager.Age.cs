namespace GameFrame;

// What the law asks for: advice on healthy play, and from which age on the game is.
public sealed partial class AppUserManager
{
    IAntiAddiction? antiAddiction;

    public void ShowAntiAddiction(bool IsTop, float OffsetY, string ContentCorlor, string txtContent)
    {
        if (SDKToolManager.Instance.HasInfoPage)
        {
            CLog.Log("显示防沉迷失败----启用公共信息页");
            return;
        }
        var ui = GameFrameEntry.GetModule<UIModule>();
        antiAddiction ??= Engine.Bundles.BuiltIn<Template>("AntiAddiction")?.Instantiate(Node).Get<IAntiAddiction>();
        if (antiAddiction == null || !ui.UIRoot.Exists()) return;
        antiAddiction.InitAntiAddiction(ui._GetUINode(nameof(EUINode.UIMessage)), ui.UIRoot.Box, IsTop, OffsetY);
        antiAddiction.ShowAntiAddiction(ContentCorlor, txtContent);
    }

    public void CloseAntiAddiction() => antiAddiction?.CloseAntiAddiction();
}
