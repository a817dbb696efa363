namespace Varnlake.UI.MainMenu;

// Where its buttons lead, and the messages it hears.
public sealed partial class MainUI
{
    [Part] Button BtnCoinAdd, BtnHpAdd, BtnName, BtnSign, BtnSavingPot, BtnShop, BtnSkin;
    [Part("Btn_OPPO_More")] Button BtnMoreGames;

    void BindEntries()
    {
        BtnStart.AddClick(() =>
        {
            if (Player.Level != 1) ClickSound();
            Start();
        });
        OnClick(BtnStep, StartStep);
        OnClick(BtnSet, () =>
        {
            Module.Show<SetUI>(SetUI.FromMenu);
            MyReportManage.Instance.ClickSetting();
        });
        OnClick(BtnName, () => Module.Show<ChangeNameUI>());
        OnClick(BtnSign, () => UIQueueManager.Instance.Show<DailySignUI>());
        OnClick(BtnSavingPot, () => UIQueueManager.Instance.Show<PigUI>((int)SavingType.Main_Panel));
        BtnStar.AddClick(OpenStarBox);
        BtnCoinAdd.AddClick(() => MsgDispatcher.SendMessage(GameEvent.ChangeTag, TagType.Shop));
        BtnHpAdd.AddClick(AddLife);
        OnClick(Gift.Get<Button>()!, TellNextGift);
        OnClick(BtnMoreGames, SDKToolManager.Instance.OpenOppoGameCenterStatic);
        BindPicture();
        BindEvents();

        Listen(GameEvent.OnCoinChange, ShowPurse);
        Listen(GameEvent.InitMainLevel, ShowPlayer);
        Listen(GlobalEventType.LoginSynDataOver, ShowPlayer);
        Listen(GameEvent.OnChangeArea, ShowName);
        Listen(GameEvent.REDCHANGE, ShowPiggyBank);
        Listen(GameEvent.ShopCloseOther, args => SetVisible(args is not [true, ..]));
        // The player chooses a look, or tries it on.
        Listen(GameEvent.OnChangeSlot, DressMarket);
        Listen(GameEvent.SetMainVisible, args => SetVisible(args is [true, ..]));
        Listen(GameEvent.CloseCommonRewardUI, () => UIQueueManager.Instance.Close<EmptyQueueUI>());
        Listen(GameEvent.MainMenuStart, Start);
        Listen(GlobalEventType.CloseUI, args => OnWindowClosed(args?[0]));
    }

    /// <summary>Two of those who stand on the market lead to pages, too, and so does the stall.</summary>
    void BindPicture()
    {
        BtnSkin.Node.Active = Player.OpenSkinShop;
        Button[] waysToShop = [BtnShop, .. Stalls.Select(stall => stall.Node.Find("BtnStall")!.Get<Button>()!)];
        foreach (var way in waysToShop)
        {
            way.Node.Active = Player.HasShop;
            way.AddClick(() =>
            {
                UIQueueManager.Instance.CloseAll();
                MsgDispatcher.SendMessage(GameEvent.ChangeTag, TagType.Shop);
            });
        }
        BtnSkin.AddClick(() =>
        {
            if (Looks.changeType == SkinChangeType.Theme) MsgDispatcher.SendMessage(GameEvent.ChangeTag, TagType.Theme);
        });
    }

    void OnWindowClosed(object? window)
    {
        if (window is AheadUI) TurnBack();
        // There may be eggs for the next chest, too.
        if (window is CollectRewardUI && !IsOnTheWay) BringEggs(() => { });
    }

    static void AddLife()
    {
        if (Events.Hp < Events.HpMax) Module.Show<BuyHpUI>();
        else
        {
            if (Player.Level >= Settings.HpReduceLevel) ToastManager.Instance.Show("Ui.LifeInfo");
            ToastManager.Instance.Show("Lives is full");
        }
    }
}
