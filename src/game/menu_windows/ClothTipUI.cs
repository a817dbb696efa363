using System.Collections;

namespace Varnlake.UI.MainMenu;

/// <summary>A new look for the shop: a gift, or something to get for a little show.</summary>
public sealed class ClothTipUI : PopupUI
{
    const float Thought = 2;

    [Part] Button BtnClose, BtnGet;
    [Part] UIVideoBtn BtnAD;
    [Part] Image Icon;

    int id;

    Theme theme => Looks.GetTheme(id);

    public ClothTipUI() => OpenAnim = CloseAnim = EUIAnim.None;

    protected override IEnumerator ClearAway() => FadeAway();

    protected override void OnCreate()
    {
        Root.SpringIn();
        id = Looks.ThemeList[Player.GetLevelConfigByID(GetArg<int?>(0) ?? Player.Level + 1).skin[0]].id;
        Icon.ShowLook(Looks.GetThemeConfig(theme.id).icon);
        var isGift = theme.get == Theme.Free;
        (BtnGet.Node.Active, BtnAD.Node.Active) = (isGift, !isGift);
        // Nobody has to take off what he has bought.
        BtnClose.Node.SetVisible(isGift && Looks.GetTheme(Looks.ThemeID).get != Theme.Free);
        if (!isGift) After(Thought, () => BtnClose.Node.SpringIn(), gameTime: false);
        OnClick(BtnClose, Decline);
        OnClick(BtnGet, CloseTip);
        OnVideo(BtnAD, Unlock);
    }

    void Unlock()
    {
        theme.cost = 0;
        Looks.ReportBuyTheme(theme.id, isForCoins: false);
        Looks.ThemeID = theme.id;
        Looks.SetSceneByTheme(Looks.GetThemeConfig(theme.id));
        Player.IsWinShowInterest = false;
        CloseTip();
    }

    /// <summary>A gift is his all the same.</summary>
    void Decline() => Decide(() =>
    {
        if (theme.get == Theme.Free)
        {
            theme.cost = 0;
            Looks.OnSave();
        }
        Close();
    });

    void CloseTip() => Decide(() =>
    {
        if (theme.get == Theme.Free)
        {
            Looks.ThemeID = theme.id;
            Player.WinBackHome = true;
        }
        Close();
    });
}
