using System.Text;

namespace Varnlake.UI.MainMenu;

/// <summary>The name and the flag that stand for the player among others.</summary>
public sealed class ChangeNameUI : PopupUI
{
    const int LongestName = 12;

    /// <summary>"BtnClose" is the OK.</summary>
    [Part] Button BtnClose, BtnCancel, PenBtn;
    [Part] Image MainIcon;
    [Part] InputField Input;
    [Part] Node Content;
    [Part] Toggle Toggle;

    /// <summary>With which the player came.</summary>
    readonly (string Name, int Area) before = (Me.name, Me.area);

    /// <summary>Beside it is as good as its OK.</summary>
    public ChangeNameUI() => (OpenAnim, CloseAnim, ClosesBeside) = (EUIAnim.None, EUIAnim.None, true);

    static SortPerson Me => Ranking.LocalPerson;

    protected override void OnCreate()
    {
        MainIcon.ShowFlag(Me.area);
        for (var area = 0; area < SortPerson.Flags; area++) AddFlag(area);
        Toggle.Node.Active = false;

        (Input.Limit, Input.Accepts) = (LongestName, Accepts);
        Input.Text = Me.name;
        Input.Changed.Add(Check);
        Input.Refused.Add(_ => SDKToolManager.Instance.ShowToast(Lang("Ui.NameRule")));
        Input.Submitted.Add(_ => Close());
        Input.Cancelled.Add(_ => Cancel());
        OnClick(PenBtn, () =>
        {
            Input.Text = Ranking.GetRandomPlayerName();
            Input.SelectAll();
        });
        OnClick(BtnClose, Close);
        OnClick(BtnCancel, Cancel);
    }

    protected override Button BackButton => BtnCancel;

    /// <summary>Below the window: what it is about stays in sight.</summary>
    internal override float? RoomForToast => -540;

    /// <summary>The old name is selected: whoever types replaces it.</summary>
    protected override void OpenLater() => Input.SelectAll();

    // ---- the flag

    void AddFlag(int area)
    {
        var flag = Toggle.Node.Copy(Content).Get<Toggle>()!;
        flag.Node.Name = area.ToString();
        flag.Node.Find("Background/AreaIcon")!.Get<Image>().ShowFlag(area);
        flag.IsOn = area == Me.area;
        flag.Changed.Add(isOn =>
        {
            if (isOn) Choose(area);
        });
    }

    void Choose(int area)
    {
        ClickSound();
        Me.area = area;
        MainIcon.ShowFlag(area);
        if (Input.Text == before.Name) Input.SelectAll();
        else Input.GoOn();
        Tell();
    }

    // ---- the name

    static bool Accepts(Rune letter) => Player.IsChina || letter.IsAscii && Rune.IsLetterOrDigit(letter);

    void Check(string name) => SDKToolManager.Instance.CheckSensitiveWordByUrlStatic_M(name, words =>
    {
        // The player has typed on, or gone.
        if (m_isDispose || name != Input.Text) return;
        if (words != "") TakeOut(words);
        else if (name != "") Rename(name);
    });

    /// <summary>What is left is checked again.</summary>
    void TakeOut(string words)
    {
        SDKToolManager.Instance.ShowToast(Lang("DisallowedChar"));
        var name = Input.Text;
        foreach (var word in words.Split(',', StringSplitOptions.RemoveEmptyEntries))
            name = name.Replace(word, "", StringComparison.OrdinalIgnoreCase);
        Input.Text = name;
    }

    void Rename(string name)
    {
        Player.Solename = name;
        Tell();
        // Whoever types fast presses Enter before his last letters were checked.
        if (IsLeaving) Keep();
    }

    // ---- what others hear of it

    static void Tell() => MsgDispatcher.SendMessage(GameEvent.OnChangeArea);

    /// <summary>Name and flag are what they were.</summary>
    void Cancel()
    {
        Input.Text = Player.Solename = before.Name;
        Me.area = before.Area;
        Close();
    }

    /// <summary>Who leaves the name as it is has chosen it, too. Nobody is without one.</summary>
    protected override void Close()
    {
        if (Input.Text == "") Player.Solename = Ranking.GetRandomPlayerName();
        Tell();
        Keep();
        CloseSelf();
    }

    void Keep()
    {
        Ranking.LeaveName(before.Name);
        Ranking.OnSave();
    }
}
