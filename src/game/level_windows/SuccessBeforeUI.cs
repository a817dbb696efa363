#pragma warning disable CS0169 // Its view is there, its work is not.

namespace Varnlake.UI.MainMenu;

/// <summary>The shout after the last match.</summary>
public sealed class SuccessBeforeUI : BaseUI
{
    [Part] Button BtnDirect;
    [Part] RectNode Top, Tittle;
    [Part] Node Ribbon;
}
