using System.Collections;

namespace Varnlake.UI.MainMenu;

/// <summary>
/// What a level with counted moves asks for: the goods to clear and the moves that are left. It only shows what the field
/// counts, too. At first the goods stand in the middle, until the player starts.
/// </summary>
public sealed class StepAddUI : BaseUI
{
    const int FewMoves = 10, LastMoves = 3, IdleStars = 6;
    const float Glance = 1.2f;
    const double Clears = .18, FlightDelay = 0.4, Flight = 0.1, Arrival = 0.5;

    [Part] Label LevelTxt, StepCount, MovesTxt;
    [Part] Button BtnSet, BtnStart, BtnClose;
    [Part] Node StepItem, BlackBg, MidBg, StartTxt;
    [Part] RectNode Head, Content, MidContent;

    /// <summary>Most of a short level is played with few moves; the last ones are to be seen.</summary>
    static readonly Color Few = Color.Parse("FF9E8C"), Last = Color.Parse("FF4A3A");

    readonly Dictionary<string, StepGoal> goalViews = [];
    StarPool starPool = null!;
    int movesLeft;

    /// <summary>What stands in the middle before the level begins, each as large as it is there.</summary>
    (Node Part, Vector3 Size)[] sheet = [];
    float shade;

    public StepAddUI() => (UINode, OpenAnim, StandsAlone) = (EUINode.UIMain, EUIAnim.ScaleIn, true);

    /// <summary>What a gift has brought would fly over it, and who has no life left gets one first, if need be by way of the shop.</summary>
    private protected override bool HasToWait => base.HasToWait || PurseUI.IsFilling
        || !MainUI.IsOpen && (Module.GetUI<BuyHpUI>() != null || Module.GetUI<StoreUI>() != null);

    /// <summary>The bar above the field comes by itself.</summary>
    private protected override Node? Moving => MidBg;

    static ConfigTable<PrefabSizeConfig> PrefabDic => Tables.dicPrefabSize;

    protected override void OnCreate()
    {
        // The level only stands ready, and is built anew when the player comes. Unseen, the buttons here would answer between those of the menu.
        if (MainUI.IsOpen)
        {
            Close();
            return;
        }
        OnClick(BtnStart, () => Decide(StartLevel));
        OnClick(BtnSet, Pause);
        OnClick(BtnClose, () => Decide(TurnBack));
        Listen(GameEvent.CheckStepFail, () => ShowMoves(movesLeft - 1));
        Listen(GameEvent.StepRevive, () => ShowMoves(movesLeft + BoxContent.RevivingMoves));
        Listen(GameEvent.ChangeMoveCount, args => StepCount.Text = ((int)Convert.ToSingle(args![0])).ToString());
        Listen(GameEvent.PlayStarEffect_Step, args => FlyStar((string)args![0], (Vector2)args[1]));
        starPool = new StarPool(Root, "Trail", IdleStars);
        LevelTxt.Text = "Lv." + (Player.IsStep ? Player.StepLevel : Player.Level);
        movesLeft = Game.Resumed?.moves ?? Player.CurrentLevelConfig.stepCount;
        ShowCount(movesLeft);
        // Nothing is short before the first move, however few there are.
        if (movesLeft == Player.CurrentLevelConfig.stepCount) StepCount.Color = Color.White;
        ShowGoals();
        sheet = [.. new[] { MidBg, MidContent, BtnStart.Node }.Select(part => (part, part.LocalScale))];
        shade = BlackBg.Get<Image>()!.Color.A;
        ComeIn();
        if (Game.previousFailCycle == Game.GameCycle) After(Glance, StartAgain);
    }

    /// <summary>Whoever tries again knows what to clear.</summary>
    void StartAgain()
    {
        if (Module.GetUI<GameSetUI>() == null) Decide(StartLevel);
    }

    protected override void ShowTexts() => MovesTxt.Text = Pair(Lang("StepCount"), movesLeft);

