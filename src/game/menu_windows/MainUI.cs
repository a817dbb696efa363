#pragma warning disable CS0169 // Its view is there, its work is not.

namespace Varnlake.UI.MainMenu;

/// <summary>The main menu.</summary>
public sealed class MainUI : BaseUI
{
    [Part] RectNode Top, Bot, Left, Right, ClickImg, LevelCountGroup, CoinIcon, SetIcon, LightingTimeTxt, LightingRank;
    [Part] RectNode CollectCarIcon, Home, Shop, Line;
    [Part] Button BtnStart, BtnStep, BtnCoinAdd, BtnStar, BtnSavingPot, BtnHpAdd, BtnName, BtnSet, BtnSign;
    [Part] Button BtnLightning, BtnStarChallenge, BtnBarrier, BtnStarX, BtnContinuousExchange, BtnCollect;
    [Part] Button BtnSkin, BtnChampion, BtnShop;
    [Part] Label StepLevel, LevelTxt, LevelCountTxt, LevelCount_1, LevelCount_2, CoinTxt, StarTxt, StarBoxTxt, BoxTargetTxt, PigTxt;
    [Part] Label HpTxt, HpTimeTxt, LightingRankTxt, no_txt, finsished_txt, temp_txt, BarrierRankTxt, StarXTxt;
    [Part] Label TxtContinuousExchangeTime, CollectFillTxt, CollectPropCount, CollectTimeTxt;
    [Part] ChestDoRotate StarBox, PigIcon;
    [Part] Image StarFill, BoxFill, HpIcon, CollectFill, CollectPropIcon;
    [Part] Node StarRed, PigRed, HpBg, NameRed, LeftBtns, RightBtns, LightingOpen, LightingRed, Starimg, BarrierRed, StarXRed;
    [Part] Node CollectFillBg, CollectTag, CollectTimeTag, CollectTimeMask;
    [Part] Toggle Tog_Main, Tog_Shop;
    [Part] Node HomeText, ShopText, Btn_OPPO_More, UnderAgeLimitLevel, ShopBg, TopContent;

    protected override void OnCreate()
    {
        Module.Close<LoadUI>();
        GamControl.I.InvokeMainAcion();
        GamControl.I.activityModel.InitHp();
        OnClick(BtnStart, () =>
        {
            GamControl.I.ReportGameRestart(RestartType.True);
            GamControl.I.OnGameRestart(RestartType.True);
            GamControl.I.EnterNextLevel();
        });
    }
}
