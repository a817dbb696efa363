namespace Varnlake.UI.MainMenu;

/// <summary>A race is over: the place that the player has reached, the chest for it, and how all others did.</summary>
public abstract class RaceRewardUI : RaceRankUI
{
    const int Joy = 9, BoxBurst = 6;

    [Part] Button btn_Claim;
    [Part] protected Image box_icon;
    [Part] Label ranking_txt;
    [Part] Node Missed;

    /// <summary>The prize can still be had.</summary>
    protected abstract bool IsOwed { get; }

    /// <summary>Of this player; none without a star, or beyond the last place that wins something.</summary>
    protected SystemListRewardConfig? Prize => Race.HasScored && Ranking.Player != null
        ? Race.PrizeOf(Ranking.PlaceOf(Ranking.PlayerIndex)) : null;

    protected RaceRewardUI() => UINode = EUINode.UIPopup;

    protected override void OnCreate()
    {
        base.OnCreate();
        btn_Claim.Node.Active = false;
        OnClick(btn_Claim, Claim);
    }

    protected virtual void Claim() => Close();

    protected override void ShowStanding()
    {
        if (Ranking.Player == null) return;
        Race.Seen = null;
        Content.CenteredWithIndex(Ranking.PlayerIndex, 0);
        ranking_txt.Text = $"#{Ranking.PlaceOf(Ranking.PlayerIndex)}";
        var hasWon = Prize != null;
        (box_icon.Node.Active, Missed.Active, btn_Claim.Node.Active) = (hasWon, !hasWon, hasWon && IsOwed);
        if (hasWon) box_icon.SetSprite($"chest_{Prize!.BoxIcon}", "staract");
        Celebrate(Entrance(), hasWon);
    }

    void Celebrate(Sequence story, bool hasWon)
    {
        var hero = hasWon ? (RectNode)box_icon.Node : (RectNode)Missed;
        story.Insert(.1, hero.SlideTo(hero.Anchored, .5).From(hero.Anchored + new Vector2(0, 500)).Ease(Ease.OutBounce));
        story.Insert(.5, ranking_txt.Node.Pop(.4));
        if (!hasWon) return;
        story.Insert(.55, () =>
        {
            GameFrameEntry.GetModule<EffectModule>().Show(Joy, hero);
            PlaySound(AudioParams.CaiDai);
        });
        story.Insert(.9, btn_Claim.Node.Pop(.34));
    }

    /// <summary>All in the chest, coins and boosters. Its icons fly on after the window has gone.</summary>
    protected void Pay(SystemListRewardConfig prize)
    {
        Events.AddReward(prize.Rewards);
        Events.RewardAni([.. prize.Rewards], [(RectNode)box_icon.Node]);
        GameFrameEntry.GetModule<EffectModule>().Show(BoxBurst, box_icon.Node);
        PlaySound(AudioParams.OpenChest);
        MsgDispatcher.SendMessage(GameEvent.OnCoinChange);
    }
}

/// <summary>The prize waits until it is claimed.</summary>
public sealed class SparkleRewardUI : RaceRewardUI
{
    [Part] RectNode bubble;

    private protected override Race Race => Race.Stars;
    protected override RectNode Bubble => bubble;
    protected override bool IsOwed => Events.StarOpenState == StarOpenType.last;

    protected override void Claim()
    {
        if (!IsOwed || Prize is not { } prize) return;
        Events.StarOpenState = StarOpenType.hide;
        Pay(prize);
        ActControl.I.GetStarActiveAppear(Ranking.PlaceOf(Ranking.PlayerIndex));
        Close();
    }

    protected override void CloseBefore()
    {
        base.CloseBefore();
        // It would come back each time, with nothing to give.
        if (HasAnswer && IsOwed && Prize == null) Events.StarOpenState = StarOpenType.hide;
        MsgDispatcher.SendMessage(GameEvent.ISSTARTOPEN);
    }
}

/// <summary>The prize is the player's, whichever way he leaves.</summary>
public sealed class ThunderRewardUI : RaceRewardUI
{
    [Part] RectNode bubble_;

    private protected override Race Race => Race.Lightning;
    protected override RectNode Bubble => bubble_;

    /// <summary>The menu says so, too, of a race that has outlived its days.</summary>
    protected override bool IsOwed => Events.IsOpenLightning == LightningType.endnotopenbox || GetArg<bool>(0);

    protected override void CloseBefore()
    {
        // Without a standing nobody knows the prize: it waits for the next visit.
        if (HasAnswer || !Race.HasScored) Finish();
        base.CloseBefore();
    }

    void Finish()
    {
        var prize = IsOwed ? Prize : null;
        var canJoinAgain = ConfigMgr.Instance.dicActSystem.GetValueOrDefault((int)ActivitySystem.Lightning)?.CanRepeatParticipation == 1;
        Events.IsOpenLightning = canJoinAgain ? LightningType.notjoin : LightningType.endopenbox;
        if (prize != null)
        {
            Pay(prize);
            ActControl.I.GetLightningActiveAppear();
        }
        MsgDispatcher.SendMessage(GameEvent.LIGHTINIT);
    }
}
