namespace GameFrame;

/// <summary>The short way to a toast.</summary>
public sealed class ToastManager : BaseOfInstance<ToastManager>
{
    /// <param name="text">Or its key in the language table.</param>
    public void Show(string text) => ToastAnim.I.ShowTip(text, TipAnima.TipAnima_Alpha, TipAnima.TipAnima_Alpha);

    /// <summary>Fades in and is gone at the end.</summary>
    public void ShowFade(string text) => ToastAnim.I.ShowTipByLanguageKey(text, TipAnima.TipAnima_Alpha, TipAnima.TipAnima_None);
}
