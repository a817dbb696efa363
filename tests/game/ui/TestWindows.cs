using System.Collections;

namespace Varnlake.UI.MainMenu;

/// <summary>Writes down what happens to it.</summary>
public class RecordingUI : BaseUI
{
    public static List<string> Steps { get; } = [];

    /// <summary>Its name fails there.</summary>
    public static string FailsIn { get; set; } = "";

    public RecordingUI() => Step("made");

    protected override void Normalize() { base.Normalize(); Step("normalize"); }
    protected override void InitializeComponent() => Step("component");
    protected override void Initialize() => Step("initialize");
    protected override void VisibleBefore(bool visible) => Step($"visible {visible}");
    protected override void InitializeSkin() => Step("skin");
    protected override void OnCreate() => Step("create");
    protected override void showLoading() => Step("show loading");
    protected override void closeLoading() => Step("close loading");
    public override void Refresh() => Step("refresh");
    protected override void ShowTexts() => Step("texts");
    protected override void OpenLater() => Step("open later");
    protected override void CloseBefore() => Step("close before");

    public override void Dispose()
    {
        base.Dispose();
        Step("dispose");
    }

    protected static void Step(string name)
    {
        Steps.Add(name);
        if (name == FailsIn) throw new InvalidOperationException($"{name} fails");
    }
}

public sealed class GrowingUI : PopupUI;

/// <summary>Has a cross, and can also be left beside it.</summary>
public sealed class CasualUI : PopupUI
{
    [Part] Button BtnClose = null!;

    public CasualUI() => ClosesBeside = true;

    protected override void OnCreate() => OnClick(BtnClose, Close);
}

/// <summary>Is closed by somebody else, later.</summary>
public sealed class VanishingUI : PopupUI
{
    public void Go() => Vanish();
}

/// <summary>Finds that its time is over.</summary>
public sealed class LateUI : PopupUI
{
    protected override void OnCreate() => Close();
}

/// <summary>Counts the presses of the back key.</summary>
public sealed class BackUI : BaseUI
{
    public int Presses { get; private set; }

    protected override bool OnBack() => ++Presses > 0;
}

/// <summary>Takes longer to come than to go.</summary>
public sealed class FadingUI : BaseUI
{
    public FadingUI() => OpenAnim = EUIAnim.FadeIn;

    protected override IEnumerator ClearAway() => FadeAway();
}

public sealed class OtherUI : BaseUI;

public sealed class ThirdUI : BaseUI;

/// <summary>Takes another one with it.</summary>
public sealed class LeadingUI : BaseUI
{
    public override void Dispose()
    {
        base.Dispose();
        Module.Close<OtherUI>();
    }
}

public sealed class SlowUI : BaseUI
{
    public SlowUI() => EnableLoading = true;
}

/// <summary>Counts the seconds of its life.</summary>
public sealed class CountingItem : BaseItem
{
    public int Seconds { get; private set; }

    protected override void OnCreate() => EverySecond(() =>
    {
        Seconds++;
        if (Seconds == 1) throw new InvalidOperationException("first second fails");
    });
}

/// <summary>Closes itself at a click, and says so.</summary>
public sealed class ButtonUI : BaseUI
{
    [Part] public Button BtnGo = null!;
    [Part] public Node Star = null!;

    public int Clicks { get; private set; }
    public int Seconds { get; private set; }
    public int Calls { get; private set; }
    public List<CountingItem> Items { get; } = [];

    public ButtonUI() => CloseAnim = EUIAnim.FadeOut;

    protected override void OnCreate()
    {
        BtnGo.Clicked.Add(() =>
        {
            Clicks++;
            CloseSelf();
        });
        EverySecond(() => Seconds++);
        Listen("call", () => Calls++);
        Run(Count());
        for (var i = 0; i < 2; i++) Items.Add(Add<CountingItem>(Star));
    }

    /// <summary>As code does that waited for something and does not know that the window has gone.</summary>
    public void StartLate()
    {
        Listen("call", () => Calls++);
        EverySecond(() => Seconds++);
        Run(Count());
    }

    IEnumerator Count()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            Seconds += 100;
        }
    }
}

/// <summary>Its view lacks everything.</summary>
public sealed class BareUI : BaseUI
{
    [Part] public Button BtnGo = null!;
    [Part] public Node Star = null!;
}
