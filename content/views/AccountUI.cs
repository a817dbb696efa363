using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

sealed class AccountView : WindowView<AccountUI>
{
    const float Width = 700, High = 100, Gap = 20;

    protected override RectNode Make() => View(
        Dark(),
        Window("Ui.Account", 840, "BtnClose",
            Text("Ui.AccountInfo", Style.Body, Width, 3),
            Inset(Width, 110, Text(Live("CodeTxt", "K7QF-3MXW-9TPA-2ZRD-HB4E"), Style.Value, Width - 60)),
            Across(Gap,
                Button(Hue.Sky, "Ui.Copy", 256, 112).Called("BtnCopy"),
                Button(Hue.Leaf, "Ui.AccountUse", Width - 256 - Gap, 112).Called("BtnUse")),
            Text("Ui.CodeOther", Style.Body, Width, 2),
            Across(Gap, Field("Ui.CodeHint", Width - High - Gap), IconButton(Hue.Leaf, "ic_tick", High).Called("BtnOther")),
            Group(Width, 76, Link("Ui.AccountNone", Width, 76).Called("BtnGuest"), Link("Ui.DeleteAccount", Width, 76).Called("BtnDelete").Off())));
}