    /// <summary>Later it goes behind another window.</summary>
    protected override IEnumerator? ClearAway() => IsBeforeLevel ? FadeAway() : null;

    /// <summary>What has to be cleared stands in the middle until the player begins.</summary>
    internal bool IsBeforeLevel => BtnStart.Interactable;

    /// <summary>The goods and the way on follow their sheet.</summary>
    void ComeIn()
    {
        var (story, dark) = (Entrance(), BlackBg.Get<Image>()!);
        foreach (var part in (RectNode[])[Head, BtnSet.Rect])
            story.Insert(0, part.SlideIn(new Vector2(0, Head.Height), .24).Ease(Ease.OutQuad));
        if (!BlackMaskUI.HandOver()) story.Insert(0, dark.FadeTo(dark.Color.A, .2).From(0));
        story.Insert(.22, MidContent.Pop(.28));
        story.Insert(.34, BtnStart.Node.Pop(.28));
    }

    /// <summary>Several rows for one good are one goal.</summary>
    void ShowGoals()
    {
        StepItem.Active = false;
        foreach (var row in Player.CurrentLevelConfig.stepInfo)
        {
            if (row.datas is not [var id, _, > 0 and var matches, ..] || !PrefabDic.TryGetValue(id, out var good)) continue;
            if (!goalViews.TryGetValue(good.name, out var goal))
            {
                goalViews[good.name] = goal = Add<StepGoal>(StepItem, Content);
                goal.Show(good, MidContent);
            }
            goal.Left += matches;
        }
        foreach (var (name, sets) in Game.Resumed?.wanted ?? [])
            if (goalViews.GetValueOrDefault(name) is { } goal) goal.Left = sets;
    }

    void ShowMoves(int moves)
    {
        var isLess = moves < movesLeft;
        movesLeft = moves;
        ShowCount(moves);
        StepCount.Node.StopTweens();
        StepCount.Node.LocalScale = Vector3.One;
        StepCount.Node.ScaleTo(1.3f, 0.2).Legs(2, backAndForth: true);
        if (isLess && moves == FewMoves) MsgDispatcher.SendMessage(GameEvent.ShowHintTip);
    }

    /// <summary>The last move was taken back.</summary>
    internal void GoBack(LevelSave level)
    {
        ShowMoves(level.moves);
        foreach (var (name, sets) in level.wanted) goalViews.GetValueOrDefault(name)?.GoBack(sets);
    }

    void ShowCount(int moves) => (StepCount.Text, StepCount.Color) =
        (moves.ToString(), moves <= LastMoves ? Last : moves <= FewMoves ? Few : Color.White);

    /// <summary>What has to be cleared makes room for the pause, and is there again after it.</summary>
    void Pause()
    {
        const double Goes = .12, Comes = .28, Dusk = .3;
        GameUI.OpenSettings();
        if (!IsBeforeLevel || Module.GetUI<GameSetUI>() is not { } pause) return;
        Show(0, Goes);
        pause.CloseAction += () =>
        {
            if (!IsLeaving) Show(1, Comes);
        };

        void Show(float size, double seconds)
        {
            foreach (var (part, whole) in sheet)
                part.ScaleTo(whole * size, seconds).Ease(size > 0 ? Ease.OutBack : Ease.InQuad).RealTime();
            BlackBg.Get<Image>()!.FadeTo(shade * size, Dusk).Ease(size > 0 ? Ease.OutQuad : Ease.InQuad).RealTime();
        }
    }

    /// <summary>It has not begun, and costs nothing.</summary>
    void TurnBack()
    {
        Close();
        Game.GoBackHome();
    }

