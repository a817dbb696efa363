using Varnlake.UI.MainMenu;

namespace Varnlake;

// The first level teaches the one gesture: only the good that is shown can be taken.
public sealed partial class BoxContent
{
    /// <summary>Of the two alike in the first rack, the third is here.</summary>
    const int FirstToMove = 2;

    int guidedCycle = -1;

    /// <summary>Once for each start of the level, when its goods are there and the player looks at them.</summary>
    void LeadFirstLevel()
    {
        if (!isNear || Game.IsInTheMainUI || guidedCycle == Game.GameCycle || Board == null) return;
        if (!Player.IsFirstLevel || !Player.GetDesignMode()) return;
        guidedCycle = Game.GameCycle;
        // They have to stand where the hand will point.
        view!.Later(view.UntilArrived, ShowFirstMove);
    }

    void ShowFirstMove()
    {
        var goods = board!.itemList.ToList();
        // Somebody was quicker than the camera.
        if (goods.Count <= FirstToMove) return;
        goods[FirstToMove].Node.Layer = Const.Layer_NormalItem;
        var points = goods.ConvertAll(good => CalWorldPositionToLocalRect(null, good.EffectPos));
        MsgDispatcher.SendMessage(GameEvent.LeadLevelOne, points, goods);
    }

    /// <summary>It may have gone elsewhere than the hand has shown.</summary>
    void FollowGuided(GoodPlaced placed)
    {
        if (guidedCycle != Game.GameCycle) return;
        var (good, rack, cell) = placed;
        var at = rack.frontTList[cell].Position + good.EffectPos - good.Node.Position;
        Windows.GetUI<GameUI>()?.FollowGuided(good, CalWorldPositionToLocalRect(null, at));
    }
}
