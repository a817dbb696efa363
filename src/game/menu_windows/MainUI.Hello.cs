using System.Collections;

namespace Varnlake.UI.MainMenu;

// What has come to the menu says hello, once and without a window: it hops among stars.
public sealed partial class MainUI
{
    const int FirstGift = 3;

    /// <summary>So many levels later nobody needs to be told.</summary>
    const int StaysNew = 10;

    IEnumerator SayHello()
    {
        (Node? Part, int Since)[] all =
            [(Gift, FirstGift), (BtnSavingPot.Node, Settings.SavingPotOpen + 1), (BotTagUI.RankTab, Settings.OpenRankLevel),
                (StarExchange.Button.Node, Settings.StarXLevel), (GiftChain.Button.Node, Settings.TreasureLevel)];
        foreach (var (part, since) in all)
        {
            var isNew = Player.Level >= since && Player.Level < since + StaysNew;
            if (!isNew || part is not { Active: true } || !Game.popModel.IsFirstHello(part.Name)) continue;
            if (InSight(part) is not RectNode { IsActive: true } news) continue;
            yield return Wait.Until(() => IsAtRest);
            if (IsOnTheWay) yield break;
            Game.popModel.KeepHello(part.Name);
            Effects.Show(EffectParams.Stars, news);
            // The tabs leave before the menu does.
            for (var hop = 0; hop < 2 && news.Exists(); hop++)
            {
                news.Kick(1.3f);
                yield return Wait.Seconds(.7f);
            }
            // One of them is enough for a visit.
            yield break;
        }
    }
}
