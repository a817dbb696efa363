namespace Varnlake.UI.MainMenu;

/// <summary>
/// Settings: sound, vibration, music and the player's name. In a level it is the pause, too, with the ways out of that.
/// </summary>
public sealed class SetUI : PauseUI
{
    [Part] Button BtnName, BtnSave, BtnFacebook, BtnGoogle;
    [Part] Node Accounts, NameRed;
    [Part] Label NameTxt;
    [Part] Image NameIcon;

    protected override void OnCreate()
    {
        base.OnCreate();
        ShowName();
        Accounts.Active = Player.LoginOpen;
        OnClick(BtnName, ChangeName);
        foreach (var account in (Button[])[BtnSave, BtnFacebook, BtnGoogle]) OnClick(account, LogIn);
    }

    void ShowName()
    {
        NameTxt.Text = Game.sortModel.LocalPerson.name;
        NameIcon.ShowFlag(Game.sortModel.LocalPerson.area);
        NameRed.SetVisible(!Game.sortModel.HasChangeName);
    }

    /// <summary>A level waits until the player has found a name.</summary>
    void ChangeName()
    {
        Leave(NOTFICTION.Level_Pause_Close, CloseSettings);
        if (Module.Show<ChangeNameUI>() is { } names) names.CloseAction += GoOnPlaying;
    }

    /// <summary>Whoever has an account already may choose another.</summary>
    static void LogIn()
    {
        var isKnown = Util.ReadLoginUserInfo() != null;
        if (!LoginCtr.Instance.CheckServerConnection()) ToastManager.Instance.Show("Varnlake.Login.ConnectFail");
        if (isKnown) LoginCtr.Instance.ChooseChangeUser();
    }
}
