using System.Reflection;
using Varnlake.UI.MainMenu;

namespace GameFrame;

/// <summary>How a toast comes and goes.</summary>
public enum TipAnima { TipAnima_None = 1, TipAnima_Scale = 2, TipAnima_ScaleX = 3, TipAnima_ScaleY = 4, TipAnima_Alpha = 5 }

public enum ShowUIType { ShowIn = 1, ShowOut = 2 }

/// <summary>Shows toasts, short texts that go by themselves, and says how long they take for it.</summary>
public sealed class ToastAnim : ControlBase<ToastAnim>, IControl
{
    public const TipAnima DefaultTipAnima = TipAnima.TipAnima_Alpha;

    /// <summary>Seconds.</summary>
    public float animaInTime = 0.3f, animaOutTime = 0.3f, stayTime = 2.5f;

    public bool ActiveUpdate { get; set; }

    /// <summary>The most at once.</summary>
    public int tipMaxCount => 3;

    /// <summary>They all come and go alike, whatever is asked for.</summary>
    public void ShowTip(string text, TipAnima showAnimation, TipAnima hideAnimation)
    {
        var module = GameFrameEntry.GetModule<UIModule>();
        var window = module.GetUI<ToastUI>() ?? module.Show<ToastUI>(DefaultTipAnima, DefaultTipAnima);
        window?.PushTip(text);
    }

    /// <summary>A text of the language table, with something in the place of "{0}".</summary>
    public void ShowTip(string languageKey, string replace) =>
        ShowTip(
            GameFrameEntry.GetModule<LangModule>().Get(languageKey).Replace("{0}", replace), DefaultTipAnima, DefaultTipAnima);

    public void ShowTipByLanguageKey(string text, TipAnima showAnimation, TipAnima hideAnimation) =>
        ShowTip(text, showAnimation, hideAnimation);

    /// <summary>Toasts go by themselves.</summary>
    public void CloseTips() { }

    public void OnInit() { }
    public void Updata(float elapse, float realElapse) { }
    public void OnDispose() { }

    public static void PlayTipAnima(Node tip, TipAnima anim, ShowUIType kind, float duration)
    {
        var isIn = kind == ShowUIType.ShowIn;
        var (from, to) = isIn ? (0, 1) : (1, 0);
        switch (anim)
        {
            case TipAnima.TipAnima_Scale: Start(new Vector3(from)).ScaleTo(to, duration).RealTime(); break;
            case TipAnima.TipAnima_ScaleX: Start(new Vector3(from, 1, 1)).ScaleXTo(to, duration).RealTime(); break;
            case TipAnima.TipAnima_ScaleY: Start(new Vector3(1, from, 1)).ScaleYTo(to, duration).RealTime(); break;
            case TipAnima.TipAnima_Alpha: UIUtils.FadeGraphics(tip, isIn, duration); break;
        }

        Node Start(Vector3 scale)
        {
            if (isIn) tip.LocalScale = scale;
            return tip;
        }
    }

    /// <summary>A new object of the same class with the same values; texts and plain values are given back as they are.</summary>
    public static T DeepCopyByReflection<T>(T source)
    {
        if (source is null or string or ValueType) return source;
        const BindingFlags own =
            BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var copy = (T)Activator.CreateInstance(source.GetType())!;
        for (var type = source.GetType(); type != null; type = type.BaseType)
            foreach (var field in type.GetFields(own))
                field.SetValue(copy, field.GetValue(source));
        return copy;
    }
}
