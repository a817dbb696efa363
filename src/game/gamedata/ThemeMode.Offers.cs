namespace Varnlake;

/// <summary>What the player owns, and what may be offered.</summary>
partial class ThemeMode
{
    public List<int> WallList { get => Data.wallList; set => Data.wallList = value; }
    public List<int> FloorList { get => Data.floorList; set => Data.floorList = value; }
    public List<int> SlotList { get => Data.slotList; set => Data.slotList = value; }
    public List<Theme> ThemeList { get => Data.themeList; set => Data.themeList = value; }

    // ---- whole looks

    /// <summary>As it is now. Progress from another device replaces all of them, so that windows keep numbers only.</summary>
    public Theme GetTheme(int id) => ThemeList.First(theme => theme.id == id);

    /// <summary>A price that has come down since is taken over.</summary>
    public bool CheckThemeOpen(Theme theme)
    {
        if (theme.get == Theme.Free || theme.cost <= 0) return true;
        theme.cost = Math.Min(theme.cost, GetThemeConfig(theme.id).cost);
        return false;
    }

    /// <summary>The look at this place is still to be won: not owned, or a gift that was neither taken nor put on.</summary>
    public bool IsStillToPay(int place) => ThemeList.ElementAtOrDefault(place) is { cost: > 0 } look && look.id != ThemeID;

    /// <summary>A gift that a level ahead of the player brings. Nobody has it before.</summary>
    public bool IsStillToCome(Theme look) => look is { get: Theme.Free, cost: > 0 } && look.id != ThemeID
        && Tables.dicLvA.Values.Any(level =>
            level.id > Player.OfferLevel && level.skin is [var place, ..] && ThemeList.ElementAtOrDefault(place) == look);

    public bool IsThemeFull => ThemeList.TrueForAll(theme => theme.cost <= 0);
    public bool IsFull => IsWallFull && IsFloorFull && IsSlotFull && IsThemeFull;

    /// <summary>The player has the coins for one that he doesn't own. Else its price would only annoy him.</summary>
    internal bool CanBuyAny => ThemeList.Exists(theme => !CheckThemeOpen(theme) && IsInReach(theme));

    /// <summary>Whoever has bought a look since the start of the program doesn't want to hear of another one for some levels.</summary>
    internal bool CanOfferAny => CanBuyAny && Player.Level - boughtAt > 5;
    int boughtAt = -100;

    static bool IsInReach(Theme theme) => theme.get == Theme.ForCoins && theme.cost <= Player.Coin;

    /// <summary>Up to three that are not open yet, best two for videos and one for coins. Dear ones only if the player can buy none.</summary>
    public List<Theme> GetThreeGoods()
    {
        var closed = ThemeList.FindAll(theme => !CheckThemeOpen(theme));
        return DataHelpTool.DrawThree(closed.FindAll(theme => theme.get == Theme.ForVideos),
            closed.FindAll(CanBuyAny ? IsInReach : theme => theme.get == Theme.ForCoins));
    }

    public void ReportBuyTheme(int id, bool isForCoins)
    {
        boughtAt = Player.Level;
        ReportManager.Instance.OnNewEvent(new item_cost
        {
            game_name = "VL_mode",
            activity_name = "BuyTheme",
            item_id = id,
            activity_param1 = isForCoins ? "Coin" : "AD",
        });
    }

    // ---- single pieces

    public bool CheckOpen(SkinType kind, int id) => kind switch
    {
        SkinType.Wall => WallList.Contains(id),
        SkinType.Floor => FloorList.Contains(id),
        SkinType.Slot => SlotList.Contains(id),
        _ => true,
    };

    public bool IsWallFull => GetCloseList_Wall().Count == 0;
    public bool IsFloorFull => GetCloseList_Floor().Count == 0;
    public bool IsSlotFull => GetCloseList_Slot().Count == 0;

    public List<WallPaperConfig> GetCloseList_Wall() => Closed(Tables.dicWallPaper, WallList);
    public List<FloorPaperConfig> GetCloseList_Floor() => Closed(Tables.dicFloorPaper, FloorList);
    public List<SlotPaperConfig> GetCloseList_Slot() => Closed(Tables.dicSlotPaper, SlotList);

    /// <summary>Any one that is missing; false when there is none.</summary>
    public bool AddSkin_Wall() => AddAny(GetCloseList_Wall(), WallList, GameEvent.AddSkin_Wall);
    public bool AddSkin_Floor() => AddAny(GetCloseList_Floor(), FloorList, GameEvent.AddSkin_Floor);
    public bool AddSkin_Slot() => AddAny(GetCloseList_Slot(), SlotList, GameEvent.AddSkin_Slot);

    static List<T> Closed<T>(ConfigTable<T> pieces, List<int> owned) where T : SkinPiece =>
        [.. pieces.Values.Where(piece => !owned.Contains(piece.id))];

    static bool AddAny<T>(List<T> closed, List<int> owned, string message) where T : SkinPiece
    {
        if (closed.Count == 0) return false;
        var piece = closed[DataHelpTool.Range(0, closed.Count)];
        owned.Add(piece.id);
        MsgDispatcher.SendMessage(message, piece);
        return true;
    }
}
