using Varnlake.UI.MainMenu;

namespace Varnlake;

// Things that explain themselves where they are, in the first level that has them.
public sealed partial class BoxContent
{
    void TellNews()
    {
        const double LookAgain = .3;
        if (!Player.IsLevelNormal || RackControl!.IsHolding) return;
        if (isUsingManet || GamControl.I.GameState != GameState.Gaming)
        {
            view!.Later(LookAgain, TellNews);
            return;
        }
        if (IsFirst(static level => level.blind > 0) && Board?.Reachable.FirstOrDefault(good => good.isBlind) is { } masked)
            Tell("Ui.NewMask", masked.EffectPos);
        if (IsFirst(static level => level.blindCount > 0) && Board?.slotList.Find(rack => rack.IsBlindBox) is { } box)
            Tell("Ui.NewBox", box.Node.Position);

        void Tell(string text, Vector3 at) => Windows.GetUI<GameUI>()?.TellNews(text, CalWorldPositionToLocalRect(null, at));
    }

    static bool IsFirst(Func<LvAConfig, bool> has) =>
        ConfigMgr.Instance.dicLvA.Values.Where(has).MinBy(static level => level.id)?.id == Player.Level;

    internal static void EndNews() => Windows.GetUI<GameUI>()?.EndNews();
}
