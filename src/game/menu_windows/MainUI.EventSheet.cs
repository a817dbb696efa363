using System.Collections;

namespace Varnlake.UI.MainMenu;

// One button for all events but one race of the player's. They lie on a sheet, which comes out of it.
public sealed partial class MainUI
{
    [Part] Button BtnEvents;
    [Part] Node EventsRed, BesideSheet;
    [Part] RectNode EventSheet;

    /// <summary>Below them lies the lake, with what the player has won for it.</summary>
    const int MostAtRight = 2;

    /// <summary>Events in which the player takes part, and those that have something for him to take.</summary>
    readonly HashSet<Button> joined = [], due = [];
    bool isUnfolded;

    /// <summary>A single one needs no sheet: it stands there itself, quietly. Beside a sheet stands one race of the player at most.</summary>
    void Gather()
    {
        // As they come in the course of the game, so that a new one rarely takes the place of another.
        var all = events.Where(static one => one.Since > 0).OrderBy(static one => one.Since).ToList();
        var active = all.FindAll(static one => one.Button.Node.Active);
        var isGathered = active.Count(one => !joined.Contains(one.Button)) > 1 || active.Count > MostAtRight;
        List<Entry> outside = isGathered ? [.. active.Where(one => joined.Contains(one.Button)).Take(MostAtRight - 1)] : active;
        foreach (var one in all)
        {
            var (button, isOutside, isDue) = (one.Button.Node, outside.Contains(one), due.Contains(one.Button));
            Quieten(one.Button, isOutside && !joined.Contains(one.Button) && !isDue);
            button.Find("New")!.Active = !isOutside && !isDue && IsNew(one);
            var place = isOutside ? RightBtns : EventSheet;
            if (button.Parent == place) continue;
            button.SetParent(place);
            Settle(button);
            if (isOutside) button.Pop();
        }
        EventsRed.SetVisible(active.Except(outside).Any(one => due.Contains(one.Button) || IsNew(one)));
        if (!isGathered) Unfold(false);
        if (BtnEvents.Node.Active == isGathered) return;
        BtnEvents.Node.Active = isGathered;
        if (isGathered) BtnEvents.Node.Pop();
    }

    static string Opened(Entry one) => one.Button.Node.Name + ".Opened";

    static bool IsNew(Entry one) =>
        Player.Level >= one.Since && Player.Level < one.Since + StaysNew && Game.popModel.IsFirstHello(Opened(one));

    void Enter(Entry one)
    {
        Unfold(false);
        if (one.Since > 0 && Game.popModel.IsFirstHello(Opened(one))) Game.popModel.KeepHello(Opened(one));
        one.Open();
    }

    /// <summary>What the player sees of a part of the menu: events on the folded sheet are their common button.</summary>
    Node? InSight(Node? part) => part?.Parent == EventSheet && !isUnfolded ? BtnEvents.Node : part;

    void Unfold(bool isOn)
    {
        if (isUnfolded == isOn) return;
        BesideSheet.Active = isUnfolded = isOn;
        // It lies over them, and is not always as large.
        foreach (var bar in (Node[])[BtnStar.Node, CollectFillBg])
        {
            var cover = bar.Need<CanvasGroup>();
            cover.TakesHits = !isOn;
            cover.FadeTo(isOn ? 0 : 1, .14).RealTime();
        }
        Settle(EventSheet);
        if (!isOn)
        {
            EventSheet.ScaleTo(0, .14).Ease(Ease.InQuad).RealTime().Then(() => EventSheet.Active = false);
            return;
        }
        EventSheet.Active = true;
        EventSheet.Pop(.24).RealTime();
        var later = .06;
        foreach (var one in events)
        {
            if (one.Button.Node.Parent != EventSheet || !one.Button.Node.Active) continue;
            Settle(one.Button.Node);
            one.Button.Node.Pop(.26).Delay(later += .035).RealTime();
        }
        Run(FoldLater());
    }

    protected override bool OnBack()
    {
        if (!isUnfolded) return base.OnBack();
        Unfold(false);
        return true;
    }

    static void Settle(Node part)
    {
        part.StopTweens();
        part.LocalScale = Vector3.One;
    }

    /// <summary>A press beside it folds it in. One on a button does what it would do anyway.</summary>
    IEnumerator FoldLater()
    {
        var (input, pointer) = (Engine.Current.Input, Engine.Current.Pointer);
        do yield return null;
        while (isUnfolded && !IsOnTheWay && IsInFront && !(input.IsPressed && IsBeside(input.Position)));
        Unfold(false);

        bool IsBeside(Vector2 at) => pointer.HitAt(at, EventSheet) == null && pointer.HitAt(at, BtnEvents.Node) == null;
    }
}
