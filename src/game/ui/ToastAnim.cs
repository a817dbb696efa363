namespace GameFrame;

/// <summary>How a toast comes and goes.</summary>
public enum TipAnima { TipAnima_None = 1, TipAnima_Scale = 2, TipAnima_ScaleX = 3, TipAnima_ScaleY = 4, TipAnima_Alpha = 5 }

/// <summary>Shows toasts: short texts that go by themselves.</summary>
public sealed class ToastAnim : ControlBase<ToastAnim>, IControl
{
    public bool ActiveUpdate { get; set; }

    public void ShowTip(string text, TipAnima showAnimation, TipAnima hideAnimation) => SDKToolManager.Instance.ShowToast(text);

    public void ShowTipByLanguageKey(string text, TipAnima showAnimation, TipAnima hideAnimation) =>
        ShowTip(text, showAnimation, hideAnimation);

    public void OnInit() { }
    public void Updata(float elapse, float realElapse) { }
    public void OnDispose() { }
}
