using System.Collections;

namespace Varnlake.UI.MainMenu;

/// <summary>
/// What was in a box, or in several that were due at the same moment. The player has it already: this only shows it, and offers as much
/// again for a video.
/// </summary>
public sealed class CurrencyRewardUI : BaseUI, IPresent
{
    const int FirstRow = 3;

    /// <summary>Beside something for the stall, which is larger.</summary>
    const int BesideFinery = 2;

    /// <summary>Seconds: it comes to light, the box opens, its things come out, the buttons come, and the one to take them.</summary>
    const double Dusk = .2, Opens = 1.2, ComesOut = 1.5, Stands = 2, CollectComes = 4;
    const float Glance = .45f, Look = 1.2f;

    /// <summary>Several boxes drop in one after the other, as large as there is room for.</summary>
    const double Apart = .12, Lands = .36;
    const float Row = 980, Alone = 1.2f;

    [Part] Node BG_1, BG_2, RewardItem, ForStall, BtnGroup, Backlight;
    [Part] RectNode Box_1, Box_2, Box_3, RewardBG, StartPos;
    [Part] UILangText Title;
    [Part] Button collectBtn, BtnNext;
    [Part] UIVideoBtn BtnAD;

    readonly List<RectNode> itemRects = [], boxes = [];
    List<BaseConfig.ListArrayInt> rewards = [];
    GiftType giftType;
    double born;

    Sequence? opening;

    /// <summary>The player has had a glance at what was in them.</summary>
    bool isSeen;

    /// <summary>Where its things lie once they are out of the box.</summary>
    Vector2 home;

    public int CoinsInside => IsDecided ? 0 : GameMode.CoinsIn(GetArg<GiftRewardConfig>(0));

    public CurrencyRewardUI() => (UINode, StandsAlone) = (EUINode.UITip, true);

    /// <summary>What the last box held lands first.</summary>
    private protected override bool HasToWait => base.HasToWait || PurseUI.IsFilling;

    protected override IEnumerator ClearAway() => FadeAway();

    protected override void OnCreate()
    {
        var gift = GetArg<GiftRewardConfig>(0)!;
        (rewards, giftType) = (gift.ActivityReward.FindAll(item => item?.datas is [not 0, not 0, ..]), GetArg<GiftType>(1));
        CloseAction += GetArg<Action>(2);
        // Whoever presses it early is in a hurry, and has a look at what he gets.
        OnClick(collectBtn, () =>
        {
            // A key doesn't hurry it.
            opening?.Finish();
            After(isSeen ? 0 : Look, () => Collect(1), gameTime: false);
        });
        BtnAD.AddVideoPlayCallBack(Double);
        if (Player.RewardADDic.TryGetValue(giftType, out var video)) BtnAD.ResetVideoBtnData(video);
        ShowItems(gift.ActivityReward);
        PlaceBoxes([giftType, .. GetArg<GiftType[]>(3) ?? []]);
        ComeOut(canDouble: gift.Twice == 1);
        Root.FadeIn(Dusk).RealTime();
    }

    protected override void ShowTexts() =>
        collectBtn.Node.GetAllBelow<Label>(inactiveToo: true)[0].Text = Lang(giftType == GiftType.Complete ? "NextLevel" : "Claim");

    /// <param name="all">Empty ones are not shown, but keep their place.</param>
    void ShowItems(List<BaseConfig.ListArrayInt> all)
    {
        var finery = ForStall.GetAllBelow<Finery>(inactiveToo: true).FirstOrDefault(thing => thing.level == GetArg<int>(4));
        ForStall.Active = finery != null;
        finery?.Node.Active = true;
        foreach (var reward in rewards)
        {
            var item = Add<GiftItem>(RewardItem, all.IndexOf(reward) < (finery != null ? BesideFinery : FirstRow) ? BG_1 : BG_2);
            item.Show(reward);
            itemRects.Add(item.Place);
        }
        RewardItem.Active = false;
    }

