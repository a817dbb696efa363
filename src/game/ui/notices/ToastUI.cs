using System.Collections;

namespace Varnlake.UI.MainMenu;

/// <summary>Short messages over everything else. A new one pushes the older ones up, and of too many the oldest leaves.</summary>
public sealed class ToastUI : BaseUI
{
    /// <summary>What every tip is a copy of.</summary>
    [Part] RectNode objTip;

    readonly Queue<string> early = [];

    /// <summary>Oldest first.</summary>
    readonly List<RectNode> seen = [];
    readonly HashSet<RectNode> leaving = [];
    TipAnima showAnima, hideAnima;

    /// <summary>When a window last came up below them.</summary>
    double crossed;

    /// <summary>Seconds in which one is read, and in which it makes room.</summary>
    const double Read = 1, Hurried = .12;

    /// <summary>What is left free beside the words.</summary>
    const float Beside = 54;

    /// <summary>Of its sheet: words that are longer break into two lines, each a little more than half of them.</summary>
    const float Long = 1.1f, Half = .6f;

    /// <summary>Height that each further line takes.</summary>
    const float Line = 54;

    public ToastUI() => UINode = EUINode.UITip;

    /// <summary>The text, or the one that belongs to this key. Asked for before there is a view it comes with that.</summary>
    public void PushTip(string text)
    {
        if (viewObject.Exists()) AddTip(text);
        else early.Enqueue(text);
    }

    /// <summary>What this text was about is out of sight: it leaves before its time.</summary>
    public void Dismiss(string text)
    {
        foreach (var tip in seen.FindAll(tip => TextOf(tip) == text)) Run(Leave(tip, Hurried));
    }

    /// <summary>The place is left that they spoke of.</summary>
    public void DismissAll()
    {
        foreach (var tip in seen.ToArray()) Run(Leave(tip, Hurried));
    }

    static string TextOf(RectNode tip) => tip.GetBelow<Label>()?.Text ?? "";

    protected override void OnCreate()
    {
        (showAnima, hideAnima) = (GetArg<TipAnima>(0), GetArg<TipAnima>(1));
        var canvas = viewObject!.Need<Canvas>();
        (canvas.OwnOrder, canvas.SortingLayer, canvas.Order) = (true, SortingLayer.Top, 0);
        objTip.Active = false;
        Listen(GlobalEventType.MakeRoom, () => crossed = Now);
        while (early.TryDequeue(out var text)) AddTip(text);
        NLogger.Log(1, "[TipTextUI] Awake");
    }

    void AddTip(string text)
    {
        var tip = (RectNode)objTip.Copy(viewObject);
        if (tip.GetBelow<Label>(inactiveToo: true) is { } label)
        {
            label.Text = GameFrameEntry.GetModule<LangModule>().Get(text);
            // It hides no more than it has to.
            var sheet = (RectNode)label.Node.Parent!;
            var (words, breaks) = (label.PreferredWidth, label.Text.Count(static letter => letter == '\n'));
            label.Wraps = words > sheet.Width * Long;
            if (label.Wraps) (words, breaks) = (words * Half, breaks + 1);
            sheet.Width = Math.Min(sheet.Width, words + 2 * Beside);
            // Else the letters would get smaller.
            var more = breaks * Line;
            foreach (var part in (RectNode[])[tip, sheet, label.Rect]) part.Height += more;
        }
        var height = Module.UIList.Values.Select(window => window.RoomForToast).FirstOrDefault(room => room != null) ?? objTip.Anchored.Y;
        (tip.Active, tip.Anchored) = (true, tip.Anchored with { Y = height });
        // Said again, it takes its own place.
        Dismiss(TextOf(tip));
        var below = tip;
        foreach (var older in seen.FindAll(older => TextOf(older) != TextOf(tip)).AsEnumerable().Reverse())
        {
            older.SlideYTo(height += (older.Height + below.Height) / 2, ToastAnim.I.animaInTime).RealTime();
            below = older;
        }
        seen.Add(tip);
        Run(Live(tip));
        if (seen.Count - leaving.Count > ToastAnim.I.tipMaxCount)
            Run(Leave(seen.First(old => !leaving.Contains(old)), ToastAnim.I.animaOutTime));
    }

    IEnumerator Live(RectNode tip)
    {
        ToastAnim.PlayTipAnima(tip, showAnima, ShowUIType.ShowIn, ToastAnim.I.animaInTime);
        var (since, end) = (Now, Now + ToastAnim.I.animaInTime + ToastAnim.I.stayTime);
        // What the last press has said may be why a window comes. All else is over by then, and would lie on its title.
        for (var isOver = false; Now < end;)
        {
            isOver |= Now - since >= Read || Now > since && Engine.Current.Input.IsPressed;
            if (isOver && crossed > since) break;
            yield return null;
        }
        yield return Leave(tip, end > Now ? Hurried : ToastAnim.I.animaOutTime);
    }

    IEnumerator Leave(RectNode tip, double seconds)
    {
        // One that had to make room is on its way already.
        if (!seen.Contains(tip) || !leaving.Add(tip)) yield break;
        ToastAnim.PlayTipAnima(tip, hideAnima, ShowUIType.ShowOut, (float)seconds);
        yield return Wait.RealSeconds(seconds);
        seen.Remove(tip);
        leaving.Remove(tip);
        tip.Destroy();
    }
}
