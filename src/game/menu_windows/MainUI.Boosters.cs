namespace Varnlake.UI.MainMenu;

// Boosters that cost nothing for a while: which ones, and how long still.
public sealed partial class MainUI
{
    static readonly PropType[] Timed = [PropType.Magnet, PropType.AddTime, PropType.AddStar];

    [Part("Free_", 3)] Node[] FreeBoosters;
    [Part("FreeTxt_", 3)] Label[] FreeTxts;

    void ShowFreeBoosters()
    {
        for (var i = 0; i < Timed.Length; i++)
        {
            var isFree = Events.IsFree(Timed[i]);
            FreeTxts[i].Text = Events.GetFreeTime(Timed[i]);
            if (FreeBoosters[i].Active == isFree) continue;
            FreeBoosters[i].Active = isFree;
            if (isFree) FreeBoosters[i].Pop();
        }
    }
}
