namespace Varnlake.UI.MainMenu;

/// <summary>The market on its opening day: the name of the game, the way into the level, and the settings.</summary>
public sealed class WelcomeUI : BaseUI
{
    [Part] Button BtnPlay, BtnSet;

    protected override void OnCreate()
    {
        Module.Close<LoadUI>();
        GamControl.I.activityModel.InitHp();
        GamControl.I.InvokeMainAcion();
        OnClick(BtnPlay, Play);
        OnClick(BtnSet, () => Module.Show<SetUI>(SetUI.FromMenu));
    }

    void Play()
    {
        Module.Close<WelcomeUI>();
        GamControl.I.EnterGame();
    }
}
