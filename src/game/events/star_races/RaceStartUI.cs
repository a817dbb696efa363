namespace Varnlake.UI.MainMenu;

/// <summary>
/// How a race stands. Whoever comes back with more stars sees himself pass the others. His own row lies over the list and stays in
/// sight, however far that is scrolled.
/// </summary>
public abstract class RaceStartUI : RaceRankUI
{
    /// <summary>Seconds for a place, and at most for the whole way.</summary>
    const double PerPlace = .16, Longest = 1.8;

    /// <summary>Empty at the foot of his row.</summary>
    const float Lip = 10;

    [Part] Button BtnPlay;
    [Part] Label time_txt_;
    [Part] RectNode bubble, MyLevelData;

    readonly ThunderDataItem own = new();

    protected override RectNode Bubble => bubble;

    /// <summary>The window with the prize.</summary>
    protected abstract void ShowResult();

    protected override void OnCreate()
    {
        // Asked before that, the server knows of no race.
        Listen(GameEvent.FRISTSHOWRANK, args =>
        {
            if (args is [ActivitySystem system, ..] && system == Race.System) Ask();
        });
        base.OnCreate();
        own.OnProvider(Ranking);
        own.InstantiateNoNewItem(MyLevelData);
        MyLevelData.Active = false;
        Ranking.HasOwnRow = true;
        Content.scrollView!.Changed.Add(_ => Stay());
        OnClick(BtnPlay, () =>
        {
            GoBack();
            MsgDispatcher.SendMessage(GameEvent.MainMenuStart);
        });
        ShowTime(time_txt_, () => Race.TimeLeft);
        EverySecond(FollowEnd, gameTime: false);
        ComeIn(Sheet, BtnPlay.Node);
    }

    /// <summary>It ends under the eyes of the player: the result follows at once.</summary>
    void FollowEnd()
    {
        if (IsLeaving || !Race.IsOver) return;
        ShowResult();
        Close();
    }

    protected override void ShowStanding()
    {
        if (Ranking.Player is not { } player) return;
        var (index, before) = (Ranking.PlayerIndex, Race.Seen);
        var place = Ranking.PlaceOf(index);
        Race.Seen = (place, player.score);
        MyLevelData.Active = true;
        own.SetRankRow(player, place, isPlayer: true, Race);
        var from = Math.Min((before?.Place ?? 0) - Ranking.PlaceOf(0), Ranking.datas.Count - 1);
        if (from > index) Climb(from, index, before!.Value.Score);
        else
        {
            Content.CenteredWithIndex(index, 0);
            Stay();
        }
    }

    /// <summary>Where the list has left a place for it, or at the edge beyond which that lies.</summary>
    void Stay()
    {
        if (!Ranking.IsClimbing && Ranking.Player != null) MyLevelData.Anchored = new Vector2(0, Content.InSight(Ranking.PlayerIndex, Lip));
    }

    // ---- up the list

    /// <summary>The list runs by below his row, until that has come where it belongs.</summary>
    void Climb(int from, int to, int score)
    {
        var player = Ranking.Player!;
        Ranking.IsClimbing = true;
        RideAt(from);
        var seconds = Math.Min(Longest, .3 + PerPlace * (from - to));
        var story = Entrance();
        story.Insert(.35, MyLevelData.ScaleTo(1.05f, .15).Ease(Ease.OutBack));
        story.Insert(.5, MyLevelData.Animate(_ => from, (_, at) => RideAt(at), to, seconds).From(from).Ease(Ease.InOutQuad));
        story.Insert(.5, own.score_txt.CountTo(score, player.score, seconds));
        story.Insert(.5 + seconds, Arrive);
    }

    void RideAt(float at)
    {
        var (scrolled, row) = Content.LookAt(at);
        Content.Rect.Anchored = Content.Rect.Anchored with { Y = scrolled };
        MyLevelData.Anchored = new Vector2(0, row);
        var index = (int)MathF.Round(at);
        if (index != Ranking.PlayerIndex) PlaySound(AudioParams.SelectItem);
        Ranking.MovePlayer(index);
        own.ShowPlace(Ranking.PlaceOf(index), Race);
    }

    void Arrive()
    {
        Ranking.IsClimbing = false;
        MyLevelData.LocalScale = Vector3.One;
        MyLevelData.Kick(1.06f);
        own.Shine();
        Effects.Show(EffectParams.Sparkle, MyLevelData);
        PlaySound(AudioParams.RankStar);
    }
}

public sealed class SparkleStartUI : RaceStartUI
{
    private protected override Race Race => Race.Stars;
    protected override void ShowResult() => UIQueueManager.Instance.ShowDirect<SparkleRewardUI>();
}

public sealed class ThunderStartUI : RaceStartUI
{
    private protected override Race Race => Race.Lightning;
    protected override void ShowResult() => UIQueueManager.Instance.ShowDirect<ThunderRewardUI>();
}
