#pragma warning disable CS0169 // Its view is there, its work is not.

namespace Varnlake.UI.MainMenu;

/// <summary>What a won level brings.</summary>
public sealed class SuccessUI : PopupUI
{
    [Part] Label CoinTxt, CoinGetTxt, PigTxt, MultiTxt, MultiCoinTxt, Text_0, Text_1, Text_2, Text_3, Text_4;
    [Part] Button BtnGet, BtnHome, BtnDirect, BtnWinBoxDirect;
    [Part] UIVideoBtn BtnAD;
    [Part] Node Bar, BtnGroup, Pig, PigAnim, WinBox, Anim_1, Anim_2, Anim_3;
    [Part] RectNode pointer, pointers, PigStar;
    [Part] Label PigCoin, PigInfo, WinBoxTxt;
    [Part] Image PigFill, WinBoxBg, WinBoxFill;
}
