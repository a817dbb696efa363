namespace Varnlake.UI.MainMenu;

// The car race before a level.
public partial class AheadUI
{
    /// <summary>Round the letters on its orange panel.</summary>
    static readonly Color RaceEdge = Color.Parse("8A3606");

    Notice TellBarrierRace() =>
        new("BarrierTittle", ShowBarrierRace, ActControl.I.GetBarrierLeftTime, StartBarrierRace, OpenBarrierRace, "Ui.CarInfo");

    void ShowBarrierRace()
    {
        const string Flag = "Cross";
        foreach (var words in (Label[])[TxtBottomTitle, TxtBottomTime, TxtGameTips]) words.Style = words.Style with { Line = RaceEdge };
        ImgBottomBg.SetSprite("Bottom2", "ahead");
        if (!Events.IsBarrierRacing) ShowWayIn(Flag);
        else if (Events.CheckBarrierEnd()) ShowResult(Events.HasBarrierPrize, Flag);
        else ShowRacers();
    }

    private protected void ShowRacers()
    {
        var racers = Events.GetSortBarrierPlayerList().OrderBy(racer => racer.isPlayer).ThenBy(racer => racer.rank).ToList();
        ShowRows(racers.Count, (row, i) =>
        {
            var (racer, person) = (racers[i], ActMode.PersonOf(racers[i]));
            row.SetData(racer.isPlayer, i, racer.rank, person.name, racer.currentLevel, person.area, false, Step, racers.Count);
        });
    }

    bool StartBarrierRace()
    {
        if (Events.IsBarrierRacing) return false;
        ReportJoining("Barrier", isOver: false);
        Events.JoinBarrier();
        ShowField(ShowRacers);
        Listen(GameEvent.BarrierRoom, ShowRacers);
        return true;
    }

    static void OpenBarrierRace()
    {
        if (Events.CheckBarrierEnd()) ReportJoining("Barrier", isOver: true);
        Events.QueueBarrierUI();
    }
}
