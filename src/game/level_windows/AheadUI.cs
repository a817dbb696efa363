#pragma warning disable CS0169 // Its view is there, its work is not.

namespace Varnlake.UI.MainMenu;

/// <summary>Boosters to take along into a level.</summary>
public sealed class AheadUI : PopupUI
{
    [Part] Image Bg, ImgBottomBg, ImgGameIcon;
    [Part] Node RedBg, TipBg;
    [Part] Label TittleTxt, TxtBottomTitle, TxtBottomTime, TxtGameTips, TipTxt;
    [Part] Button BtnClose, BtnPlay, BtnMagnet, BtnClock, BtnStar, BtnJoin, BtnTip, TipBlack;
    [Part] UIVideoBtn BtnAD;
    [Part] Node MagnetLock, ClockLock, StarLock, MagnetIcon, ClockIcon, StarIcon, MagnetCountBg, ClockCountBg, StarCountBg;
    [Part] Node MagnetAdd, ClockAdd, StarAdd, MagnetTimeBg, ClockTimeBg, StarTimeBg;
    [Part] Image MagnetTick, ClockTick, StarTick;
    [Part] Label MagnetLevel, ClockLevel, StarLevel, MagnetCount, ClockCount, StarCount, MagnetTimeTxt, ClockTimeTxt, StarTimeTxt;
    [Part] RectNode PnlBottom, PnlStart, PnlRank, TipReverse, TipArrow;
}
