using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>One bright spot in the dark, a hand at it, and a sentence beside it.</summary>
sealed class ItemTipView : WindowView<ItemTipUI>
{
    const float Reach = 240;

    protected override RectNode Make() => View(
        Hole("ReverseRect"), Pointing(),
        Group(760, 170, Talk(Live("InfoText", "Clears one set for you."), 760), CloseButton(84).AtTopRight(-24, -28).Called("BtnClose").Off())
            .At(0, 330).Called("TalkBg"));

    static RectNode Pointing()
    {
        var (ring, hand) = (Picture("ring", 270).Called("CycleImg"), Hand().Called("Finger"));
        var both = Group(10, 10, ring, hand).Having(new WhiteHand { handImg = hand, cycleImg = ring.Get<Image>() });
        return Group(10, 10, both, TouchOf(both, Reach, Reach).Called("Btn"), TouchOf(both, Reach, Reach).Called("HandBtn").Off())
            .Called("Hand");
    }
}
