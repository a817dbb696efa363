namespace Varnlake.UI.MainMenu;

// The short race before a level.
public partial class AheadUI
{
    Notice TellLightning() => new("LightUI_Tog", ShowLightning, LightningTime, StartLightning, OpenLightning, "Ui.LightInfo");

    void ShowLightning()
    {
        FollowLightning();
        if (Race.Lightning.IsOver) ShowLightningResult();
        else if (Events.IsOpenLightning != LightningType.normal) ShowWayIn("Lightning");
        else ActControl.I.ToServer_SendRanklRequestData(ActivitySystem.Lightning, oldDataFlag: false);
    }

    void FollowLightning() => Listen(GameEvent.INITRANK, args =>
    {
        if (args is not [ActivitySystem.Lightning, GetRankinglRequestData ranking, ..] || Events.IsOpenLightning != LightningType.normal) return;
        if (PnlStart.Active) ShowField(() => ShowLightningRank(ranking.data));
        else ShowLightningRank(ranking.data);
    });

    void ShowLightningResult() => ShowResult(Race.Lightning.HasChest, "Lightning");

    string LightningTime()
    {
        var race = Race.Lightning;
        var left = Events.IsOpenLightning == LightningType.normal ? race.TimeLeft : race.TimeToJoin;
        // It may have ended before the player's eyes.
        if (race.IsOver && !PnlStart.Active) ShowLightningResult();
        return left;
    }

    /// <summary>Of a room full of players those around this one, who can be passed next.</summary>
    void ShowLightningRank(GetRankinglRequestData.Data ranking)
    {
        if (PnlStart.Active || hasRun) return;
        if (ranking.list.Count == 0)
        {
            ShowNobody();
            return;
        }
        var (all, room) = (ranking.list, Places.Length);
        var first = Math.Clamp(all.FindIndex(entry => entry.no == ranking.no) - room / 2, 0, Math.Max(0, all.Count - room));
        var near = all.Skip(first).Take(room).ToList();
        // Each stands where he is: the race's own page shows whom the player has passed.
        ShowRows(near.Count, (row, i) =>
        {
            var (racer, isPlayer) = (near[i], near[i].no == ranking.no);
            row.SetData(isPlayer, i, i, isPlayer ? Ranking.LocalPerson.name : racer.name, racer.score,
                isPlayer ? Ranking.LocalPerson.area : racer.country, true, Step, near.Count, first);
        });
    }

    /// <summary>Who else is in it comes with the answer of the server. Until then there is nothing more to press.</summary>
    bool StartLightning()
    {
        if (Race.Lightning.IsOver) return false;
        ReportJoining("LightMatch", isOver: false);
        Player.Solename ??= Ranking.LocalPerson.name;
        Race.Lightning.Seen = null;
        ActControl.I.ToServer_SendTimeRequestData(ActivitySystem.Lightning);
        BtnJoin.Interactable = false;
        After(Settings.NotNewPopTime, () =>
        {
            BtnJoin.Interactable = true;
            if (Events.IsOpenLightning != LightningType.normal) TellHere("Ui.NoServer");
        }, gameTime: false);
        return true;
    }

    static void OpenLightning()
    {
        UIQueueManager.Instance.Show<ThunderRewardUI>();
        ReportJoining("LightMatch", isOver: true);
    }
}
