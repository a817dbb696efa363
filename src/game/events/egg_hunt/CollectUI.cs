namespace Varnlake.UI.MainMenu;

/// <summary>The egg hunt: all its chests, how many eggs the next one still wants, and how long there is time for it.</summary>
public sealed class CollectUI : EventUI
{
    /// <summary>So much of the track stays in sight above the chest that is due.</summary>
    const float Behind = 1.25f;

    const float ScrollDelay = .2f;
    const double Scrolls = .7, Fills = 1;

    /// <summary>In which the number follows the bar.</summary>
    const int Steps = 10;

    [Part] Image Fill;
    [Part] Label FillTxt, TimeTxt;
    [Part("")] PrizeSign prize;
    [Part] RectNode AllContent, CollectRewardItem;
    [Part] Button BtnClose;

    public CollectUI() => (OpenAnim, CloseAnim, ClosesBeside) = (EUIAnim.ScaleIn, EUIAnim.ScaleOut, true);

    protected override void OnCreate()
    {
        base.OnCreate();
        OnClick(BtnClose, Close);
        CloseWithWeek();
        MyReportManage.Instance.OpenCollectUI();
        LayTrack();
        ShowProgress();
        ShowTime(TimeTxt, ActControl.I.GetCollectLeftTime);
    }

    void LayTrack()
    {
        var chests = Player.CollectChestList;
        for (var i = 0; i < chests.Count; i++) Add<CollectRewardItem>(CollectRewardItem).Init(chests[i], i);
        CollectRewardItem.Active = false;
        After(ScrollDelay, () =>
        {
            var view = (RectNode)AllContent.Parent!;
            var due = AllContent.Height / Math.Max(1, chests.Count) * Math.Max(0, Events.CollectID - Behind);
            AllContent.SlideYTo(Math.Min(due, Math.Max(0, AllContent.Height - view.Height)), Scrolls);
        });
    }

    void ShowProgress()
    {
        if (Player.CollectChestList.Count == 0) return;
        var need = Player.GetCollectChestConfigByID(Events.CollectID).price;
        var (before, now) = (Math.Min(Events.CollectCount - Events.CollectCount_Just, need), Math.Min(Events.CollectCount, need));
        prize.Show(Events.GetCollectGift(Events.CollectID).ElementAtOrDefault(0));
        Fill.FillUp((float)before / need, (float)now / need, Fills);
        FillTxt.Text = $"{before}/{need}";
        if (before == now) return;
        var story = StartSequence();
        for (var step = 1; step <= Steps; step++)
        {
            var eggs = before + (now - before) * step / (float)Steps;
            story.Insert(Fills * (step - 1) / Steps, () => FillTxt.Text = $"{eggs:0.#}/{need}");
        }
        story.Insert(Fills, () => FillTxt.Node.Kick(1.3f));
    }
}

/// <summary>One chest on the track: taken, due, or still locked.</summary>
public sealed class CollectRewardItem : BaseItem
{
    [Part] Node LvSlot_Blue, LvSlot_Green, Light, Lock, Tick, TimeTag;
    [Part] Label LvTxt_Blue, LvTxt_Green, NumTxt, PriceTxt;
    [Part] Image PropIcon;
    [Part("More")] PrizeSign more;

    public void Init(UseItemConfig config, int index)
    {
        var (isTaken, isDue) = (index < Events.CollectID, index == Events.CollectID);
        LvTxt_Blue.Text = LvTxt_Green.Text = (index + 1).ToString();
        PriceTxt.Text = config.price.ToString();
        LvSlot_Green.Active = Tick.Active = isTaken;
        LvSlot_Blue.Active = !isTaken;
        Light.Active = isDue;
        Lock.Active = !isTaken && !isDue;
        var gift = Events.GetCollectGift(index);
        new PrizeSign { Icon = PropIcon, Count = NumTxt, TimeTag = TimeTag }.Show(gift.ElementAtOrDefault(0));
        more.Show(gift.ElementAtOrDefault(1));
    }
}
