using System.Collections;

namespace Varnlake.UI.MainMenu;

/// <summary>
/// Settings: sound, vibration, music, the size of the picture and the player's name. In a level it is the pause, too, with the ways out of that.
/// </summary>
public sealed class SetUI : PauseUI
{
    [Part] Button BtnScreen, BtnQuit, BtnName, BtnSave, BtnFacebook, BtnGoogle;
    [Part] Node ScreenOn, ScreenOff, Accounts, Friends;
    [Part] Label NameTxt;
    [Part] Image NameIcon;

    public SetUI() => ClosesBeside = true;

    protected override void OnCreate()
    {
        base.OnCreate();
        ShowName();
        Accounts.Active = Player.LoginOpen;
        // Accounts of other services, where the platform knows any.
        Friends.Active = SDKOpenFunction.ShowShare.IsOpen();
        OnClick(BtnName, ChangeName);
        if (Engine.Current.Window is { } window)
        {
            OnClick(BtnScreen, () => window.IsFullScreen = !window.IsFullScreen);
            OnClick(BtnQuit, SDKToolManager.Instance.ShowExitDialog);
            Run(FollowScreen(window));
        }
        foreach (var account in (Button[])[BtnSave, BtnFacebook, BtnGoogle]) OnClick(account, LoginCtr.Instance.ChooseAccount);
    }

    /// <summary>The system may take its time, and knows keys for it, too.</summary>
    IEnumerator FollowScreen(IWindow window)
    {
        while (true)
        {
            Show(ScreenOn, ScreenOff, window.IsFullScreen);
            // Without its frame the window has no cross. In the menu the button is always there: the switch above stays under the pointer.
            BtnQuit.Node.Active = !IsInLevel || window.IsFullScreen;
            yield return null;
        }
    }

    void ShowName()
    {
        NameTxt.Text = Ranking.LocalPerson.name;
        NameIcon.ShowFlag(Ranking.LocalPerson.area);
    }

    /// <summary>In the place of the settings, which come back after it. What has made room for them waits until they close.</summary>
    void ChangeName()
    {
        (var next, var args, CloseAction) = (CloseAction, _args!, null);
        Leave(NOTFICTION.Level_Pause_Close, CloseSettings);
        if (Module.Show<ChangeNameUI>() is not { } names) return;
        names.CloseAction += () =>
        {
            GoOnPlaying();
            if (Module.Show<SetUI>(args) is { } settings) settings.CloseAction += next;
            else next?.Invoke();
        };
    }
}
