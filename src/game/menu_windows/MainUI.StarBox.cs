using System.Collections;

namespace Varnlake.UI.MainMenu;

// Stars won fly to their box. A full one comes to the middle and gives.
public sealed partial class MainUI
{
    const int FlyingStars = 10;

    /// <summary>Seconds in which the bar goes down when its box has been taken.</summary>
    const double Empties = .3;

    [Part] RectNode NewStar;

    /// <summary>When the last star or egg of the level has landed.</summary>
    double landed;

    /// <summary>Some of them still fly.</summary>
    internal static bool IsBringing => Module.GetUI<MainUI>() is { } menu && Now < menu.landed;

    /// <summary>It has opened by itself on this visit.</summary>
    bool starBoxPlayed;

    void InitStarBox()
    {
        if (Player.IsStarBoxFull && !starBoxPlayed)
        {
            // Nothing else comes up by itself on this visit but the result of a race.
            Game.LimitCount = 1;
            Game.LimitShowUI<EmptyQueueUI>((Action)(() => Run(PlayStarBox())));
        }
        else FlyStars(() => { });
    }

    /// <summary>
    /// Not when the player has opened the box himself meanwhile, or turned to something else: then it waits for the next visit.
    /// </summary>
    bool IsBoxDue => !IsLeaving && Player.IsStarBoxFull && Module.GetUI<EmptyQueueUI>() != null
        && !Module.IsGameCovered && !ConfirmTips.IsOpen;

    IEnumerator PlayStarBox()
    {
        // What the last gift held lands first: the dark would come over it.
        yield return Wait.Until(static () => !PurseUI.IsFilling);
        FlyStars(() =>
        {
            if (IsBoxDue) BringStarBox();
            else
            {
                ShowPurse();
                UIQueueManager.Instance.Close<EmptyQueueUI>();
            }
        });
    }

    void FlyStars(Action then)
    {
        var won = Math.Min(Player.StarsCollected, Player.LastGetStar);
        if (won <= 0)
        {
            then();
            return;
        }
        PlaySound(AudioParams.StarBox);
        ShowFriends(StarBox.Rect, 1.4);
        var flight = new IconFlight { Count = FlyingStars, Gap = .058, Fall = .34, Open = .16, Ring = 190 };
        landed = Now + flight.Length;
        flight.Start(NewStar, Root, StarBox.Rect, number =>
        {
            // Less when the player has opened the box meanwhile.
            Player.LastGetStar = Math.Min(Player.LastGetStar, won - won * (number + 1) / FlyingStars);
            ShowStars(StarsShown);
            if (number < FlyingStars - 1) StarBox.Node.Kick();
            else then();
        });
    }

    /// <summary>It ducks and leaps off the screen. From above it comes down again, to be opened.</summary>
    void BringStarBox()
    {
        var box = StarBox.Rect;
        var home = box.Anchored;
        StarBox.StopAnim();
        var leap = StartSequence();
        leap.Append(box.ScaleTo(new Vector3(1.25f, .7f, 1), .16).Ease(Ease.OutQuad));
        leap.Append(box.ScaleTo(new Vector3(.9f, 1.25f, 1), .1));
        leap.Join(box.SlideYTo(home.Y + 700, .3).Ease(Ease.InQuad));
        leap.Append(() =>
        {
            var full = StarFill.Fill;
            if (IsBoxDue)
            {
                starBoxPlayed = true;
                Events.GetStarReward();
            }
            // A present that was opened meanwhile gives the place back itself.
            else if (Module.GetUI<CurrencyRewardUI>() == null) UIQueueManager.Instance.Close<EmptyQueueUI>();
            (box.Anchored, box.LocalScale) = (home, Vector3.One);
            box.Pop();
            ShowPurse();
            (var left, StarFill.Fill) = (StarFill.Fill, full);
            StarFill.FillTo(left, Empties);
        });
    }

    void OpenStarBox()
    {
        if (Player.IsStarBoxFull)
        {
            Player.LastGetStar = 0;
            Events.GetStarReward();
        }
        else Module.Show<StarBoxPreviewUI>();
    }
}
