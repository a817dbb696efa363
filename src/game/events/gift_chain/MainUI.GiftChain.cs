namespace Varnlake.UI.MainMenu;

// The button of the gift chain.
public sealed partial class MainUI
{
    [Part] Button BtnContinuousExchange;
    [Part] Label TxtContinuousExchangeTime;
    [Part] Node ChainRed;

    Entry GiftChain => new(BtnContinuousExchange, () => UIQueueManager.Instance.Show<ContinuousExchangeUI>(), () =>
        Show(BtnContinuousExchange, IsGiftChainOpen || !Player.GetDesignMode(), TxtContinuousExchangeTime,
            ActControl.I.GetContinuousExchangeLeftTime(), false, ChainRed, PopMode.IsGiftFree), Settings.TreasureLevel);

    static bool IsGiftChainOpen => Player.Level >= Settings.TreasureLevel && ActControl.I.IsContinuousExchangeTimeOpen()
        && Player.ContinuousExchangekey < Tables.dicContinuousExchange.Count;
}
