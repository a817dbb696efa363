using Varnlake.UI.MainMenu;

namespace Varnlake;

// With a mouse many press a good first, and then the place where they want it. They see how it goes.
public sealed partial class BoxControl
{
    /// <summary>So often in a row, and a hand shows the way.</summary>
    const int VainTaps = 2;

    ModelItem? tapped;
    int vainTaps;
    bool isShowingWay;

    static UIModule Windows => GameFrameEntry.GetModule<UIModule>();

    /// <summary>A press where no good is. The one that was pressed before it shakes its head, if there would be room for it.</summary>
    /// <returns>Whether that was meant.</returns>
    bool IsPlaceForTapped(Vector2 at)
    {
        if (tapped is not { IsAttached: true, slot: not null } good || RackUnder(at) is not { } rack || !Board!.HasRoom(rack, good)) return false;
        Field.View!.Refuse(good);
        if (++vainTaps < VainTaps || Windows.GetUI<TipAddUI>() != null) return true;
        (vainTaps, isShowingWay) = (0, true);
        Vector2[] way = [Field.CalWorldPositionToLocalRect(null, good.EffectPos), Field.CalWorldPositionToLocalRect(null, InHand(at))];
        Windows.Show<TipAddUI>(true, way);
        return true;
    }

    /// <summary>The player has understood, or there is another level.</summary>
    void EndTaps()
    {
        (tapped, vainTaps) = (null, 0);
        if (isShowingWay) Windows.Close<TipAddUI>();
        isShowingWay = false;
    }
}