    /// <summary>Side by side.</summary>
    void PlaceBoxes(GiftType[] kinds)
    {
        Box_1.Active = Box_2.Active = Box_3.Active = false;
        var room = Row / kinds.Length;
        foreach (var kind in kinds)
        {
            var sample = kind switch { GiftType.Complete => Box_1, GiftType.Egg => Box_3, _ => Box_2 };
            var box = (RectNode)sample.Copy(sample.Parent!);
            box.SiblingIndex = sample.SiblingIndex;
            box.Anchored += new Vector2(room * (boxes.Count - (kinds.Length - 1) / 2f), 0);
            var size = Math.Min(1, Alone * room / box.Width);
            box.LocalScale *= size;
            // The outermost rays end where the screen does.
            if (box.Find("Rays") is RectNode rays)
                rays.Size *= Math.Min(1, (Root.Width - room * (kinds.Length - 1)) / (rays.Width * size));
            if (GetArg<int>(5) is > 0 and var place) ShowChest(box, place);
            boxes.Add(box);
        }
        if (kinds is [GiftType.Egg]) Title.Key = "Ui.FullBasket";
        if (kinds.Length == 1) return;
        Title.Key = "Ui.Gifts";
        // Each has its own; these would come out of the gap between them.
        Backlight.Active = false;
    }

    /// <summary>The one that the player has driven for.</summary>
    static void ShowChest(Node box, int place)
    {
        box.Find("Box/Closed")!.Get<Image>()!.SetSprite($"prize_{place}", "obstacle");
        box.Find("Box/Open")!.Get<Image>()!.SetSprite($"prize_{place}_open", "obstacle");
    }

    /// <summary>The boxes drop in and fly open; what they held lands on the sheet.</summary>
    void ComeOut(bool canDouble)
    {
        (BtnGroup.Active, collectBtn.Node.Active, BtnAD.Node.Active) = (false, !canDouble, canDouble);
        born = Engine.Current.Clock.Time;
        home = RewardBG.Anchored;
        var story = opening = Entrance();
        for (var i = 0; i < boxes.Count; i++)
        {
            var box = boxes[i];
            story.Insert(i * Apart, () => box.Active = true);
        }
        // They would fall through it.
        Title.Node.Active = false;
        story.Insert((boxes.Count - 1) * Apart + Lands, () => Show(Title.Node));
        story.Insert(Opens, () => PlaySound(giftType == GiftType.Complete ? AudioParams.CaiDai : AudioParams.Case));
        story.Insert(Opens, () => PlaySound(AudioParams.Reward));
        story.Insert(ComesOut, RewardBG.SlideTo(home, .5).From(home + StartPos.Spot(RewardBG)).Ease(Ease.OutBounce));
        story.Insert(ComesOut, RewardBG.ScaleFrom(0, .5));
        story.Insert(Stands, Reveal);
        if (canDouble) story.Insert(CollectComes, () => Show(collectBtn.Node));
        // Not alone in the dark.
        else story.Insert(Lands, collectBtn.Node.Pop(.2));
    }

    void Reveal()
    {
        After(Glance, () => isSeen = true, gameTime: false);
        BtnNext.Node.Active = false;
        Show(BtnGroup);
        // Whoever was in a hurry sees the boxes open at once, and their things spring out.
        if (Engine.Current.Clock.Time - born < ComesOut + .4) RewardBG.Pop();
        foreach (var box in boxes)
            if (box.Get<ClipAnimator>() is { Time: < (float)Opens } animator) animator.Time = (float)Opens;
    }

    static void Show(Node part)
    {
        part.Active = true;
        part.Pop(.28);
    }

    /// <summary>The same once more.</summary>
    void Double(bool isWatched)
    {
        const int Videos = 101;
        if (!isWatched) NLogger.Log(Videos, "视频播放未结束,什么也没有发生");
        if (!isWatched || IsDecided) return;
        if (giftType == GiftType.Complete) Player.IsWinShowInterest = false;
        Events.AddReward(rewards);
        Collect(2);
    }

    protected override Button BackButton => collectBtn;

    /// <param name="times">As much of everything flies off.</param>
    void Collect(int times) => Decide(() =>
    {
        // Whoever was in a hurry sees them fly off side by side, too.
        RewardBG.StopTweens();
        (RewardBG.Anchored, RewardBG.LocalScale) = (home, Vector3.One);
        Events.RewardAni([.. rewards.Select(reward => Times(reward, times))], itemRects);
        MsgDispatcher.SendMessage(GameEvent.ShopCloseOther, false);
        MsgDispatcher.SendMessage(GameEvent.CloseCommonRewardUI);
        Close();
        Player.OnSave();
    });

    static BaseConfig.ListArrayInt Times(BaseConfig.ListArrayInt reward, int times) =>
        new() { datas = [reward.datas[0], reward.datas[1] * times] };
}
