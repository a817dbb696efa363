using Varnlake.UI.MainMenu;

namespace Varnlake;

public enum GameState { Main = 0, Gaming = 1, Success = 2, Pause = 3 }

/// <summary>What a level is played in.</summary>
public enum SceneType { Main = 0, Rack = 1, Fridge = 2 }

/// <summary>The course of the game: which level is on, whether it runs, and the ways out of it and back.</summary>
public sealed class GamControl : ControlBase<GamControl>, IControl
{
    const int UsualLimit = 2;
    const string Windows = "Varnlake.UI.MainMenu";

    public GameState GameState { get; set; } = GameState.Main;
    public bool IsInTheMainUI { get; set; } = true;

    /// <summary>Grows with every start of a level. What is to happen once a level remembers it.</summary>
    public int GameCycle { get; private set; }

    /// <summary>The clock of the level stands.</summary>
    public bool lockTime { get; private set; }

    /// <summary>How many windows may still open by themselves on this visit to the menu.</summary>
    public int LimitCount { get; set; } = UsualLimit;

    public GameMode gameModel => Model<GameMode>();
    public ActMode activityModel => Model<ActMode>();
    public OrderMode sortModel => Model<OrderMode>();
    public UIModule UIModule => GameFrameEntry.GetModule<UIModule>();

    public bool ActiveUpdate { get; set; }

    public void OnGamePause()
    {
        (GameState, lockTime) = (GameState.Pause, true);
        MsgDispatcher.SendMessage("StopComboFill");
    }

    public void OnGameResume()
    {
        (GameState, lockTime) = (GameState.Gaming, false);
        MsgDispatcher.SendMessage("ResumeComboFill");
    }

    /// <summary>The next start of a level: everything that belongs to the old one ends.</summary>
    public void OnGameRestart()
    {
        GameCycle++;
        MsgDispatcher.SendMessage("OnGameRestart");
    }

    /// <summary>From the menu or a pause into the level.</summary>
    public void EnterGame()
    {
        (IsInTheMainUI, GameState) = (false, GameState.Gaming);
        UIModule.CloseForName("MainUI");
        MsgDispatcher.SendMessage("SetPrevious");
    }

    public void GoBackHome()
    {
        GameState = GameState.Main;
        (gameModel.IsHard, gameModel.IsChampion, gameModel.IsStep) = (false, false, false);
        UIAudioManager.Instance.PauseAll(true);
        UIModule.Open(Windows, "MainUI");
    }

    public void ClearUILimit() => LimitCount = UsualLimit;

    public void OnInit() => GameFrameEntry.GetModule<TimeModule>().SetEveryMilliSecond((_, _) => MaskPopups(), 1);
    public void Updata(float elapse, float realElapse) { }
    public void OnDispose() { }

    /// <summary>It is dark below the pop-ups exactly as long as there is one.</summary>
    void MaskPopups()
    {
        if (!UIModule.HasWindowOn(EUINode.UIPopup)) UIModule.Close<BlackMaskUI>();
        else if (UIModule.GetUI<BlackMaskUI>() == null) UIModule.Show<BlackMaskUI>();
    }

    static T Model<T>() where T : DataManagerBase => DataManagerPool.Instance.GetModel<T>()!;
}
