using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>
/// What can be shown before anything is loaded, also when nothing can be loaded. No table is there yet, so code brings all words.
/// </summary>
static class StartViews
{
    public static IEnumerable<Piece> All { get; } =
    [
        Piece.Template("UI/ConfirmUI", Confirm),
        Piece.Template("UI/LoadingUI", Loading),
    ];

    /// <summary>A question with two answers, or a message with one.</summary>
    static RectNode Confirm() => Outlets.Name(View(
        Dark().Having(new Button()).Called("beside"),
        Notice(Hue.Lagoon, 900, Group(0, 6), Group(300, 250, Group(0, 0).AtBottom(0).Called("subject")).Off(),
            Text(Live("content", "Shall we go on?"), 58, 740, 2).Tall(), Group(0, 10),
            Across(30,
                Button(Hue.Sky, Live("no", "No"), 370, 140).Called("btnFalse"),
                Button(Hue.Leaf, Live("yes", "Yes"), 370, 140).Called("btnTrue"),
                Button(Hue.Leaf, Live("ok", "OK"), 460, 140).Called("btnReconnect").Off()))),
        typeof(ConfirmTips), "btnTrue", "btnFalse", "btnReconnect", "content", "subject", "beside");

    static RectNode Loading() => View(Dark(), Spinner());
}
