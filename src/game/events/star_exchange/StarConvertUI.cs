namespace Varnlake.UI.MainMenu;

/// <summary>The exchange of stars: a path of offers that are taken one after the other.</summary>
public sealed class StarConvertUI : EventUI
{
    const float rowHeight = 391, rowGap = 63.4f, Row = rowHeight + rowGap;
    const float Side = 263;

    /// <summary>Rows that are seen at a time.</summary>
    const int Seen = 3;

    [Part] Label CoinTxt, TimeTxt, InfoTxt;
    [Part] Button BtnClose;
    [Part] RectNode Sheet, Content, StarConvertItem;

    readonly List<StarConvertItem> items = [];
    bool scrolled;
    int scrolledTo;

    /// <summary>What another event has brought would fly below it.</summary>
    private protected override bool HasToWait => base.HasToWait || PurseUI.IsFilling;

    public StarConvertUI() => ClosesBeside = true;

    protected override void OnCreate()
    {
        base.OnCreate();
        // A week may have begun since the menu opened.
        Events.TryShowStarXBtn();
        MyReportManage.Instance.OpenStarXUI();
        OnClick(BtnClose, Close);
        ShowTime(TimeTxt, ActControl.I.GetStarXLeftTime);
        CloseWithWeek();
        CreateItems();
        Listen(GameEvent.OnCoinChange, OnCoinChange);
        AtEnd(Events.TryShowStarXBtn);
        ComeIn(Sheet, items.Select(item => item.Place));
    }

    void CreateItems()
    {
        var offers = Player.StarXChestList;
        Content.Height = Row * ((offers.Count + 1) / 2);
        for (var i = 0; i < offers.Count; i++)
        {
            var item = Add<StarConvertItem>(StarConvertItem, Content);
            item.Init(offers[i], i);
            var isRight = i % 4 is 1 or 2;
            item.Place.Anchored = new Vector2(isRight ? Side : -Side, Content.Height / 2 - rowHeight / 2 - Row * (i / 2));
            item.SetRotate(i == offers.Count - 1 ? "none" : (i % 4) switch { 0 => "right", 2 => "left", _ => "down" });
            items.Add(item);
        }
        StarConvertItem.Active = false;
        OnCoinChange();
    }

    protected override void ShowTexts() => InfoTxt.Text = Lang(Events.StarXID < items.Count ? "Ui.StarXInfo" : "Ui.StarXDone");

    void OnCoinChange()
    {
        ShowTexts();
        CoinTxt.Text = Player.StarX.ToString();
        RefreshItems();
    }

    void RefreshItems()
    {
        foreach (var item in items) item.RefreshState();
        var rows = (items.Count + 1) / 2;
        var y = Row * Math.Clamp(Events.StarXID / 2, 0, Math.Max(0, rows - Seen));
        if (!scrolled) Content.Anchored = new Vector2(0, y);
        // Coins that land change no offer, and must not pull back what the player has scrolled meanwhile.
        else if (scrolledTo != Events.StarXID) Content.SlideYTo(y, 1);
        (scrolled, scrolledTo) = (true, Events.StarXID);
    }
}

/// <summary>An offer, and the way to the next one.</summary>
public sealed class StarConvertItem : BaseItem
{
    const float ToSide = 262.4f, ToBelow = 228.4f;

    [Part] Node Now, Lock, HasClaim;
    [Part] RectNode Arrow;
    [Part] Image ArrowIcon, SlotBg, Icon;
    [Part] Label Count, StarCount, GreyCount;
    [Part] Button BtnBuy, BuyGrey, ADGrey;
    [Part] UIVideoBtn BtnAD;

    UseItemConfig offer = null!;
    int index;
    DateTime week;

    internal RectNode Place => Root;

    public void Init(UseItemConfig config, int index)
    {
        (offer, this.index, week) = (config, index, Events.StarXTime);
        SlotBg.SetSprite(config.Ground, "starconvert");
        ArrowIcon.SetSprite(config.Arrow, "starconvert");
        if (Events.GetGift(config)?.ActivityReward is [{ datas: [var item, var count, ..] }, ..])
        {
            Icon.SetSprite("item_" + (item == GameMode.CoinItem ? "2001_2" : item), "useitem");
            Count.Text = PrizeSign.AmountOf(item, count);
        }
        StarCount.Text = GreyCount.Text = config.price.ToString();
        OnClick(BtnBuy, Take);
        OnVideo(BtnAD, () => Events.GetWatchedStarXReward(index, week, BtnAD.Rect));
        OnClick(BuyGrey, Refuse);
        OnClick(ADGrey, Refuse);
    }

    bool IsNow => index == Events.StarXID;
    bool IsTaken => index < Events.StarXID;

    /// <summary>Taken, to be had now, or still to come.</summary>
    public void RefreshState()
    {
        var (isForStars, isPaid) = (offer.itemvalue == 0, Player.StarX >= offer.price);
        (BtnBuy.Node.Active, BtnAD.Node.Active) = (IsNow && isForStars && isPaid, IsNow && !isForStars);
        BuyGrey.Node.Active = isForStars && !IsTaken && !BtnBuy.Node.Active;
        ADGrey.Node.Active = !isForStars && !IsTaken && !IsNow;
        (Now.Active, Lock.Active) = (IsNow, !IsNow && !IsTaken);
        if (!IsTaken || HasClaim.Active) return;
        HasClaim.Active = true;
        HasClaim.Pop();
    }

    /// <param name="direction">right, down, left or none.</param>
    public void SetRotate(string direction)
    {
        Arrow.Active = direction != "none";
        Arrow.LocalAngles = new Vector3(0, 0, direction switch { "down" => -90, "left" => 180, _ => 0 });
        ArrowIcon.Rect.Anchored = new Vector2(direction == "down" ? ToBelow : ToSide, 0);
    }

    void Refuse() => TellHere(IsNow ? "Lack of star" : "condition");

    void Take()
    {
        if (IsNow) Events.GetStarXReward(BtnBuy.Rect);
    }
}
