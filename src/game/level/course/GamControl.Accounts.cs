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
        UIModule.Close<GameSetUI>();
        // The first level may just have shown its moves.
        UIModule.Close<TipAddUI>();
        GoBackHome();
    }
}
