using System.Collections;

namespace Varnlake.UI.MainMenu;

/// <summary>
/// Before a level of the tournament: the player's flag meets that of his opponent, and sparks fly. What comes after it is the duel.
/// </summary>
public sealed class TurnamentLoadUI : BaseUI
{
    /// <summary>Seconds: the halves stand, both sides leave.</summary>
    const double Stands = .5, Leaves = 2.4;

    /// <summary>From where the halves come, from where the flags, where these meet, and how far all go in the end.</summary>
    const float Corner = 1500, Outside = 2000, Touch = 123;

    [Part] DuelSide Left, Right;
    [Part("Left")] RectNode upper;
    [Part("Right")] RectNode lower;
    [Part] RectNode Line, PKImg;
    [Part] EmptyGraphic Beside;

    bool isShut;

    public TurnamentLoadUI() => UINode = EUINode.UITip;

    /// <summary>Its halves are about to cover everything.</summary>
    internal static bool IsComing => Module.GetUI<TurnamentLoadUI>() is { isShut: false };

    /// <summary>Whatever the player came from stays as it is until then, and goes unseen.</summary>
    internal static IEnumerator WaitUntilShut()
    {
        yield return Wait.Until(() => !IsComing);
    }

    /// <summary>The end of the duel before leaves the screen first.</summary>
    private protected override bool HasToWait => Module.IsLeaving<DuelEndUI>();

    protected override void OnCreate()
    {
        MeetOpponent();
        var story = StartSequence();
        ComeIn(story);
        Clash(story, Left.Place, -1);
        Clash(story, Right.Place, 1);
        story.Insert(Stands + .5, () => DuelSide.Clash(Line, SortingLayer.UITip));
        ShowVersus(story);
        Leave(story);
        story.Then(Close);
    }

    void ComeIn(Sequence story)
    {
        story.Insert(0, upper.SlideIn(new Vector2(Corner), Stands).Ease(Ease.OutQuad));
        story.Insert(0, lower.SlideIn(new Vector2(-Corner), Stands).Ease(Ease.OutQuad));
        story.Insert(0, Beside.FadeTo(Beside.Color.A, Stands).From(0));
        story.Insert(Stands, () => isShut = true);
        // The flags are still on their way.
        story.Insert(Stands, Left.Announce);
        story.Insert(Stands + .2, Right.Announce);
        PKImg.LocalScale = Vector3.Zero;
        Line.Get<Image>()!.SetAlpha(0);
    }

    // ---- who it is

    /// <summary>The game plays him, so nobody has to be looked for.</summary>
    void MeetOpponent()
    {
        Ranking.ChampionPerson = Anybody();
        if (Player.ChampionAddLevel >= 0 && Player.ChampionAddLevel < Player.ChampionAreaList.Count)
            Player.ChampionAreaList[Player.ChampionAddLevel] = Ranking.ChampionPerson.area;
        Left.Show(Ranking.LocalPerson);
        Right.Show(Ranking.ChampionPerson);
    }

    /// <summary>Nobody plays against himself, nor against his own flag: by that both sides are told apart. And each rival has another one.</summary>
    static SortPerson Anybody()
    {
        const int Draws = 50;
        var (own, last) = (Ranking.LocalPerson.area, Ranking.ChampionPerson?.area);
        return Enumerable.Range(0, Draws).Select(_ => Ranking.GetRandomPerson())
                .FirstOrDefault(person => person.area != own && person.area != last)
            ?? new SortPerson { name = Ranking.GetRandomPlayerName(), area = (own + 1) % SortPerson.Flags };
    }

    // ---- the clash

    /// <summary>Both flags crash together in the middle, are squeezed, and bounce back to their halves.</summary>
    static void Clash(Sequence story, RectNode flag, int side)
    {
        var home = flag.Anchored;
        flag.Anchored = new Vector2(side * Outside, 0);
        story.Insert(Stands, flag.SlideXTo(side * Touch, .5).Ease(Ease.Linear));
        story.Insert(Stands + .5, flag.SlideTo(home, .5));
        story.Insert(Stands + .5, flag.ScaleXTo(.8f, .3));
        story.Insert(Stands + .8, flag.ScaleXTo(1.2f, .2));
        story.Insert(Stands + 1, flag.ScaleTo(1, .3));
    }

    void ShowVersus(Sequence story)
    {
        var at = Stands + 1;
        story.Insert(at, PKImg.ScaleTo(1.2f, .5));
        story.Insert(at, Line.Get<Image>()!.FadeTo(1, .2));
        story.Insert(at, Line.ScaleTo(1.2f, .2));
        story.Insert(at + .2, Line.ScaleTo(1, .1));
        story.Insert(at + .5, PKImg.ScaleTo(1, .1));
    }

    /// <summary>Up and down, and there is the level.</summary>
    void Leave(Sequence story)
    {
        foreach (var part in (RectNode[])[upper, Left.Place]) story.Insert(Leaves, part.SlideYTo(Outside, 1).Ease(Ease.InQuad));
        foreach (var part in (RectNode[])[lower, Right.Place]) story.Insert(Leaves, part.SlideYTo(-Outside, 1).Ease(Ease.InQuad));
        story.Insert(Leaves, PKImg.SlideXTo(Outside, 1).Ease(Ease.InQuad));
        story.Insert(Leaves, Line.Get<Image>()!.FadeTo(0, .5));
        story.Insert(Leaves, Beside.FadeTo(0, 1));
    }
}
