#pragma warning disable CS0169 // Its view is there, its work is not.

namespace Varnlake.UI.MainMenu;

/// <summary>Time is up: go on or start again.</summary>
public sealed class TimeFailUI : PopupUI
{
    [Part] Label CoinTxt, BuyTxt, time_txt1, time_txt2, time_txt3;
    [Part] Button BtnBuy, BtnDirect, BtnRestart, BtnGiveUp;
    [Part] UIVideoBtn BtnAD;
    [Part] Node OriginBg;
    [Part] RetrieveBg_1 RetrieveBg_1;
    [Part] RetrieveBg_2 RetrieveBg_2;
}
