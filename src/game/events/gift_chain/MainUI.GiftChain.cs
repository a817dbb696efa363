namespace Varnlake.UI.MainMenu;

// The button of the gift chain.
public sealed partial class MainUI
{
    static bool IsGiftChainOpen => Player.Level >= Settings.TreasureLevel && ActControl.I.IsContinuousExchangeTimeOpen()
        && Player.ContinuousExchangekey < Tables.dicContinuousExchange.Count;
}
