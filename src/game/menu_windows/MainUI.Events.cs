using System.Collections;

namespace Varnlake.UI.MainMenu;

// Events: their buttons come and go with their days and tell what there is to know at a glance. What each shows lies in its folder.
public sealed partial class MainUI
{
    /// <summary>Seconds in which the server tells the time.</summary>
    const float ServerAnswers = 1.3f;

    /// <summary>What an event has in the menu.</summary>
    /// <param name="Button">Leads into it.</param>
    /// <param name="Show">Asked every second, and when something has changed: whether the button is there, and what it tells.</param>
    /// <param name="Since">The level that brings it to its button for all events; 0 is one with a place of its own.</param>
    sealed record Entry(Button Button, Action Open, Action Show, int Since = 0);

    Entry[] events = [];

    void BindEvents()
    {
        events = [Lightning, StarRace, CarRace, StarExchange, GiftChain, EggHunt];
        foreach (var one in events) OnClick(one.Button, () => Enter(one));
        OnClick(BtnEvents, () =>
        {
            Unfold(!isUnfolded);
            RunningGame.Get<DoubleClick>().TurnPage();
        });
        foreach (var news in (string[])[GameEvent.LIGHTINIT, GameEvent.ISSTARTOPEN, GameEvent.SetBarrierBtn, GameEvent.SetStarXBtn,
            GameEvent.OPENEACIBTN, GameEvent.CLOSEACIBTN, GameEvent.Receive_ContinuousExchange_Prop]) Listen(news, ShowEvents);
    }

    void ShowEvents()
    {
        EndWeek();
        foreach (var one in events) one.Show();
        Gather();
        KeepFewMarks();
    }

    /// <summary>The ranking's, while the player has left the menu open.</summary>
    void EndWeek()
    {
        if (hasOffered && !IsOnTheWay && IsAtRest && Ranking.GetTime() == TimeSpan.Zero) Ranking.CheckRankReward();
    }

    /// <param name="mark">In the corner, when something waits to be taken.</param>
    void Show(Button button, bool isOpen, Label time, string text, bool takesPart, Node? mark = null, bool waits = false)
    {
        time.Text = text;
        mark?.SetVisible(waits);
        button.Node.Active = isOpen;
        Note(joined, takesPart);
        Note(due, waits);

        void Note(HashSet<Button> some, bool isOne)
        {
            if (isOne) some.Add(button);
            else some.Remove(button);
        }
    }

    /// <summary>Where there is nothing to do now, a smaller picture without words is enough.</summary>
    static void Quieten(Button button, bool isQuiet)
    {
        const float Size = 142, Quiet = 112;
        button.Rect.Size = new Vector2(isQuiet ? Quiet : Size);
        button.Node.Find("Sign")!.SetVisible(!isQuiet);
    }

    /// <summary>The next one has its turn when one of these is gone.</summary>
    void KeepFewMarks()
    {
        const int Most = 3;
        Node[] marks = [SignRed, StarRed, LightingRed, StarRaceRed, BarrierRed, EventsRed, ChainRed, StarXRed, PigRed];
        foreach (var mark in marks.Where(mark => mark.IsVisible() && mark.Parent!.Parent != EventSheet).Skip(Most)) mark.SetVisible(false);
    }

    // ---- what has happened meanwhile

    /// <summary>Results come up by themselves as soon as the time is known for sure, unless the player is on the way by then.</summary>
    void RefreshEvents()
    {
        if (!Player.GetDesignMode()) return;
        if (!TimeData.connect) ActControl.I.ToServer_SendTime();
        After(TimeData.connect ? 0 : ServerAnswers, () => Run(ShowResults()), gameTime: false);
    }

    IEnumerator ShowResults()
    {
        while ((Module.IsGameCovered || IsBringing || PurseUI.IsFilling) && !IsOnTheWay) yield return null;
        if (IsOnTheWay) yield break;
        ForgetOldRaces();
        Events.ShowLatePrizes();
        ActControl.I.OptimizeActivity();
        ShowEvents();
    }
}
