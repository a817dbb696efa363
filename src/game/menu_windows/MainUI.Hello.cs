using System.Collections;

namespace Varnlake.UI.MainMenu;

// What has come to the menu says hello, once and without a window: it hops among stars, and a hand points at it.
public sealed partial class MainUI
{
    const int FirstGift = 3;

    /// <summary>So many levels later nobody needs to be told.</summary>
    const int StaysNew = 10;

    [Part] RectNode Hand;

    IEnumerator SayHello()
    {
        (Node? Part, int Since)[] all = [(Gift, FirstGift), (BtnSavingPot.Node, Settings.SavingPotOpen + 1), (BotTagUI.RankTab, Settings.OpenRankLevel)];
        foreach (var (part, since) in all)
        {
            var isNew = Player.Level >= since && Player.Level < since + StaysNew;
            if (!isNew || part is not RectNode { IsActive: true } news || !Game.popModel.IsFirstHello(news.Name)) continue;
            yield return Wait.Until(() => IsInFront && UIQueueManager.Instance.IsFree && Module.GetUI<ItemTipUI>() == null);
            if (IsOnTheWay) yield break;
            Game.popModel.KeepHello(news.Name);
            Effects.Show(EffectParams.Stars, news);
            Point(news);
            for (var hop = 0; hop < 2; hop++)
            {
                news.Kick(1.3f);
                yield return Wait.Seconds(.7f);
            }
            // One of them is enough for a visit.
            yield break;
        }
    }

    /// <summary>Over the tabs, too.</summary>
    void Point(RectNode part)
    {
        const double Taps = .35, Stays = 1.6;
        var hand = (RectNode)Hand.Copy(Game.TipUIRoot);
        var spot = part.Spot(Game.TipUIRoot!);
        (hand.Active, hand.Anchored) = (true, spot);
        // It comes from the middle of the screen.
        var side = spot.X > 0 ? -1 : 1;
        hand.LocalScale = new Vector3(side, 1, 1);
        hand.Pop(.2);
        AtEnd(() =>
        {
            if (hand.Exists()) hand.Destroy();
        });
        hand.SlideTo(spot + new Vector2(26 * side, -26), Taps).Endless(backAndForth: true);
        hand.Need<CanvasGroup>().FadeTo(0, .2).Delay(Stays).Then(hand.Destroy);
    }
}
