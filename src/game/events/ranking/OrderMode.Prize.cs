using Varnlake.UI.MainMenu;

namespace Varnlake;

partial class OrderMode
{
    internal bool IsWeekPaid => Data.rewardedWeek == Data.lastWeek;

    /// <summary>
    /// The player comes home, and the week is over: there may be a prize. It is paid once, even if the game ends before the window
    /// that tells of it.
    /// </summary>
    public void CheckRankReward()
    {
        if (SinceBegin() <= Week) return;
        if (Events.GetRankRewardConfig() == null || !Player.GetDesignMode())
        {
            CheckTime();
            return;
        }
        if (!IsWeekPaid)
        {
            GameDataVersionMgr.Instance.Give(() => DataManagerPool.Instance.Transact(() =>
            {
                Data.rewardedWeek = Data.lastWeek;
                OnSave();
                Events.AddRankReward();
            }));
        }
        // With its window the next week begins, so it comes even on a visit that has another present.
        Game.FreeShowUI<RankRewardUI>();
    }
}
