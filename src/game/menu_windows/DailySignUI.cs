namespace Varnlake.UI.MainMenu;

/// <summary>A gift for each day on which the player comes: six small ones, and a large one for the seventh.</summary>
public sealed class DailySignUI : DimmedUI
{
    const int LargeDay = 7;

    /// <summary>Seconds for which a gift that was taken says what was in it.</summary>
    internal const float AmountStays = 1.4f;

    [Part] Button Close_Btn, B_GetBtn, B_Later;
    [Part] RectNode S_Sign_Item, Content;
    [Part] Node B_Sign_Item_Mask, B_Light, Prizes, Tomorrow, Today;
    [Part] Label Time_Text;

    static DailySignMode Days => DataManagerPool.Instance.GetModel<DailySignMode>()!;

    /// <summary>Over a level it opens out of the shop, which is a pop-up there.</summary>
    public DailySignUI() => UINode = MainUI.IsOpen ? EUINode.UIWindow : EUINode.UIPopup;

    /// <summary>The tabs lie in the dark behind it.</summary>
    public override void Refresh() => Root.Get<Canvas>()?.Order = BotTagUI.AbovePages + 1;

    protected override void OnCreate()
    {
        var rewards = Days.CountToday();
        for (var day = 1; day < rewards.Length; day++)
            if (Events.GetRewardConfig(rewards[day - 1]) is { ActivityReward.Count: > 0 } reward)
                Add<SignUIItem>(S_Sign_Item, Content).Init(reward, day, TellWhen);
        S_Sign_Item.Active = false;
        var large = Events.GetRewardConfig(rewards[^1]);
        ShowLarge(large);
        OnClick(B_GetBtn, () => TakeLarge(large));
        OnClick(B_Later, TellWhen);
        OnClick(Close_Btn, Close);
        Root.ChildAt(0).Need<Button>().AddClick(Close);
        NowAndEverySecond(ShowNext, gameTime: false);
        // A gift that was taken is no longer ready.
        Listen(GameEvent.OnCoinChange, ShowNext);
        AtEnd(Days.OnSave);
    }

    /// <summary>When the next one comes, or that one is there. With a new day the calendar opens anew.</summary>
    void ShowNext()
    {
        if (Days.IsNewDay)
        {
            Close();
            UIQueueManager.Instance.Show<DailySignUI>();
            return;
        }
        Time_Text.Text = TimeData.ToDayCountDown();
        (Today.Active, Tomorrow.Active) = (Days.HasGift, !Days.HasGift);
    }

    /// <summary>A press on a gift that is still to come points at the clock.</summary>
    void TellWhen() => (Days.HasGift ? Today : Tomorrow).Kick(1.15f);

    void ShowLarge(GiftRewardConfig? reward)
    {
        for (var i = 0; i < Prizes.ChildCount; i++)
        {
            var (prize, pair) = (Prizes.ChildAt(i), reward?.ActivityReward.ElementAtOrDefault(i)?.datas);
            prize.Active = pair != null;
            if (pair == null) continue;
            prize.Get<Image>()!.ShowItem(pair[0]);
            prize.ChildAt(0).Get<Label>()!.Text = "X" + pair[1];
        }
        var (isTaken, isReady) = (Days.IsTaken(LargeDay), Days.CUR_SignDay >= LargeDay);
        B_Sign_Item_Mask.SetVisible(isTaken);
        B_Light.SetVisible(isReady && !isTaken);
        (B_GetBtn.Interactable, B_Later.Node.Active) = (isReady, !isReady);
    }

    /// <summary>Amounts stand where the prizes were. Once they could be read, these are there again, and ticked off.</summary>
    internal static void TickLater(Node taken, List<RectNode> prizes)
    {
        foreach (var prize in prizes) prize.FadeIn(.2).Delay(AmountStays + .3f);
        taken.Find("Tick")!.Pop().Delay(AmountStays + .3f);
    }

    void TakeLarge(GiftRewardConfig? reward)
    {
        if (Days.IsTaken(LargeDay)) return;
        DataManagerPool.Instance.Transact(() =>
        {
            Days.Take(LargeDay);
            Days.GET_Seventh_Count++;
            Events.AddReward(reward);
            Days.OnSave();
        });
        List<RectNode> places = [.. Prizes.Children.ToArray().Cast<RectNode>()];
        Events.RewardAni(reward?.ActivityReward ?? [], places, AmountStays);
        ShowLarge(reward);
        TickLater(B_Sign_Item_Mask, places);
    }
}

/// <summary>The gift of one of the first six days.</summary>
public sealed class SignUIItem : BaseItem
{
    [Part] Image Item_Icon;
    [Part] Label Sign_Item_number, Prop_Num, Coin_Num;
    [Part] Node Item_Mask, S_Light, Coins;
    [Part] Button Get_Btn, Later;

    int day;

    static DailySignMode Days => DataManagerPool.Instance.GetModel<DailySignMode>()!;

    /// <param name="tellWhen">It is pressed before its day.</param>
    public void Init(GiftRewardConfig reward, int day, Action tellWhen)
    {
        this.day = day;
        var first = reward.ActivityReward[0].datas;
        Item_Icon.ShowItem(first[0]);
        (Prop_Num.Text, Sign_Item_number.Text) = ("X" + first[1], day.ToString());
        var coins = reward.ActivityReward.Skip(1).FirstOrDefault(pair => pair.datas[0] == GameMode.CoinItem)?.datas[1];
        Coins.Active = coins != null;
        Coin_Num.Text = coins.ToString()!;
        Show();
        OnClick(Get_Btn, () => Take(reward));
        OnClick(Later, tellWhen);
    }

    void Take(GiftRewardConfig reward)
    {
        if (Days.IsTaken(day)) return;
        DataManagerPool.Instance.Transact(() =>
        {
            Days.Take(day);
            Events.AddReward(reward);
            Days.OnSave();
        });
        // Where both can be seen, each amount stands on its own.
        List<RectNode> places = Coins.Active ? [Item_Icon.Rect, (RectNode)Coins.Parent!] : [Item_Icon.Rect];
        Events.RewardAni(reward.ActivityReward, places, DailySignUI.AmountStays);
        Show();
        DailySignUI.TickLater(Item_Mask, places);
    }

    void Show()
    {
        var (isTaken, isReady) = (Days.IsTaken(day), Days.CUR_SignDay >= day);
        Item_Mask.SetVisible(isTaken);
        S_Light.SetVisible(isReady && !isTaken);
        (Get_Btn.Interactable, Later.Node.Active) = (isReady, !isReady);
    }
}
