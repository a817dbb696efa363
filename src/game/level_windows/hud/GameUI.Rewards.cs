namespace Varnlake.UI.MainMenu;

// Boosters chosen before the level come to work: they fly into the clock and the star counter.
public sealed partial class GameUI
{
    const int ExtraTime = 60, MostTime = 600, SecondsASecond = 30;
    const float BeforeFlight = 0.5f;

    [Part] RectNode AddTimePos;

    int receivedCycle, underway;

    /// <summary>Some are on their way in this attempt.</summary>
    internal bool IsReceiving => underway > 0 && receivedCycle == Game.GameCycle;

    void SetUpRewards()
    {
        Listen(GameEvent.UseAddTimeProp, args =>
        {
            var then = args is [Action next, ..] ? next : null;
            // That brings the time for a streak, which is the player's already.
            if (then != null && Events.HasStreak) Expect(SecondsOfStreak);
            Expect(ExtraTime);
            ReceiveTime("3006_Trail", BoosterInHand.Use(PropType.AddTime), ExtraTime, then);
        });
        Listen(GameEvent.UseSuccessiveProp, () =>
        {
            // After a booster they have been expected since that came.
            if (comingTime == 0) Expect(SecondsOfStreak);
            ReceiveTime("3006_Trail_2", null, SecondsOfStreak, null);
        });
        Listen(GameEvent.UseAddStarProp, () =>
        {
            Game.IsStarDouble = true;
            Receive("3007_Trail", AddStarPos, BoosterInHand.Use(PropType.AddStar), DoubleStars);
        });
    }

    static int SecondsOfStreak =>
        Settings.SuccessiveInfo is { Length: > 0 } bonus
            ? (int)Math.Clamp(bonus[Math.Clamp(Events.SuccessiveLevel - 1, 0, bonus.Length - 1)], 0, MostTime) : 0;

    void Expect(int seconds)
    {
        if (HasLimit) comingTime += seconds;
    }

    void ReceiveTime(string icon, Vector3? from, int seconds, Action? then) =>
        Receive(icon, AddTimePos, from, () => CountUp(seconds, () => then?.Invoke()));

    /// <summary>One that is still on its way when the level starts again is lost with that.</summary>
    /// <param name="from">In the world, where the player has seen it last.</param>
    void Receive(string icon, RectNode place, Vector3? from, Action land)
    {
        var cycle = Game.GameCycle;
        var start = from ?? new Vector3(place == AddStarPos ? -1 : 1, 0, 0);
        (receivedCycle, underway) = (cycle, IsReceiving ? underway + 1 : 1);
        Game.PlayStarEffect("RewardIcon/" + icon, 1, Root, null, () =>
        {
            if (cycle != Game.GameCycle) return;
            underway--;
            PlaySound(AudioParams.Reward);
            ShowBurst(Module.UIRoot!.ToLocal(place.Position), Module.UIRoot);
            land();
        }, false, FlightPath.Slow, 1, start, PlaceInTop(place), 0, BeforeFlight);
    }

    static void ShowBurst(Vector3 at, Node? parent) =>
        Effects.Show(EffectParams.Burst, at, parent, (int)SortingLayer.UIPopup, EffectParams.OverAll);

    /// <summary>The clock runs backwards for a while.</summary>
    void CountUp(int seconds, Action then)
    {
        if (!HasLimit)
        {
            then();
            return;
        }
        var cycle = Game.GameCycle;
        Swell(1.2f, 1.3f);
        // Not that of the text, whose tweens end whenever it shows another time.
        var count = StartSequence();
        for (var i = 0; i < seconds; i++) count.Insert(i / (double)SecondsASecond, AddSecond);
        count.Append(() =>
        {
            if (cycle != Game.GameCycle) return;
            Swell(1, 1);
            then();
        });

        void AddSecond()
        {
            if (cycle != Game.GameCycle) return;
            (gameDuration, fullDuration, comingTime) = (gameDuration + 1, fullDuration + 1, comingTime - 1);
            ShowTime();
        }
    }

    void Swell(float text, float clock)
    {
        CountDownTxt.Node.ScaleTo(text, 0.5);
        Clock.ScaleTo(clock, 0.5);
    }

    void DoubleStars()
    {
        const int Beats = 3;
        ImgStar.Get<Image>().ShowItem((int)PropType.AddStar);
        ImgStar.StopTweens();
        ImgStar.LocalScale = Vector3.One;
        ImgStar.ScaleTo(1.3f, 0.2).Legs(2 * Beats, backAndForth: true);
    }
}
