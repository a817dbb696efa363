namespace Varnlake.UI.MainMenu;

// The button of the star exchange.
public sealed partial class MainUI
{
    [Part] Button BtnStarX;
    [Part] Label StarXTxt;
    [Part] Node StarXRed;

    Entry StarExchange => new(BtnStarX, () => UIQueueManager.Instance.Show<StarConvertUI>(), () =>
    {
        Events.BeginStarXWeek();
        Show(BtnStarX, Events.HasStarXOffer, StarXTxt, ActControl.I.GetStarXLeftTime(), StarXRed, Events.IsStarXCanGet);
    });
}
