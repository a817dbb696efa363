namespace Varnlake.UI.MainMenu;

// Boosters that cost nothing for a while: which ones, and how long still.
public sealed partial class MainUI
{
    [Part("Free_", 3)] Node[] FreeBoosters;
    [Part("FreeTxt_", 3)] Label[] FreeTxts;

    void ShowFreeBoosters()
    {
        for (var i = 0; i < GameMode.ChosenBefore.Length; i++)
        {
            var isFree = Events.IsFree(GameMode.ChosenBefore[i]);
            FreeTxts[i].Text = Events.GetFreeTime(GameMode.ChosenBefore[i]);
            if (FreeBoosters[i].Active == isFree) continue;
            FreeBoosters[i].Active = isFree;
            if (isFree) FreeBoosters[i].Pop();
        }
    }
}
