namespace Varnlake.UI.MainMenu;

/// <summary>The market on its opening day: the name of the game, the way into the level behind it, and the settings.</summary>
public sealed class WelcomeUI : BaseUI
{
    [Part] Button BtnPlay, BtnSet;

    static GamControl Game => GamControl.I;

    protected override void OnCreate()
    {
        Game.activityModel.InitHp();
        MsgDispatcher.SendMessage(GameEvent.ClosePropTipUI, true);
        MsgDispatcher.SendMessage(GameEvent.ShowGamePlay, false);
        Game.InvokeMainAcion();
        OnClick(BtnPlay, Play);
        OnClick(BtnSet, () => Module.Show<SetUI>(SetUI.FromMenu));
    }

    void Play()
    {
        // The level that was left, or won, is played anew.
        if (Game.previousCycle == Game.GameCycle) Game.OnGameRestart(RestartType.True);
        Module.Close<WelcomeUI>();
        Game.EnterGame();
        MsgDispatcher.SendMessage(GameEvent.SetCameraPos_Direct, CameraPos.Far);
        MsgDispatcher.SendMessage(GameEvent.SetCameraPos, CameraPos.Near);
        MsgDispatcher.SendMessage(GameEvent.ShowGamePlay, true);
        MsgDispatcher.SendMessage(GameEvent.ClosePropTipUI, false);
    }
}
