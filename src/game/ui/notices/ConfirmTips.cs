namespace GameFrame;

/// <summary>
/// A message box and a busy screen that need no window module: they work when the start has failed. Both views are made once
/// and then shown and hidden.
/// </summary>
public sealed class ConfirmTips
{
    const int True = 0, False = 1, Alone = 2;

    static readonly string[] ButtonNames = ["btnTrue", "btnFalse", "btnReconnect"];
    const string DialogView = "UI/ConfirmUI";
    const double Dusk = .14, Dawn = .12;

    static ConfirmTips I => RunningGame.Get<ConfirmTips>();

    readonly Button?[] buttons = new Button?[ButtonNames.Length];
    readonly Action?[] callbacks = new Action?[ButtonNames.Length];
    readonly Stack<Question> waiting = [];
    Question? open;
    Node? dialog, loading;
    RectNode? subject;
    Label? text;
    int shows;
    bool isShown;

    sealed record Question(string Content, (int Button, string Caption, Action? OnClick)[] Buttons)
    {
        /// <summary>Whatever the answer is, somebody waits for it.</summary>
        public bool IsAwaited => Buttons.Length > 1 && Buttons.All(button => button.OnClick != null);

        /// <summary>Puts what it is about onto its place above the words.</summary>
        public Action<RectNode>? PutSubject { get; init; }
    }

    internal static bool IsThere => Engine.Current.Bundles.BuiltIn<Template>(DialogView) != null;

    /// <summary>It waits for an answer.</summary>
    public static bool IsOpen => I is { isShown: true, dialog.IsDestroyed: false };

    /// <summary>Nothing hangs on one of the answers, so that it may as well go unanswered.</summary>
    public static bool CanBeLeft => (I.callbacks[True] == null || I.callbacks[False] == null) && I.callbacks[Alone] == null;

    // ---- two buttons

    public static void ShowConfirm(string content, Action? onTrue, Action? onFalse) =>
        ShowConfirm(content, onTrue, GameFrameLangKey.True, GameFrameLangKey.Fasle, onFalse);

    /// <summary>What it is about may stand above its words: <paramref name="putSubject"/> is told where its foot comes.</summary>
    public static void ShowConfirm(
        string content, Action? onTrue, string trueKey, string falseKey, Action? onFalse, Action<RectNode>? putSubject = null) =>
        I.Ask(new Question(content, [(True, Word(trueKey), onTrue), (False, Word(falseKey), onFalse)]) { PutSubject = putSubject });

    public static void ShowConfirm(
        string content, Action? onTrue, GameFrameLangKey trueWord, GameFrameLangKey falseWord, Action? onFalse) =>
        I.Show(content, (True, GameFrameLang.Get(trueWord), onTrue), (False, GameFrameLang.Get(falseWord), onFalse));

    /// <summary>Before something that ends. All words are in the player's language already; to stay is the green answer.</summary>
    public static void AskToLeave(string question, string stay, string leave, Action onLeave) =>
        I.Show(question, (True, stay, null), (False, leave, onLeave));

    // ---- one button

    public static void ShowConfirm(string content, string buttonKey, Action? onClick) =>
        I.Show(content, (Alone, Word(buttonKey), onClick));

    public static void ShowConfirm(string content, GameFrameLangKey buttonWord, Action? onClick) =>
        I.Show(content, (Alone, GameFrameLang.Get(buttonWord), onClick));

    /// <summary>Nobody is called back.</summary>
    public static void CloseConfirm()
    {
        if (!I.dialog.Exists()) return;
        I.callbacks[True] = I.callbacks[False] = null;
        I.Hide();
    }

    /// <summary>Over everything else, the loading window too, until the next question.</summary>
    internal static void Raise()
    {
        if (I.dialog.Exists()) I.dialog.SetParent(Layer(EUINode.UIMessage));
    }

    // ---- busy screen

    public static void ShowLoadingUI()
    {
        if (!I.loading.Exists()) I.loading = Make("UI/LoadingUI", EUINode.UITip);
        if (I.loading == null) return;
        (I.loading as RectNode)?.Stretch();
        I.loading.Active = true;
    }

    public static void CloseLoadingUI()
    {
        if (I.loading.Exists()) I.loading.Active = false;
    }

    // ---- parts of a view

    /// <summary>The part of that name; a view without it is a mistake that the log names.</summary>
    public static T? GetOutletComponent<T>(IReadOnlyDictionary<string, Node?> parts, string name) where T : class
    {
        if (parts.TryGetValue(name, out var part)) return part?.Get<T>();
        CLog.Error("未找到GameObject对象,请在UIOutlet中设置:" + name);
        return null;
    }

