namespace Varnlake.UI.MainMenu;

// Stars won fly to their box. A full one comes to the middle and gives.
public sealed partial class MainUI
{
    const int FlyingStars = 10;

    /// <summary>The first flight waits until the menu stands.</summary>
    const float AfterGreeting = 1.25f;

    [Part] RectNode NewStar;

    bool starBoxPlayed;

    void InitStarBox()
    {
        // A table with dearer boxes must not take back what has been spent before.
        if (Stars < 0) Player.RepairStars();
        ShowStars(Stars);
        if (Stars >= StarsWanted && !starBoxPlayed)
        {
            starBoxPlayed = true;
            Game.LimitCount = Math.Max(1, Game.LimitCount);
            Game.LimitShowUI<EmptyQueueUI>((Action)PlayStarBox);
        }
        else if (!Player.FirstLogin && Player.LastGetStar > 0) FlyStars(() => { });
    }

    /// <summary>Not before this window stands: a box that is full when another level begins waits for the next visit.</summary>
    void PlayStarBox() => FlyStars(() =>
    {
        if (Stars < StarsWanted) UIQueueManager.Instance.Close<EmptyQueueUI>();
        else BringStarBox();
    });

    void FlyStars(Action then)
    {
        var (have, won) = (Stars, Math.Min(Stars, Player.LastGetStar));
        ShowStars(have - won);
        After(AfterGreeting, () =>
        {
            UIAudioManager.Instance.Play(AudioCompositeType.Parallel, [AudioParams.StarBox]);
            new IconFlight { Count = FlyingStars, Gap = .058, Fall = .34, Open = .16, Ring = 190 }
                .Start(NewStar, Root, (RectNode)StarBox.Node, landed =>
                {
                    ShowStars(have - won + won * (landed + 1) / FlyingStars);
                    if (landed < FlyingStars - 1) StarBox.Node.Kick();
                    else then();
                });
        });
    }

    /// <summary>It comes to the middle and can hardly hold itself.</summary>
    void BringStarBox()
    {
        var box = (RectNode)StarBox.Node;
        var (place, home, size) = (box.Parent!, box.Anchored, box.LocalScale);
        StarBox.StopAnim();
        box.SetParent(Root, keepWorld: true);
        box.SlideTo(new Vector2(0, 60), .5).Ease(Ease.InOutQuad);
        box.ScaleTo(2.2f, .6).Ease(Ease.OutBack);
        After(.75f, () =>
        {
            Activities.GetStarReward();
            box.SetParent(place);
            (box.Anchored, box.LocalScale) = (home, size);
            box.Pop();
            ShowPurse();
        });
    }

    void OpenStarBox()
    {
        if (Stars >= StarsWanted) Activities.GetStarReward();
        else Module.Show<StarBoxPreviewUI>();
    }
}
