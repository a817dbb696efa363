namespace Varnlake.UI.MainMenu;

// Goods cleared of all there are, and eggs found among them.
public sealed partial class GameUI
{
    const float BetweenEggs = 0.1f;

    [Part] Node Cleared, Eggs;
    [Part] RectNode CollectBg, CollectEgg;
    [Part] Label CollectEggCount, CollectFillTxt;
    [Part] Image CollectFill;

    int eggCount;

    /// <summary>Eggs of one second leave one after the other.</summary>
    float eggDelay;

    void SetUpCollect()
    {
        Listen(GameEvent.InitCollectBg, args =>
        {
            ShowCollected(0, (int)args![0]);
            Eggs.Active = eggCount > 0 || BoxContent.Instance?.Board?.itemList.Any(static good => good.IsEgg) == true;
        });
        Listen(GameEvent.SetCollectBg, args => ShowCollected(3 * ((int)args![1] - (int)args[0]), 3 * (int)args[1]));
        Listen(GameEvent.PlayStarEffect_Egg, args => FlyEgg((Vector2)args![1]));
    }

    void ResetCollect()
    {
        CollectBg.Active = true;
        // It is explained in the first plain level that has it. Eggs have their number from the first one on.
        Cleared.Active = Player.Level > Player.CollectBgLevel || Player.Level == Player.CollectBgLevel && Player.IsLevelNormal;
        eggCount = Events.CollectCount_Level;
        CollectEggCount.Text = $"x{eggCount}";
    }

    void ShowCollected(int cleared, int all)
    {
        CollectFillTxt.Text = $"{cleared}/{all}";
        CollectFill.Fill = all > 0 ? cleared / (float)all : 0;
    }

    void FlyEgg(Vector2 point)
    {
        var (cycle, delay) = (Game.GameCycle, eggDelay);
        eggDelay += BetweenEggs;
        Game.PlayStarEffect("RewardIcon/2007", 1, Root, null, () =>
        {
            if (cycle == Game.GameCycle) TakeEgg(isFirst: delay == 0);
        }, true, FlightPath.Burst, 1, new Vector3(point, 0), CollectEgg.Position, 0, delay + 0.45f);
    }

    void TakeEgg(bool isFirst)
    {
        if (isFirst) ShowBurst(Vector3.Zero, CollectEgg);
        Beat(CollectEgg);
        Beat(CollectEggCount.Node);
        CollectEggCount.Text = "x" + ++eggCount;
    }
}