    /// <summary>The goods go to their places above the field.</summary>
    void StartLevel()
    {
        BtnStart.Interactable = StartTxt.Active = false;
        // The way on leaves with the sheet, the goods fly off before it and the dark.
        BtnStart.Node.SetParent(MidBg, keepWorld: true);
        Content.SetParent(Root, keepWorld: true);
        BlackBg.Get<Image>()!.FadeTo(0, Clears).Then(() => BlackBg.Active = false);
        MidBg.ScaleTo(0, Clears).Ease(Ease.InBack).Then(() => MidBg.Active = false);
        var isFirst = true;
        foreach (var goal in goalViews.Values)
        {
            goal.TakePlace(Arrival).Then(isFirst ? ArriveLoudly : Arrive);
            isFirst = false;

            void Arrive()
            {
                Effects.Show(EffectParams.Burst, Vector3.Zero, goal.ModelParent, (int)SortingLayer.UIPopup, EffectParams.OverAll);
                MsgDispatcher.SendMessage(GameEvent.CheckPropTip);
            }

            void ArriveLoudly()
            {
                PlaySound(AudioParams.SelectItem);
                Arrive();
            }
        }
    }

    /// <summary>From the set that was cleared to its like above.</summary>
    void FlyStar(string name, Vector2 point)
    {
        if (!goalViews.TryGetValue(name, out var goal)) return;
        var turn = goal.Turn;
        starPool.Take(star =>
        {
            // Switched on anew, its trail begins anew.
            star.Active = false;
            star.Active = true;
            (star.Anchored, star.LocalScale) = (point, Vector3.One);
            star.FlyThrough([star.Position, goal.ModelParent.Position], Flight).Ease(Ease.Linear).Delay(FlightDelay).Then(() =>
            {
                starPool.Land(star);
                if (goal.Turn == turn) goal.Clear();
            });
        });
    }
}

/// <summary>A good to clear, and how many of it are left.</summary>
public sealed class StepGoal : BaseItem
{
    /// <summary>In the interface, whatever the size of the good in the level.</summary>
    const float ModelHeight = 122.5f;
    const int GoodsInMatch = 3;

    [Part] public RectNode ModelParent;
    [Part] Label Count;
    [Part] Node Tick;

    (Vector2 Anchor, Vector2 Place) rest;
    int left;

    /// <summary>Matches.</summary>
    public int Left
    {
        get => left;
        set
        {
            left = Math.Max(0, value);
            Count.Text = (left * GoodsInMatch).ToString();
            Count.Node.Active = left > 0;
            Tick.Active = left == 0;
        }
    }

    /// <param name="good">Its model comes a little later.</param>
    /// <param name="start">Where it stands until the level begins.</param>
    public void Show(PrefabSizeConfig good, Node start)
    {
        rest = (ModelParent.Anchor, ModelParent.Anchored);
        ModelParent.SetParent(start);
        ResLoadHelper.LoadPrefab("Item/" + good.name, loaded =>
        {
            if (m_isDispose || loaded?.Instantiate() is not { } model) return;
            model.SetParent(ModelParent);
            model.SiblingIndex = 0;
            ShownGood.Lay(model);
            var height = good.height > 0 ? good.height : model.Get<BoxCollider>()!.Size.Y;
            (model.LocalPosition, model.LocalScale) = (Vector3.Zero, new Vector3(ModelHeight / height));
            // Goods face away from the player until they are turned.
            model.WorldAngles = new Vector3(0, 180, 0);
        });
    }

    public Tween TakePlace(double seconds)
    {
        ModelParent.SetParent(viewObject, keepWorld: true);
        var from = ModelParent.LocalPosition;
        (ModelParent.Anchor, ModelParent.LocalPosition) = (rest.Anchor, from);
        ModelParent.ScaleTo(1, seconds);
        return ModelParent.SlideTo(rest.Place, seconds);
    }

    /// <summary>Grows when sets come back: those that are still on their way here count no longer.</summary>
    internal int Turn { get; private set; }

    internal void GoBack(int sets)
    {
        Turn++;
        ModelParent.StopScaling();
        ModelParent.LocalScale = Vector3.One;
        if (sets != Left) ModelParent.Kick(1.3f);
        Left = sets;
    }

    public void Clear()
    {
        Left--;
        ModelParent.Kick(1.4f);
    }
}
