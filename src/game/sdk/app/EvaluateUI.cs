using GameFrame;
using static KVNSDK.Evaluate.EvaluateStyle;

namespace KVNSDK.Evaluate;

/// <summary>
/// Asks the player to rate the game, in one of three ways. Whoever likes it is sent to the store, whoever doesn't can tell the
/// makers why.
/// </summary>
public sealed class EvaluateUI : BaseItem
{
    const string DefaultView = "UI/EvaluateUI";
    const int LastOpening = 3;

    sealed class State
    {
        public EvaluateStyle? style;
    }

    static ref EvaluateUI? instance => ref RunningGame.Slot<EvaluateUI>();

    [Part] Node Old, New, XunWenpingjia, NoChoise, Choise;
    [Part] Button btnUnLike, btnWait, btnGoEvaluate;
    [Part] Button NewBtnFasle, NewBtnTrue, NewBtnNext;
    [Part] Button btnXwNo, btnXwGoEvaluate;
    [Part] Label New_title, New_Des, XwTitle;

    EvaluateStyle evaluateStyle;
    Action? closeCallBack;
    bool hasChosen;

    static AppUserManager Platform => AppUserManager.Instance;

    /// <param name="type">The style, as it is set online. The first opening decides for the whole run.</param>
    /// <param name="window">A view to use from now on; none keeps the last one, or takes the game's own.</param>
    /// <param name="closeCallBack">Called once, when the player has left the window.</param>
    /// <returns>False when there is no view. Then nobody is called back.</returns>
    public static bool Open(string? type, Node? window, Action? closeCallBack)
    {
        if (Take(window) is not { } ui) return false;
        ui.closeCallBack = closeCallBack;
        ui.Show(RunningGame.Get<State>().style ??= EvaluateStyles.Of(type));
        ui.Count();
        return true;
    }

    protected override void OnCreate()
    {
        OnClick(btnUnLike, () => { Report("feedback"); Platform.ShowFeedback(); Settle(); CloseEvaluate(); });
        OnClick(btnWait, () => { Report("close"); CloseEvaluate(); });
        OnClick(btnGoEvaluate, () => { Report("like"); Platform.ShowEvaluate(); Settle(); CloseEvaluate(); });

        OnClick(btnXwNo, CloseEvaluate);
        OnClick(btnXwGoEvaluate, () => { Settle(); Platform.ShowEvaluate(); CloseEvaluate(); });

        OnClick(NewBtnFasle, CloseEvaluate);
        OnClick(NewBtnTrue, () => { Platform.ShowFeedback(); CloseEvaluate(); });
        OnClick(NewBtnNext, () => { Report("close"); CloseEvaluate(); });
        foreach (var star in NoChoise.GetAllBelow<Button>(inactiveToo: true))
            OnClick(star, () => OnStarClick(int.TryParse(star.Node.Name, out var stars) ? stars : 0));

        Root.Need<FrontView>().WaysOut = [btnWait, btnXwNo, NewBtnNext, NewBtnFasle];
    }

    // ---- opening

    static EvaluateUI? Take(Node? window)
    {
        var known = instance is { viewObject: { } last } && last.Exists() ? instance : null;
        if (known != null && (!window.Exists() || window == known.viewObject)) return known;
        var view = window.Exists() ? window : Engine.Current.Bundles.BuiltIn<Template>(DefaultView)?.Instantiate();
        if (view == null)
        {
            CLog.Error("未找到内置资源:" + DefaultView);
            return null;
        }
        try
        {
            var made = new EvaluateUI();
            made.InstantiateNoNewItem(view);
            known?.Dispose();
            return instance = made;
        }
        catch (ContentException error)
        {
            CLog.Error(error.Message);
            view.Destroy();
            return null;
        }
    }

    void Show(EvaluateStyle style)
    {
        (evaluateStyle, hasChosen) = (style, false);
        var shown = style switch { old => Old, new2Point51 => XunWenpingjia, _ => New };
        foreach (var panel in (Node[])[Old, New, XunWenpingjia]) panel.Active = panel == shown;
        ShowWords();
        ShowChoice(0);
        btnUnLike.Node.Active = SDKOpenFunction.ShowFeedback.IsOpen();
        Root.Need<FrontView>().Show();
        shown.SpringIn(ScaleFor(GameFrameEntry.GetModule<UIModule>().Canvas));
    }

    /// <summary>On a canvas smaller than the one it is drawn for.</summary>
    static float ScaleFor(Canvas? canvas) =>
        canvas == null ? 1
        : AppSetting.IsPortrait ? canvas.Reference.X == 720 ? 0.66f : 1
        : MathF.Min(1, canvas.Rect.Height / 950);

    void ShowWords()
    {
        static void Caption(Button button, string key) => button.Node.GetBelow<Label>(inactiveToo: true)!.Text = Word(key);
        (New_title.Text, XwTitle.Text) = (Word("Title"), Word("xunwenTitle"));
        Caption(NewBtnFasle, "False");
        Caption(NewBtnTrue, "True");
        Caption(NewBtnNext, "Ignore");
        Caption(btnXwNo, "xunwenNo");
        Caption(btnXwGoEvaluate, "xunwenYes");
    }

    static string Word(string key) => GameFrameLang.Get("EvaluateUI." + key);

    /// <summary>The third opening is the last one, whatever the player answers.</summary>
    void Count()
    {
        GlobalData.CheckNewDay();
        GlobalData.LastShowEvaluateUIDay = GlobalData.Day;
        GlobalData.ShowEvaluateUICount++;
        Report("open" + GlobalData.ShowEvaluateUICount);
        if (GlobalData.ShowEvaluateUICount >= LastOpening) Settle();
        else UserDataPrefs.OnSave();
    }

    // ---- answers

    void OnStarClick(int stars)
    {
        if (hasChosen) return;
        hasChosen = true;
        Settle();
        Report("click" + stars);
        if (stars < evaluateStyle switch { new2Point5 => 5, new2Point1 => 1, _ => 4 })
        {
            ShowChoice(stars);
            return;
        }
        Platform.ShowEvaluate();
        CloseEvaluate();
    }

    /// <summary>The stars light up one after the other; none is before the choice.</summary>
    void ShowChoice(int stars)
    {
        var images = Choise.GetAllBelow<Image>(inactiveToo: true);
        for (var i = 0; i < images.Count; i++)
        {
            images[i].Node.Active = i < stars;
            if (i < stars) images[i].Node.ScaleFrom(0, 0.3).Ease(Ease.OutBack).Delay(i * 0.08).RealTime();
        }
        New_Des.Text = Word(hasChosen ? "Thanks" : "Des");
        Choise.Active = NewBtnFasle.Node.Active = hasChosen;
        NewBtnTrue.Node.Active = hasChosen && SDKOpenFunction.ShowFeedback.IsOpen();
        NewBtnNext.Node.Active = !hasChosen;
    }

    /// <summary>The player is never asked again.</summary>
    static void Settle()
    {
        GlobalData.SaveIsShowEvaluate(1);
        UserDataPrefs.OnSave();
    }

    void CloseEvaluate()
    {
        SetActive(false);
        var call = closeCallBack;
        closeCallBack = null;
        call?.Invoke();
    }

    void Report(string label)
    {
        if (evaluateStyle is Close or new2Point51) return;
        ReportManager.Instance.ReportEvent(evaluateStyle == old ? "pingjia" : "xingpinjia", label, 0);
    }
}
