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
    sealed record Entry(Button Button, Action Open, Action Show);

    Entry[] events = [];

    void BindEvents()
    {
        events = [Lightning, StarRace, CarRace, StarExchange, GiftChain, EggHunt];
        foreach (var one in events) OnClick(one.Button, one.Open);
        foreach (var news in (string[])[GameEvent.LIGHTINIT, GameEvent.ISSTARTOPEN, GameEvent.SetBarrierBtn, GameEvent.SetStarXBtn,
            GameEvent.OPENEACIBTN, GameEvent.CLOSEACIBTN, GameEvent.Receive_ContinuousExchange_Prop]) Listen(news, ShowEvents);
    }

    void ShowEvents()
    {
        foreach (var one in events) one.Show();
    }

    /// <param name="mark">In the corner, when something waits.</param>
    /// <param name="place">Of the player in a race; there instead of it.</param>
    static void Show(Button button, bool isOpen, Label time, string text, Node? mark = null, bool waits = false, Label? place = null,
        int rank = 0)
    {
        time.Text = text;
        mark?.SetVisible(waits);
        place?.Text = $"#{rank}";
        place?.Node.Parent!.SetVisible(rank > 0 && !waits);
        if (button.Node.Active == isOpen) return;
        button.Node.Active = isOpen;
        if (isOpen) button.Node.Pop();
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
