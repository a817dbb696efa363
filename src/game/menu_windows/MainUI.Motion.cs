using System.Collections;

namespace Varnlake.UI.MainMenu;

// Coming home, and going into a level: levels lie inside the stall of the picture.
public sealed partial class MainUI
{
    /// <summary>How near the player stands when the stall fills the screen, and where it is, in parts of the picture.</summary>
    const float Near = 2.1f;
    const float Greeting = 1.25f;

    /// <summary>Seconds for a look at the menu when the player turns back before a level.</summary>
    const float Return = .5f;

    /// <summary>Seconds in which a window that closes is nearly gone: only then the picture begins to move.</summary>
    const double OneAfterTheOther = .14;

    static readonly Vector2 Stall = new(.5f, .375f);

    [Part] RectNode Bg, Dawn, Purse, LeftBtns, RightBtns, Gift;

    /// <summary>Where the pointer was at the last look.</summary>
    Vector2? hand;

    /// <summary>Windows wait for that hand. What comes without one may go first.</summary>
    bool isHeldUp;

    /// <summary>After the start of the game the first level is still being built, and a picture covers everything.</summary>
    IEnumerator GreetWhenSeen()
    {
        // Else at once, or the menu would stand there complete for a frame before it comes in.
        var cover = Module.GetUI<LoadUI>();
        if (cover != null) yield return Wait.Until(() => cover.LetsIn);
        Greet(isAtStart: cover != null);
        yield return Wait.Seconds(Greeting);
        // The player may be quicker, or come home by way of a page. Whatever is new waits until he looks at the menu.
        while (isStarting || MenuPageUI.NextPage != null || Module.IsGameCovered || Now < feastEnds
            || (isHeldUp = Player.FirstLogin && IsHandBusy())) yield return Wait.Seconds(Return);
        var isStart = Player.FirstLogin;
        hasOffered = true;
        OfferWhatIsNew();
        // A gift that opens is worth the moment.
        if (isStart && !IsGiftComing) yield return LetHandThrough();
    }

    /// <summary>After the start much may come up by itself, but not under a hand that is on its way, or rests on Play.</summary>
    bool IsHandBusy()
    {
        var (before, now) = (hand, Engine.Current.Input.Position);
        hand = now;
        return before != now || IsHandOnPlay;
    }

    bool IsHandOnPlay => Engine.Current.Input is { IsOverScreen: true } input && Engine.Current.Pointer.HitAt(input.Position, BtnStart.Node) != null;

    /// <summary>Nobody answers a window so soon after it has come up by itself: such a press was meant for what it covers.</summary>
    IEnumerator LetHandThrough()
    {
        const double Comes = 1, Reaction = .5, Goes = .4;
        var (clock, input, pointer) = (Engine.Current.Clock, Engine.Current.Input, Engine.Current.Pointer);
        for (var end = clock.RealTime + Comes; clock.RealTime < end && IsInFront;)
        {
            // What comes up from now on is what the player has asked for.
            if (input.IsPressed) yield break;
            yield return null;
        }
        for (var end = clock.RealTime + Reaction; clock.RealTime < end && !IsOnTheWay && !IsInFront;)
        {
            if (input.IsPressed && Meant() is { } meant)
            {
                UIQueueManager.Instance.CloseAll();
                // The click is for the dark behind that window, which would close what comes up instead.
                while (!input.IsReleased && !input.IsInterrupted) yield return null;
                var isMeant = !input.IsInterrupted && Meant() == meant;
                for (end = clock.RealTime + Goes; clock.RealTime < end && !IsInFront;) yield return null;
                if (isMeant) pointer.Submit(meant);
                yield break;
            }
            yield return null;
        }

        // That dark lies over both.
        Node? Meant() => HitIn(Module.GetUI<BotTagUI>()) ?? HitIn(this);
        Node? HitIn(BaseUI? window) => window is { IsViewReady: true } ? pointer.HitAt(input.Position, window.Root) : null;
    }

    /// <summary>The market comes into view, what frames it slides in, and a winner hops onto his new level. After one, Play comes last.</summary>
    void Greet(bool isAtStart)
    {
        var story = Entrance();
        if (isAtStart) Brighten(story);
        else StandBack(story);
        // The picture of the start is still there: what is above waits until it has gone.
        var above = isAtStart ? .2 : 0;
        story.Insert(above + .08, Purse.SlideIn(new Vector2(0, 200), .36));
        story.Insert(above + .16, LeftBtns.SlideIn(new Vector2(-240, 0), .36));
        story.Insert(above + .16, RightBtns.SlideIn(new Vector2(240, 0), .36));
        if (Player.Level != 1) story.Insert(above + .24, BtnStar.Node.Pop(.34));
        if (CollectFillBg.Active) story.Insert(above + .3, CollectFillBg.Pop(.34));
        var at = LayRoad(story);
        story.Insert(at + .05, Gift.Pop(.28));
        // Whoever has just started the game has waited long enough.
        var last = isAtStart ? .18 : .8;
        story.Insert(last, BtnStart.Node.Pop(.4));
        if (BtnStep.Node.IsVisible()) story.Insert(last + .06, BtnStep.Node.Pop(.34));
        WelcomeWinner();
        Run(ShowNewStall());
        story.Insert(1.2, () => ClickImg.ScaleTo(1.2f, .5).Endless(backAndForth: true));
    }

