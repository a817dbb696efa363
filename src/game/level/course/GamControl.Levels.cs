using Varnlake.UI.MainMenu;

namespace Varnlake;

// The way into a level, through it again, and home.
public sealed partial class GamControl
{
    SceneType sceneType = SceneType.Rack;
    Action? mainAction;

    /// <summary>Grows with every start of a level. What is to happen once a level remembers it.</summary>
    public int GameCycle { get; private set; }

    /// <summary>In which the player began to play, and in which a level was given up; -1 for never.</summary>
    public int previousCycle { get; private set; } = -1;
    public int previousFailCycle { get; set; } = -1;

    /// <summary>The player has neither taken a good nor used a booster in this attempt.</summary>
    internal bool isUntouched { get; private set; } = true;

    int? dealSeed;

    /// <summary>For what a level is made of: who leaves it before the first move finds the same goods when he comes back.</summary>
    internal RandomSource DealChance => new(new Random(dealSeed ??= Engine.Current.Random.Range(0, int.MaxValue)));

    /// <summary>In which a show has helped on after a defeat.</summary>
    internal int videoReviveCycle = -1;

    // ---- the start of the game

    /// <summary>The level lies behind the menu before the player gets there.</summary>
    public void OnGameStart()
    {
        GameState = GameState.Main;
        UIModule.Show<LoadUI>((Action)ShowBars);
    }

    /// <summary>What surrounds the play field. Without it nobody could play.</summary>
    void ShowBars() => Open(nameof(GameUI), otherwise: () => StartFailure.Show(ShowBars), (Action)(() =>
    {
        SetMainAcion(LoadScene);
        ShowMenu();
    }));

    /// <summary>To be done when the menu opens next.</summary>
    public void SetMainAcion(Action action) => mainAction += action;

    public void InvokeMainAcion()
    {
        var actions = mainAction;
        mainAction = null;
        actions?.Invoke();
    }

    // ---- into the level

    /// <summary>From the menu.</summary>
    internal void Play()
    {
        // Not in the place of one that has begun.
        var isHardDue = Player.IsHardDue && FindLeft(GameMode.NormalMode) == null && CheckHardLevel();
        if (IsLeft(Player.Mode)) GoOn();
        else if (Player.IsPreviousOpen) ShowAheadUI_Queue();
        else
        {
            BuildLevel();
            EnterGame();
        }
        // It comes when the menu is gone.
        if (isHardDue) UIModule.Show<DifficultUI>();
    }

    /// <summary>Plays if the player has a life for it. If not, it begins as soon as there is one.</summary>
    public void EnterGame(Action? callback = null)
    {
        // A level that teaches a booster is for everybody.
        if (Player.PropTipLevel) Events.Hp = Math.Max(1, Events.Hp);
        var start = () => BeginLevel(callback);
        if (Events.HasLife || Player.IsChampion) start();
        else Open(nameof(BuyHpUI), otherwise: GoBackHome, start);
    }

    void BeginLevel(Action? callback)
    {
        callback?.Invoke();
        SetBgm(true);
        UIModule.Close<TurnamentAddUI>();
        if (Player.IsChampion && UIModule.Show<TurnamentLoadUI>() is { } loading)
            loading.CloseAction += () =>
            {
                if (!IsInTheMainUI) UIModule.Show<TurnamentAddUI>();
            };
        (IsInTheMainUI, previousCycle) = (false, GameCycle);
        UIModule.Close<MainUI>();
        GameState = GameState.Gaming;
        // Whoever went home from a pause has left it behind, or the clock would never run again.
        if (lockTime) OnGameResume();
        MsgDispatcher.SendMessage(GameEvent.SetPrevious);
        ReportGameStart();
    }

    /// <summary>
    /// Offers boosters, and comfort after a defeat; then the level begins. At once where there is nothing to choose or to tell.
    /// </summary>
    public void ShowAheadUI() => ShowAheadUI([]);

    /// <summary>The same after a visit to the shop: the player's choice stands, and what was bought comes along.</summary>
    public void ShowAheadUI(PropType bought) => ShowAheadUI([bought]);

