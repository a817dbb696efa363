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
        // What costs a video can wait.
        var hasStars = Events.IsStarXCanGet && Player.GetStarXChestConfigByID(Events.StarXID).itemvalue == 0;
        Show(BtnStarX, Events.HasStarXOffer, StarXTxt, ActControl.I.GetStarXLeftTime(), false, StarXRed, hasStars);
    }, Settings.StarXLevel);
}