    /// <summary>The picture of the start turns into the player's own market.</summary>
    void Brighten(Sequence story)
    {
        Dawn.Active = true;
        story.Insert(0, Bg.SlideIn(new Vector2(0, -Bg.Anchored.Y), .4).Ease(Ease.OutQuad));
        story.Insert(.06, Dawn.Get<CanvasGroup>()!.FadeTo(0, .4).Then(() => Dawn.Active = false));
    }

    /// <summary>Out of the stall in which the level was.</summary>
    void StandBack(Sequence story)
    {
        TurnAboutStall();
        var first = Module.IsMakingRoom ? OneAfterTheOther : 0;
        story.Insert(first, Bg.ScaleFrom(Near, .5).Ease(Ease.OutQuad));
        // In the dark behind a window it takes the place of the level at once, or that would be seen between them.
        if (Module.GetUI<BlackMaskUI>() != null) return;
        var sight = Bg.Need<CanvasGroup>();
        sight.Alpha = 0;
        // However much in a hurry the player is, the level doesn't vanish at once.
        story.Insert(first, () => sight.FadeTo(1, .14));
    }

    /// <returns>When the last stone lies.</returns>
    double LayRoad(Sequence story)
    {
        var (done, now) = ((RectNode)LevelCount_1.Node.Parent!, (RectNode)LevelCount_2.Node.Parent!);
        story.Insert(.28, done.Pop(.24));
        var at = .32;
        foreach (var stone in LevelCountGroup.Children) story.Insert(at += .035, stone.Pop(.22));
        if (!Game.IsWinnerComing)
        {
            story.Insert(.6, now.Pop(.24));
            return at;
        }

        // From the stone before, in a high arc, onto its own.
        var (from, to, size) = (done.Anchored, now.Anchored, now.LocalScale.X);
        now.Anchored = from;
        story.Insert(.6, now.Pop(.2));
        story.Insert(.8, now.Animate(_ => 0, (n, t) => n.Anchored = Arc(from, to, t), 1, .3).Ease(Ease.Linear));
        story.Insert(1.1, () =>
        {
            PlaySound(AudioParams.SelectItem);
            now.LocalScale = new Vector3(size * 1.2f, size * .8f, 1);
            now.ScaleTo(size, .25).Ease(Ease.OutBack);
        });
        return at;
    }

    static Vector2 Arc(Vector2 from, Vector2 to, float part) =>
        Vector2.Lerp(from, to, part) + new Vector2(0, 600 * part * (1 - part));

    /// <summary>From now on the picture grows about the stall.</summary>
    void TurnAboutStall()
    {
        Bg.Anchored += (Stall - Bg.Pivot) * Bg.Size;
        Bg.Pivot = Stall;
    }

    /// <summary>What frames the picture steps aside, the stall comes up, and there are the racks.</summary>
    IEnumerator GoIn()
    {
        if (!viewObject.Exists()) yield break;
        Module.GetUI<ToastUI>()?.DismissAll();
        BtnStart.Node.StopTweens();
        BtnStart.Node.ScaleTo(0, .16).Ease(Ease.InBack);
        Purse.SlideYTo(Purse.Anchored.Y + 300, .24).Ease(Ease.InQuad);
        BtnStar.Node.ScaleTo(0, .16).Ease(Ease.InBack);
        CollectFillBg.ScaleTo(0, .16).Ease(Ease.InBack);
        LeftBtns.SlideXTo(LeftBtns.Anchored.X - 300, .22).Ease(Ease.InQuad);
        RightBtns.SlideXTo(RightBtns.Anchored.X + 300, .22).Ease(Ease.InQuad);
        Bot.ScaleTo(0, .18).Ease(Ease.InBack);
        if (Bg.Pivot != Stall) TurnAboutStall();
        var first = Module.IsLeaving<PopupUI>() ? OneAfterTheOther : 0;
        Bg.ScaleTo(Near, .36).Ease(Ease.InQuad).Delay(first);
        Bg.Need<CanvasGroup>().FadeTo(0, .16).Delay(first + .22);
        yield return Wait.Seconds(first + .38);
    }
}
