using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>
/// What the deletion of an account goes through. A screen that lies has less height, and more room for words.
/// </summary>
static class LoginOutView
{
    public static RectNode Make(bool isUpright) => Outlets.Name(View(
        Dark(),
        isUpright
            ? Terms(740, Tips(740, 2, 16), Agree(740), Policy(), Next(740))
            : Terms(1300, Tips(1300, 1, 24), Across(40, Agree(740), Next(520)), Policy()),
        Message("confirmPanel1", "friend", "Ui.DeleteAsk",
            Button(Hue.Leaf, "Ui.Cancel", 360).Called("BtnConfirmPanel1Cancel"),
            Button(Hue.Coral, "Ui.Next", 360).Called("BtnConfirmPanel1True")),
        Message("confirmPanel2", "heart_lost", "Ui.DeleteLast",
            Button(Hue.Leaf, "Ui.Cancel", 360).Called("BtnConfirmPanel2Cancel"),
            Button(Hue.Coral, "Ui.Delete", 360).Called("BtnConfirmPanel2Logout")),
        Message("LogoutSuc", "thing_privacy", "Ui.DeleteDone", Button(Hue.Leaf, "Ui.Quit", 460).Called("BtnQuitGame")),
        Message("LogoutFail", "thing_save", "Ui.DeleteFail", Button(Hue.Leaf, "Sure", 460).Called("BtnLogoutFailClose")),
        Group(0, 0, Dark(), Spinner()).Stretch().Called("LoginUIRoot").Off())
            .Having(new LoginOutUI()),
        typeof(LoginOutUI));

    static RectNode Terms(float width, params Node[] rows) =>
        Window("Ui.DeleteAccount", width + 140, "BtnCancel", rows).Called("LogoutProtocolPanel");

    static RectNode Tips(float width, int lines, float gap)
    {
        RectNode Tip(string icon, string words) => Row(width, lines * 50 + 36,
            Group(96, 92, Picture(icon, lines * 16 + 60)).AtLeft(18, 2),
            Text(words, Style.Body, width - 156, lines).Align(TextAlign.Left).AtLeft(130, 2));
        return Down(gap,
            Tip("thing_save", "Ui.DeleteTip1"), Tip("pig", "Ui.DeleteTip2"), Tip("friend", "Ui.DeleteTip3"))
            .Called("TipsgGroup");
    }

    static RectNode Agree(float width) => TickBox("Ui.DeleteAgree", width).Called("ToggleChoise");

    static RectNode Policy() => Link("Ui.Privacy", 340).Called("Btnyszc");

    /// <summary>Gray until there was time to read.</summary>
    static RectNode Next(float width)
    {
        var wait = Button(Hue.Gray, Live("LogoutTimerText", "Delete account(15)"), width).Called("LogoutTimer");
        wait.Get<Button>()!.Interactable = false;
        return Group(width, wait.Height, wait, Button(Hue.Coral, "Ui.DeleteAccount", width).Called("BtnLogout").Off());
    }

    static RectNode Message(string name, string picture, string words, params Node[] buttons) =>
        Notice(Hue.Lagoon, 880, 800,
            Picture(picture, 190).AtTop(196),
            Text(words, 46, 740, 3).AtTop(400),
            Across(30, buttons).AtBottom(76)).Called(name).Off();
}
