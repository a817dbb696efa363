namespace Varnlake.UI.MainMenu;

// Where its buttons lead, and the messages it hears.
public sealed partial class MainUI
{
    const float Hello = .36f;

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
        BindMessages();
    }

    void BindMessages()
    {
        Listen(GameEvent.OnCoinChange, ShowPurse);
        Listen(GameEvent.InitMainLevel, ShowPlayer);
        Listen(GlobalEventType.LoginSynDataOver, ShowPlayer);
        Listen(GameEvent.OnChangeArea, ShowName);
        Listen(GameEvent.REDCHANGE, ShowPiggyBank);
        // A prize that is taken meanwhile must not bring it back among the looks.
        Listen(GameEvent.ShopCloseOther, args => SetVisible(args is not [true, ..] && Module.GetUI<ClothStoreUI>() == null));
        // The player chooses a look, or tries it on.
        Listen(GameEvent.OnChangeSlot, DressMarket);
        Listen(GameEvent.SetMainVisible, args => SetVisible(args is [true, ..]));
        Listen(GameEvent.CloseCommonRewardUI, () => UIQueueManager.Instance.Close<EmptyQueueUI>());
        Listen(GameEvent.MainMenuStart, () =>
        {
            if (!IsOnTheWay) Start();
        });
        Listen(GlobalEventType.CloseUI, args => OnWindowClosed(args?[0]));
    }

    /// <summary>The stall on the market leads to the shop, and what the shop is painted with to its looks.</summary>
    void BindPicture()
    {
        (BtnShop.Interactable, BtnSkin.Node.Active) = (Player.HasShop, Player.OpenSkinShop);
        BtnShop.AddClick(() =>
        {
            var later = 0f;
            foreach (var good in BtnShop.Node.GetAllBelow<Friend>()) good.Hop(later += .03f);
            // Once they have said hello.
            After(Hello, () => GoTo(TagType.Shop), gameTime: false);
        });
        BtnSkin.AddClick(() =>
        {
            if (Looks.changeType == SkinChangeType.Theme) GoTo(TagType.Theme);
            else ClickSound();
        });
    }

    void GoTo(TagType page)
    {
        // After a second click the page is on its way already.
        if (IsOnTheWay || !IsInFront || BotTagUI.IsAway) return;
        UIQueueManager.Instance.CloseAll();
        MsgDispatcher.SendMessage(GameEvent.ChangeTag, page);
    }

    void OnWindowClosed(object? window)
    {
        if (window is AheadUI or MenuPageUI) TurnBack();
        // There may be eggs for the next chest, too.
        if (window is CollectRewardUI && !IsOnTheWay) BringEggs(() => { });
    }

    void AddLife()
    {
        const float Read = 3;
        if (Events.Hp < Events.HpMax)
        {
            Module.Show<BuyHpUI>();
            return;
        }
        ToastManager.Instance.Show("Lives is full");
        if (Events.IsInfiniteHp) return;
        After(Read, () =>
        {
            if (IsAtRest) ToastManager.Instance.Show("Ui.LifeInfo");
        }, gameTime: false);
    }
}
