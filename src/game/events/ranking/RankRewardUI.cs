namespace Varnlake.UI.MainMenu;

/// <summary>
/// The week is over: where the player has come to, and what that wins. He has it already. With this window the next week begins.
/// </summary>
public sealed class RankRewardUI : PopupUI, IPresent
{
    /// <summary>Near the top everybody sees the first twenty; all others as many above them, and one below.</summary>
    const int Around = 20, NearTop = 15;
    const float Flight = 1;

    [Part] WeekStandings Standings;
    [Part] Button BtnGet;
    [Part] RectNode RewardContent, RewardItem;

    static int Place => Ranking.LocalPerson.rank;

    /// <summary>As long as another window keeps it waiting they are in the purse, like all others.</summary>
    public int CoinsInside => IsDecided || !IsViewReady ? 0 : GameMode.CoinsIn(Events.GetRankRewardConfig());

    protected override void OnCreate()
    {
        Game.HideBanner();
        AtEnd(() =>
        {
            // What has come from another computer meanwhile may still have its prize to get.
            if (Ranking.IsWeekPaid) Ranking.CheckTime();
            // Whoever plays on without taking it has it all the same.
            MsgDispatcher.SendMessage(GameEvent.OnCoinChange);
        });
        Standings.Show(Add<SuccessSortItem>(Standings.SortItem, Standings.Rank),
            Math.Max(1, Place - Around), Place <= NearTop ? Around : Place + 1);
        var prizes = Events.GetRankRewardConfig()?.ActivityReward ?? [];
        var items = prizes.ConvertAll(prize =>
        {
            var item = Add<GiftItem>(RewardItem, RewardContent);
            item.Show(prize);
            return item.Place;
        });
        RewardItem.Active = false;
        OnClick(BtnGet, () => Collect(prizes, items));
        MsgDispatcher.SendMessage(GameEvent.OnCoinChange);
    }

    void Collect(List<BaseConfig.ListArrayInt> prizes, List<RectNode> items) => Decide(() =>
    {
        Standings.Fade();
        Events.RewardAni(prizes, items);
        After(Flight, Close, gameTime: false);
    });

    protected override Button BackButton => BtnGet;
}
