using Varnlake.UI.MainMenu;

namespace Varnlake;

// The player may have gone on with another computer. What comes from there comes at any moment.
public sealed partial class GamControl
{
    /// <summary>The player's level when the field was made.</summary>
    int fieldLevel;

    /// <summary>The level on the screen is behind the player now: the menu has the one that is next.</summary>
    void LeaveOldLevel()
    {
        if (IsInTheMainUI || GameState == GameState.Success || Player.Level == fieldLevel) return;
        // What has come up over it speaks of that level, and some would sell something for it.
        foreach (var window in UIModule.UIList.Values.Where(IsOfLevel).ToArray()) UIModule.CloseForName(window.GetType().Name);
        GoBackHome();
    }

    static bool IsOfLevel(BaseUI window) =>
        window is TipAddUI or ItemTipUI or TurnamentAddUI or DimmedUI || window.StandsAlone && window is not AccountUI;
}
