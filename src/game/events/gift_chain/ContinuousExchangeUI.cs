using System.Collections;

namespace Varnlake.UI.MainMenu;

/// <summary>A chain of gifts. Only the first one can be taken; then the others move up.</summary>
public sealed class ContinuousExchangeUI : EventUI
{
    const float Step = 272, Away = 2000, Thought = 1;

    [Part] Label TxtTime;
    [Part] Node ImgTimeBg;
    [Part] Button BtnClose;
    [Part] RectNode Content, ContinuousExchangeItem, ContinuousExchangePropItem;

    readonly List<ContinuousExchangeItem> items = [];
    int frontIndex, taken;
    string week = "";

    static IReadOnlyCollection<ContinuousExchangeConfig> Chain => Tables.dicContinuousExchange.Values;

    public ContinuousExchangeUI() => OpenAnim = EUIAnim.ScaleIn;

    protected override void OnCreate()
    {
        base.OnCreate();
        RefreshTime();
        (taken, week) = (Player.ContinuousExchangekey, Player.ContinuousExchangeDay);
        ContinuousExchangeItem.Active = ContinuousExchangePropItem.Active = false;
        Content.Height = Step * (Chain.Count - taken);
        ImgTimeBg.Active = Player.GetDesignMode();
        OnClick(BtnClose, Close);
        Listen(GameEvent.Receive_ContinuousExchange_Prop, OnReceiveProp);
        Run(CreateItems());
    }

    protected override void OpenLater()
    {
        if (Player.GetDesignMode()) CloseWhen(IsOver);
        ReportManager.Instance.OnNewEvent(new activity_enter { game_name = AppSetting.VireRaziName, activity_name = "treasure" });
    }

    void RefreshTime() => TxtTime.Text = ActControl.I.GetContinuousExchangeLeftTime();

    /// <summary>With the week the chain ends, or begins anew.</summary>
    bool IsOver()
    {
        RefreshTime();
        return !ActControl.I.IsContinuousExchangeTimeOpen() || Player.ContinuousExchangekey != taken || Player.ContinuousExchangeDay != week;
    }

    /// <summary>One in each frame.</summary>
    IEnumerator CreateItems()
    {
        foreach (var gift in Chain.Where(gift => gift.ID > taken).ToArray())
        {
            var item = Add<ContinuousExchangeItem>(ContinuousExchangeItem, Content);
            item.SetData(gift, ContinuousExchangePropItem);
            item.Place.Anchored = PlaceOf(items.Count);
            item.Place.Pop();
            items.Add(item);
            yield return null;
        }
    }

    Vector2 PlaceOf(int index) => new(0, -Step * (index - frontIndex + .5f));

    void OnReceiveProp()
    {
        taken++;
        items[frontIndex++].Place.SlideXTo(Away, .3).Ease(Ease.InQuad);
        Content.Height -= Step;
        for (var i = frontIndex; i < items.Count; i++)
        {
            items[i].UpdateItem();
            items[i].Place.StopTweens();
            items[i].Place.LocalScale = Vector3.One;
            items[i].Place.SlideTo(PlaceOf(i), .3).Ease(Ease.OutBack).Delay(.3);
        }
        if (taken >= Chain.Count) After(Thought, Close, gameTime: false);
    }
}

/// <summary>A gift of the chain, free or for a little show.</summary>
public sealed class ContinuousExchangeItem : BaseItem
{
    const int ForShow = 1;

    [Part] Image ImgBg;
    [Part] RectNode PnlItem;
    [Part] Node Links;
    [Part] Button BtnReceive, ImgLock;
    [Part] UIVideoBtn BtnReceiveAD;
    [Part] Label TxtReceive;

    ContinuousExchangeConfig gift = null!;
    string week = "";
    bool claimable;

    internal RectNode Place => Root;

    public void SetData(ContinuousExchangeConfig data, Node cellTemplate)
    {
        (gift, week) = (data, Player.ContinuousExchangeDay);
        ImgBg.SetSprite("Item" + data.BgId, "ContinuousExchange", autoSetSize: true);
        (BtnReceive.Node.Active, BtnReceiveAD.Node.Active) = (data.Type != ForShow, data.Type == ForShow);
        TxtReceive.Text = Lang("Keep Trying");
        Links.Active = Tables.dicContinuousExchange.ContainsKey(data.ID + 1);
        foreach (var prize in data.PropList)
            if (prize?.datas is [var id, var amount, ..])
                Add<ContinuousExchangePropItem>(cellTemplate, PnlItem).Show(id, amount);
        OnClick(BtnReceive, Receive);
        OnVideo(BtnReceiveAD, Receive);
        OnClick(ImgLock, Refuse);
        UpdateItem();
    }

    /// <summary>It may have become the first one.</summary>
    public void UpdateItem()
    {
        claimable = gift.ID == Player.ContinuousExchangekey + 1;
        ImgLock.Node.Active = !claimable && Player.GetDesignMode();
        // Nobody watches a show for nothing.
        BtnReceiveAD.Interactable = claimable;
    }

    void Refuse() => TellHere("condition");

    void Receive()
    {
        if (claimable) ReceiveReward();
        else Refuse();
    }

    void ReceiveReward()
    {
        claimable = BtnReceive.Interactable = BtnReceiveAD.Interactable = false;
        DataManagerPool.Instance.Transact(() =>
        {
            // Another chain may have begun during the video: it begins with its own first gift.
            if (Player.ContinuousExchangeDay == week && Player.ContinuousExchangekey == gift.ID - 1) Player.ContinuousExchangekey++;
            Events.AddReward(gift.PropList);
            Player.OnSave();
        });
        Events.RewardAni(gift.PropList, [.. PnlItem.Children.ToArray().Cast<RectNode>()]);
        MsgDispatcher.SendMessage(GameEvent.Receive_ContinuousExchange_Prop);
        ReportManager.Instance.OnNewEvent(
            new item_get { game_name = AppSetting.VireRaziName, activity_name = "treasure", mode_level = gift.ID });
    }
}

/// <summary>Something that a gift holds.</summary>
public sealed class ContinuousExchangePropItem : BaseItem
{
    [Part] Image ImgIcon;
    [Part] Label TxtNum;

    public void Show(int id, int amount)
    {
        ImgIcon.ShowItem(id);
        TxtNum.Text = amount.ToString();
    }
}
