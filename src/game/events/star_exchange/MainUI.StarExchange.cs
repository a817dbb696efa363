namespace Varnlake.UI.MainMenu;

// The button of the star exchange.
public sealed partial class MainUI
{
    [Part] Button BtnStarX;
    [Part] Label StarXTxt;

    Entry StarExchange => new(BtnStarX, () => UIQueueManager.Instance.Show<StarConvertUI>(), () =>
    {
        Events.BeginStarXWeek();
        Show(BtnStarX, Events.HasStarXOffer, StarXTxt, ActControl.I.GetStarXLeftTime(), Events.IsStarXCanGet);
    });
}
