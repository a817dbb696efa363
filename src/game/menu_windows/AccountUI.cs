using System.Text;

namespace Varnlake.UI.MainMenu;

/// <summary>
/// The player's account, which is a secret code. Typed on another computer it brings the progress there; a code from there brings it
/// here. Without one the progress is saved for this computer alone.
/// </summary>
/// <remarks>Opened with the code of the account, whether it is in use, and who hears of the choice: a code, "" for none, nothing to leave
/// all as it is.</remarks>
public sealed class AccountUI : PopupUI
{
    [Part] Button BtnClose, BtnCopy, BtnUse, BtnOther, BtnGuest, BtnDelete;
    [Part] Label CodeTxt;
    [Part] InputField Input;

    string? choice;

    // The game stands meanwhile.
    public AccountUI() => OpenAnim = CloseAnim = EUIAnim.None;

    /// <summary>Above the sheet.</summary>
    internal override float? RoomForToast => 665;

    protected override void OnCreate()
    {
        var (code, isKnown) = (GetArg<string>(0)!, GetArg<bool>(1));
        CodeTxt.Text = code;
        BtnUse.Node.Active = BtnGuest.Node.Active = !isKnown;
        BtnDelete.Node.Active = isKnown;
        Input.Limit = AccountCode.Longest;
        // What comes along when a code is copied out of a letter would take the place of its end.
        Input.Accepts = static letter => Rune.IsLetterOrDigit(letter) || letter.Value == '-';
        Input.Cancelled.Add(_ => CloseSelf());
        OnClick(BtnCopy, () =>
        {
            Engine.Current.Input.Clipboard = code;
            ToastManager.Instance.Show("Ui.Copied");
        });
        OnClick(BtnUse, () => Choose(code));
        OnClick(BtnGuest, () => Choose(""));
        OnClick(BtnOther, TakeTyped);
        OnClick(BtnClose, CloseSelf);
        OnClick(BtnDelete, () =>
        {
            CloseSelf();
            LoginCtr.Instance.LogOut();
        });
    }

    /// <summary>However it closes, the login waits for an answer.</summary>
    public override void Dispose()
    {
        var done = GetArg<Action<string?>>();
        base.Dispose();
        done?.Invoke(choice);
    }

    void TakeTyped()
    {
        if (AccountCode.Read(Input.Text) is { } code) Choose(code);
        else TellHere("Ui.CodeWrong");
    }

    void Choose(string account)
    {
        choice = account;
        CloseSelf();
    }
}