    void Show(string content, params (int Button, string Caption, Action? OnClick)[] shown) => Ask(new Question(content, shown));

    /// <summary>A question that somebody waits for comes back after this one.</summary>
    void Ask(Question question)
    {
        if (open is { IsAwaited: true } && open.Content != question.Content) waiting.Push(open);
        Show(question);
    }

    void Show(Question question)
    {
        if (!dialog.Exists()) MakeDialog();
        if (dialog == null) return;
        open = question;
        // It may be older than the layers.
        dialog.SetParent(Layer(EUINode.UIAlert));
        shows++;
        foreach (var button in buttons)
            if (button != null) button.Node.Active = false;
        Array.Clear(callbacks);
        foreach (var (at, caption, onClick) in question.Buttons)
        {
            callbacks[at] = onClick;
            if (buttons[at] is not { } button) continue;
            button.Node.Active = true;
            if (button.Node.GetBelow<Label>(inactiveToo: true) is { } label) label.Text = caption;
        }
        if (text != null) text.Text = question.Content;
        // The game may stand meanwhile, and the question before may still be on its way out.
        var all = dialog.Need<CanvasGroup>();
        if (!dialog.Active)
        {
            all.Alpha = 0;
            MsgDispatcher.SendMessage(GlobalEventType.MakeRoom);
        }
        dialog.Active = isShown = all.Interactable = true;
        all.StopTweens();
        all.FadeTo(1, Dusk).RealTime();
        if (dialog.Children is [.., var panel]) panel.Pop(.28).RealTime();
        if (subject != null) PutOnto(subject, question.PutSubject);
    }

    static void PutOnto(RectNode place, Action<RectNode>? put)
    {
        Utils.ClearChild(place);
        place.Parent!.Active = put != null;
        put?.Invoke(place);
    }

    void MakeDialog()
    {
        dialog = Make(DialogView, EUINode.UIAlert);
        if (dialog == null) return;
        dialog.Need<HitTester>();
        var parts = (dialog.Get<IUIoutlet>()?.OutletInfos ?? []).ToDictionary(info => info.Name, info => info.Object);
        for (var i = 0; i < buttons.Length; i++)
        {
            var at = i;
            buttons[i] = GetOutletComponent<Button>(parts, ButtonNames[i]);
            if (buttons[i] == null) CLog.Error("ConfirmUI缺少按钮:" + ButtonNames[i]);
            buttons[i]?.Clicked.Add(() => Click(at));
        }
        text = GetOutletComponent<Label>(parts, "content");
        subject = parts.GetValueOrDefault("subject") as RectNode;
        if (parts.GetValueOrDefault("beside")?.Get<Button>() is { } beside) beside.Clicked.Add(() => ClickBeside(beside));
        dialog.Active = false;
    }

    void Click(int button)
    {
        // The other half of a double click must not hit what lies behind, nor answer what the first half has brought up.
        if (RunningGame.Get<DoubleClick>().IsSecondHalf(buttons[button]!)) return;
        var before = shows;
        open = null;
        try { callbacks[button]?.Invoke(); }
        finally
        {
            // The answer may have been the next question.
            if (shows == before && dialog.Exists()) Hide();
        }
    }

    /// <summary>It leaves a question, as the back key does. A message is to be read.</summary>
    void ClickBeside(Button beside)
    {
        if (RunningGame.Get<DoubleClick>().IsSecondHalf(beside)) return;
        if (open is { Buttons.Length: > 1 } && CanBeLeft) CloseConfirm();
    }

    void Hide()
    {
        (open, isShown) = (null, false);
        // It covers what lies behind as long as it can be seen.
        var all = dialog!.Need<CanvasGroup>();
        all.Interactable = false;
        all.StopTweens();
        all.FadeTo(0, Dawn).RealTime().Then(() => dialog.Active = false);
        if (waiting.TryPop(out var next)) Show(next);
    }

    static Node? Make(string path, EUINode layer)
    {
        if (Engine.Current.Bundles.BuiltIn<Template>(path) is not { } template)
        {
            CLog.Error("未找到内置资源:" + path);
            return null;
        }
        var view = template.Instantiate(Layer(layer));
        (view.LocalPosition, view.LocalScale) = (Vector3.Zero, Vector3.One);
        return view;
    }

    /// <summary>The canvas itself while the start has not come as far as the layers.</summary>
    static Node Layer(EUINode layer) =>
        GameFrameEntry.HaveModule<UIModule>() is { IsInit: true } ui && ui.GetUINode(layer.ToString()) is { } node
            ? node
            : UIModule.FindCanvas();

    static string Word(string key) => GameFrameEntry.GetModule<LangModule>().Get(key);
}