    void ShowAheadUI(object[] args)
    {
        var isAfterDefeat = Events.HasLives && previousFailCycle == GameCycle;
        if (args.Length == 0 && previousFailCycle != GameCycle && !AheadUI.IsWorthALook)
        {
            // What was chosen another time is not paid unasked.
            (Player.UseMagnet, Player.UseAddTime, Player.UseAddStar) = (false, false, false);
            BeginOffered(null);
            return;
        }
        Open(Events.IsSuccessiveOpen || isAfterDefeat ? nameof(Ahead2UI) : nameof(AheadUI), otherwise: () => BeginOffered(null), args);
    }

    /// <summary>The level for which boosters were offered. Behind the menu lies the one before it.</summary>
    internal void BeginOffered(Action? callback)
    {
        if (MainUI.IsOpen) BuildLevel();
        EnterGame(callback);
    }

    public void ShowAheadUI_Queue() => ShowAheadUI();

    /// <summary>On the way to the shop. What it has told of a lost life holds when it comes back.</summary>
    public void CloseAheadUI()
    {
        if (UIModule.GetUI<Ahead2UI>() is { IsViewReady: true, TellsOfLoss: true }) previousFailCycle = GameCycle;
        UIQueueManager.Instance.Close<AheadUI>();
        UIQueueManager.Instance.Close<Ahead2UI>();
    }

    /// <summary>The level that stands ready begins, by way of its boosters if it has any.</summary>
    public void EnterNextLevel()
    {
        if (Player.IsPreviousOpen) ShowAheadUI();
        else EnterGame();
    }

    /// <summary>Makes the next one ready, and the reports count it as a start.</summary>
    public void BuildLevel()
    {
        ReportGameRestart(RestartType.True);
        OnGameRestart();
    }

    // ---- out of it

    /// <summary>The level is built anew, or the next one. It begins with <see cref="EnterGame"/>.</summary>
    /// <param name="type">Who wants it; it makes no difference.</param>
    public void OnGameRestart(RestartType type = RestartType.None)
    {
        if (!isUntouched) dealSeed = null;
        insertPause = isUntouched = true;
        GameCycle++;
        fieldLevel = Player.Level;
        ClearCombo();
        (Events.CollectCount_Level, FirstCoins, Steps) = (0, 0, 0);
        TakeUp();
        if (sceneType == Player.GetCurrentSceneType()) MsgDispatcher.SendMessage(GameEvent.OnGameRestart);
        else LoadScene();
    }

    /// <summary>The field has come and builds its level. A player who was quicker has begun that one.</summary>
    internal void OnFieldReady()
    {
        var hasBegun = previousCycle == GameCycle;
        OnGameRestart();
        if (hasBegun) previousCycle = GameCycle;
    }

    public void GoBackHome()
    {
        // Who comes back has heard of it, or was elsewhere.
        previousFailCycle = -1;
        GameState = GameState.Main;
        Player.BackToNormalLevels();
        SetBgm(false);
        ShowMenu();
    }

    void LoadScene()
    {
        sceneType = Player.GetCurrentSceneType();
        var name = Player.GetCurrentSceneName();
        ResLoadHelper.LoadScene(name, _ =>
        {
            // Nobody looks at a loading picture for ever.
            if (Engine.Current.Scenes.Active.Name != name) StartFailure.Show(LoadScene);
        });
    }

    void ShowMenu()
    {
        IsInTheMainUI = true;
        Open(nameof(MainUI), otherwise: () => StartFailure.Show(ShowMenu));
    }

    /// <summary>Time stands from now on, and not only once the window has come: it may be the last second, or the last good.</summary>
    internal void PauseFor(string window, params object[] args)
    {
        OnGamePause();
        Open(window, otherwise: OnGameResume, args);
    }

    /// <summary>Nobody gets stuck because a window is missing.</summary>
    internal void Open(string name, Action otherwise, params object[] args)
    {
        var window = UIModule.Open(Windows, name, args);
        if (window == null || UIModule.GetUI(name) != window) otherwise();
        else window.Otherwise = otherwise;
    }
}
