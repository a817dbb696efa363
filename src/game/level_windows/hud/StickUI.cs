namespace Varnlake.UI.MainMenu;

/// <summary>A gift in the middle of a level: a little of it for nothing, more for a video.</summary>
public sealed class StickUI : DimmedUI
{
    [Part] Image PropIcon, SingleIcon, MultiIcon;
    [Part] Label InfoTxt, GetTxt, BuyTxt, SingleCoinTxt, MultiCoinTxt, MultiTxt;
    [Part] UIVideoBtn BtnAD;
    [Part] Button BtnGet;

    InsertInfoConfig? offer;

    public StickUI() => (UINode, OpenAnim) = (EUINode.UITip, EUIAnim.ScaleIn);

    string unitText => offer!.unit == "" ? "" : Lang(offer.unit);

    protected override void OnCreate()
    {
        Game.OnGamePause();
        // Whoever is about to drag a good takes no gift that he hasn't seen.
        Root.Need<DragEventListener>();
        AtEnd(Game.OnGameResume);
        OnVideo(BtnAD, () => Take(offer!.multiCount, isFree: false));
        OnClick(BtnGet, () => Take(offer!.singleCount, isFree: true));
        ChooseOffer();
    }

    /// <summary>Near the end there may be nothing left that a wand could turn.</summary>
    static bool IsOfUse(InsertInfoConfig offer) =>
        offer.id != (int)PropType.Stick || BoxContent.Instance?.Board is not { CanStick: false };

    void ChooseOffer()
    {
        var offers = Tables.dicInsertInfo.Values.Where(IsOfUse).ToList();
        if (offers.Count == 0)
        {
            Close();
            return;
        }
        offer = offers[DataHelpTool.Range(0, offers.Count)];
        foreach (var icon in (Image[])[PropIcon, SingleIcon, MultiIcon]) icon.ShowItem(offer.id);
        if (MyCustomTool.Instance.IsTest) return;
        BtnGet.Node.Active = false;
        After(Player.TimeSlotCloseFail, () => BtnGet.Node.Active = true, gameTime: false);
    }

    protected override void ShowTexts()
    {
        if (offer == null) return;
        InfoTxt.Text = Lang(offer.info).Replace("XX", offer.singleCount.ToString());
        BuyTxt.Text = GetTxt.Text = Lang(offer.claim);
        MultiTxt.Text = "x" + offer.multi;
        SingleCoinTxt.Text = offer.singleCount + unitText;
        MultiCoinTxt.Text = offer.multiCount + unitText;
    }

    void Take(int amount, bool isFree) => Decide(() =>
    {
        if (isFree) InsertManager.Instance.CallEvent(NOTFICTION.InsertProp_Get);
        GamControl.AfterAdvert(() =>
        {
            Grant(amount);
            Close();
        });
    });

    void Grant(int amount)
    {
        switch (offer!.id)
        {
            case GameMode.CoinItem:
                Player.CoinChange(true, amount);
                Events.RewardAni(offer.id, amount, PropIcon.Rect);
                break;
            case GameMode.StarItem: MsgDispatcher.SendMessage(GameEvent.InsertUI_FlyStar, amount); break;
            case GameMode.ClockItem:
                MsgDispatcher.SendMessage(GameEvent.AddTime, amount);
                MsgDispatcher.SendMessage(GameEvent.StarCount, Vector2.Zero, $"+{amount} {unitText}!", CountType.Txt);
                break;
            case (int)PropType.Hint:
                for (var i = 0; i < amount; i++) MsgDispatcher.SendMessage(GameEvent.UseHintProp, true);
                break;
            case (int)PropType.Freeze: MsgDispatcher.SendMessage(GameEvent.UseFreezeProp, true, amount); break;
            case (int)PropType.Stick: MsgDispatcher.SendMessage(GameEvent.UseStickProp, true, amount); break;
        }
    }
}
