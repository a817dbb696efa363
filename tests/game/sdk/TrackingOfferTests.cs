/*
 * Checks the offer that rewards the player for allowing tracking: what it shows for each
 * TrackState, and that the reward comes once.
 */
using Varnlake.Tests.Core;

namespace Varnlake.Tests.Sdk;

public sealed class TrackingOfferTests : SavedGameTest
{
    int rewards;

    IDFAMono Offer(int leave)
    {
        AppInfoManager.Instance.TrackState = leave;
        // Each button gets its own node, because the offer shows and hides them separately.
        static Button Make() => new RectNode { With = { new Button() } }.Get<Button>()!;
        var offer = new IDFAMono { btnOpenIDFA = Make(), btnReceiveAward = Make(), objReceiveTips = new Node("tip") };
        offer.ReceiveAwardCallBack = () => rewards++;
        new Node("offer").Add(offer);
        Engine.StepFor(.1);
        return offer;
    }

    /// <summary>
    /// One digit each for the open button, the award button and the tip; 1 means visible.
    /// </summary>
    static string Seen(IDFAMono offer) =>
        string.Concat(new[] { offer.btnOpenIDFA!.Node, offer.btnReceiveAward!.Node, offer.objReceiveTips! }.Select(p => p.Active ? '1' : '0'));

    [Theory]
    [InlineData(0, "100")]
    [InlineData(-1, "100")]
    [InlineData(1, "010")]
    [InlineData(2, "000")]
    public void It_shows_what_there_is_to_do(int leave, string expected) => Assert.Equal(expected, Seen(Offer(leave)));

    [Fact]
    public void Whoever_allows_it_now_is_rewarded_once_and_for_all()
    {
        var offer = Offer(0);
        AppInfoManager.Instance.TrackState = 1;
        Engine.StepFor(2.1);
        Assert.Equal((1, "001"), (rewards, Seen(offer)));
        Engine.StepFor(3);
        // State 2 alone shows nothing, but after the reward even a new offer shows the tip and
        // pays nothing more.
        Assert.Equal((1, "001"), (rewards, Seen(Offer(2))));
        Assert.False(IDFAHelper.RefreshIDFAEnterState());
    }
}
