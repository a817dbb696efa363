namespace Varnlake.UI.MainMenu;

/// <summary>A race is over: the place that the player has reached, the chest for it, and how all others did.</summary>
public abstract class RaceRewardUI : RaceRankUI
{
    /// <summary>Seconds for which the chest opens.</summary>
    const float Opening = .45f;

    [Part] Button btn_Claim, BtnSure;
    [Part] Image box_icon;
    [Part] RectNode Missed;
    [Part] Label ranking_txt;

    /// <summary>The player has seen the result.</summary>
    bool isShown;

    /// <summary>The picture of what this player has won; none without a star, or beyond the last place that wins something.</summary>
    protected string? Prize => Race.HasScored ? Race.ChestOf(Place) : null;

    protected int Place => Ranking.Player == null ? 0 : Ranking.PlaceOf(Ranking.PlayerIndex);

    RectNode Chest => box_icon.Rect;

    protected override void OnCreate()
    {
        base.OnCreate();
        btn_Claim.Node.Active = false;
        OnClick(btn_Claim, Claim);
        OnClick(BtnSure, GoBack);
        ComeIn(Sheet);
    }

    // ---- the result

    /// <summary>Without a connection the place counts that was known last. If it wins nothing, the server may know a better one.</summary>
    protected override void EndWait()
    {
        if (!HasAnswer && Race.HasChest) Take(Race.LastStanding);
        else base.EndWait();
    }

    /// <summary>The player gets the chest that he has seen.</summary>
    protected override bool IsFinal => isShown;

    protected override void ShowStanding()
    {
        if (Place == 0) return;
        isShown = true;
        Race.Seen = null;
        Content.CenteredWithIndex(Ranking.PlayerIndex, 0);
        ranking_txt.Text = $"#{Place}";
        var prize = Prize;
        var canClaim = prize != null && Race.IsOwed;
        (Chest.Active, Missed.Active) = (prize != null, prize == null);
        (btn_Claim.Node.Active, BtnSure.Node.Active) = (canClaim, !canClaim);
        if (prize != null) box_icon.SetSprite($"chest_{prize}", "staract");
        Celebrate(Entrance(), hasWon: prize != null);
    }

    void Celebrate(Sequence story, bool hasWon)
    {
        const float Drop = 190;
        var hero = hasWon ? Chest : Missed;
        story.Insert(.1, hero.Pop(.2));
        story.Insert(.1, hero.SlideTo(hero.Anchored, .55).From(hero.Anchored + new Vector2(0, Drop)).Ease(Ease.OutBounce));
        story.Insert(.5, ranking_txt.Node.Pop(.4));
        story.Insert(.9, btn_Claim.Node.Pop(.34));
        story.Insert(.9, BtnSure.Node.Pop(.34));
        if (!hasWon) return;
        story.Insert(.6, () =>
        {
            Effects.Show(EffectParams.Joy, Chest);
            PlaySound(AudioParams.CaiDai);
        });
    }

    // ---- the prize

    /// <summary>The chest bursts, and is gone when its flash is. Its icons fly when the window goes: their counters come up where its title is.</summary>
    void Claim() => Decide(() =>
    {
        btn_Claim.Node.ScaleTo(0, .16).Ease(Ease.InBack);
        Chest.Kick(1.2f);
        Effects.Show(EffectParams.BoxBurst, Chest);
        box_icon.FadeTo(0, .08).Delay(.08).RealTime();
        PlaySound(AudioParams.OpenChest);
        After(Opening, GoBack, gameTime: false);
    });

    /// <summary>The race is over with this window, though the player has claimed nothing.</summary>
    protected abstract bool EndsUnclaimed { get; }

    protected override void CloseBefore()
    {
        if (IsDecided || EndsUnclaimed) Settle();
    }

    void Settle()
    {
        var isOwed = Race.IsOwed;
        var won = Race.Settle(Place, Events.AddReward);
        if (isOwed) Report(won);
        if (won.Count == 0) return;
        Events.RewardAni(won, [Chest]);
        MsgDispatcher.SendMessage(GameEvent.OnCoinChange);
    }

    /// <summary>For the makers of the game.</summary>
    /// <param name="won">Nothing beyond the last place with a prize.</param>
    protected abstract void Report(List<BaseConfig.ListArrayInt> won);
}

/// <summary>Its prize waits until it is claimed.</summary>
public sealed class SparkleRewardUI : RaceRewardUI
{
    [Part] RectNode bubble;

    private protected override Race Race => Race.Stars;
    protected override RectNode Bubble => bubble;

    protected override void Report(List<BaseConfig.ListArrayInt> won)
    {
        if (won.Count > 0) ActControl.I.GetStarActiveAppear(Place);
    }

    /// <summary>It would come back each time, with nothing to give.</summary>
    protected override bool EndsUnclaimed => HasAnswer && Prize == null;

    protected override void CloseBefore()
    {
        base.CloseBefore();
        MsgDispatcher.SendMessage(GameEvent.ISSTARTOPEN);
    }
}

/// <summary>Its prize is the player's, whichever way he leaves.</summary>
public sealed class ThunderRewardUI : RaceRewardUI
{
    [Part] RectNode bubble_;

    private protected override Race Race => Race.Lightning;
    protected override RectNode Bubble => bubble_;

    protected override void Report(List<BaseConfig.ListArrayInt> won)
    {
        foreach (var item in won) GamHelp.printf($"闪电赛道具获得{item.datas[0]} x{item.datas[1]}");
        ActControl.I.GetLightningActiveAppear();
    }

    /// <summary>Without a standing nobody knows the prize: it waits for the next visit.</summary>
    protected override bool EndsUnclaimed => HasAnswer || !Race.HasScored;

    protected override void CloseBefore()
    {
        base.CloseBefore();
        MsgDispatcher.SendMessage(GameEvent.LIGHTINIT);
    }
}
