#pragma warning disable CS0169 // Its view is there, its work is not.

namespace Varnlake.UI.MainMenu;

/// <summary>The tabs at the foot of the menu.</summary>
public sealed class BotTagUI : BaseUI
{
    [Part] Toggle Tog_Main, Tog_Shop, Tog_Champion, Tog_Theme, Tog_Rank;
    [Part] Image ChampionIcon, RankIcon;
    [Part] Label ChampionTxt, RankTxt;
    [Part] Button BtnChampion, BtnRank;
    [Part] Node ShopRed, ChampionRed, ThemeRed;
}
