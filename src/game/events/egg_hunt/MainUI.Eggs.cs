namespace Varnlake.UI.MainMenu;

// Eggs won fly to their bar. Once there are enough, the prize comes out of it.
public sealed partial class MainUI
{
    const int MostEggs = 6;
    const double BarFills = .3, PrizeGrows = .45, WindowGrows = .2;
    const float PrizeInMiddle = 2.3f;
    static readonly Vector2 PrizeInWindow = new(0, 70);

    [Part] Node CollectFillBg;
    [Part] Image CollectFill;
    [Part] Label CollectFillTxt, CollectTimeTxt;
    [Part] RectNode CollectCarIcon;
    [Part] Button BtnCollect;
    [Part("Collect")] PrizeSign eggPrize;

    Entry EggHunt => new(BtnCollect, OpenEggs, FollowEggs);

    static int EggsWanted => Player.GetCollectChestConfigByID(Events.CollectID).price;

    /// <summary>Those of the last level are still to come, and what is too much counts for the next chest.</summary>
    static int EggsShown => Math.Min(Events.CollectCount - Events.CollectCount_Just, EggsWanted);

    void ShowEggs()
    {
        CollectFillBg.Active = Events.IsCollectOpen && Player.CollectChestList.Count > 0;
        if (!CollectFillBg.Active) return;
        eggPrize.Show(Events.GetCollectGift(Events.CollectID).ElementAtOrDefault(0));
        CollectFillTxt.Text = $"{EggsShown}/{EggsWanted}";
        CollectFill.Fill = (float)EggsShown / EggsWanted;
        CollectTimeTxt.Text = ActControl.I.GetCollectLeftTime();
    }

    /// <summary>A week may end before the player's eyes. What he has earned in it comes at once.</summary>
    void FollowEggs()
    {
        CollectTimeTxt.Text = ActControl.I.GetCollectLeftTime();
        var week = Events.CollectTime;
        Events.TryShowCollectBtn();
        if (Events.CollectTime == week) return;
        ShowEggs();
        if (!IsOnTheWay) Events.ShowLatePrizes();
    }

    bool IsEggPrizeDue => CollectFillBg.Active && Events.IsCollectCanGet;

    /// <param name="then">What comes next, unless there is a prize. That has its turn among the pop-ups.</param>
    void BringEggs(Action then)
    {
        if (IsEggPrizeDue)
        {
            Game.LimitCount = 1;
            Game.LimitShowUI<EmptyQueue2UI>((Action)(() => FlyEggs(BringEggPrize)));
        }
        else FlyEggs(then);
    }

    void FlyEggs(Action then)
    {
        var won = Events.CollectCount_Just;
        if (!CollectFillBg.Active || won <= 0)
        {
            then();
            return;
        }
        PlaySound(AudioParams.StarBox);
        ShowFriends(CollectCarIcon, 1.4);
        var eggs = Math.Min(won, MostEggs);
        var flight = new IconFlight { Count = eggs, Gap = .09, Fall = .4, Open = .2, Ring = 150 };
        landed = Now + flight.Length;
        flight.Start(CollectCarIcon, Root, CollectCarIcon, number =>
        {
            var before = CollectFill.Fill;
            // Less when the player has taken the prize meanwhile.
            Events.CollectCount_Just = Math.Min(Events.CollectCount_Just, won - won * (number + 1) / eggs);
            ShowEggs();
            CollectFill.FillUp(before, CollectFill.Fill, BarFills);
            CollectCarIcon.Kick();
            if (number < eggs - 1) return;
            // They are seen to come once.
            Events.OnSave();
            then();
        }, from: NewStar);
    }

    /// <summary>It grows on its way to the middle, where its window opens over it.</summary>
    void BringEggPrize()
    {
        var (home, prize) = (eggPrize.Place, (RectNode)eggPrize.Place.Copy(Root));
        (prize.Anchor, prize.Anchored) = (new Vector2(.5f), home.Spot(Root));
        home.SetVisible(false);
        prize.ScaleTo(PrizeInMiddle, PrizeGrows);
        prize.SlideTo(PrizeInWindow, PrizeGrows).Ease(Ease.InOutQuad).Then(() =>
        {
            // Not when the player has turned to something else: then it waits for the next visit.
            if (Module.IsGameCovered) UIQueueManager.Instance.Close<EmptyQueue2UI>();
            else if (!IsOnTheWay && Module.GetUI<EmptyQueue2UI>() != null) TakeEggPrize();
            prize.ScaleTo(0, .1).Delay(WindowGrows).Then(() =>
            {
                prize.Destroy();
                home.SetVisible(true);
            });
        });
    }

    void TakeEggPrize()
    {
        if (Events.IsCollectCanGet) UIQueueManager.Instance.ShowDirect<CollectRewardUI>();
        UIQueueManager.Instance.Close<EmptyQueue2UI>();
    }

    void OpenEggs()
    {
        if (Events.IsCollectCanGet) TakeEggPrize();
        else UIQueueManager.Instance.Show<CollectUI>();
    }
}
