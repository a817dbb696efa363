namespace Varnlake;

/// <summary>How the player's shop looks, and the looks on offer.</summary>
[ModelRegister("Varnlake")]
public sealed partial class ThemeMode : RecordMode<SkinData>
{
    const int EditionTheme = 12;

    protected override string OldKey => "SkinModel";

    public SkinChangeType changeType = SkinChangeType.Theme;

    public ConfigTable<SkinComboConfig> dicTheme => Tables.dicSkinCombo;

    public override void UpdateDataCallBack(string text)
    {
        base.UpdateDataCallBack(text);
        var isNew = ThemeList.Count == 0;
        SyncThemes();
        if (isNew && Player is { IsIOS: true } player && !player.GetDesignMode()) OpenAll();
    }

    /// <summary>What is worn and what is paid for. New looks come with a new version of the game.</summary>
    protected internal override string PlayedIn(string text) => JsonText.ReadObject<SkinData>(text) is not { } data ? "" : string.Join(' ',
    [
        data.wallID, data.floorID, data.slotID, data.baseID, data.widgetID, data.effectID, data.themeID,
        .. data.themeList.Where(look => look is { get: not Theme.Free, cost: 0 }).Select(look => look.id),
    ]);

    // ---- what is chosen; every choice is saved

    public int WallID { get => Data.wallID; set => Choose(ref Data.wallID, value); }
    public int FloorID { get => Data.floorID; set => Choose(ref Data.floorID, value); }
    public int SlotID { get => Data.slotID; set => Choose(ref Data.slotID, value); }
    public int BaseID { get => Data.baseID; set => Choose(ref Data.baseID, value); }
    public int WidgetID { get => Data.widgetID; set => Choose(ref Data.widgetID, value); }
    public int EffectID { get => Data.effectID; set => Choose(ref Data.effectID, value); }

    public int ThemeID
    {
        get => Data.themeID;
        set
        {
            // A gift that the player has put on is taken: nobody hands it over later.
            if (ThemeList.Find(theme => theme.id == value) is { get: Theme.Free } gift) gift.cost = 0;
            Choose(ref Data.themeID, value);
        }
    }

    void Choose(ref int piece, int id)
    {
        piece = id;
        OnSave();
    }

    // ---- what the field shows

    public int CurrentWallRes => GetWallResByID(Current(look => look.wall, WallID));
    public int CurrentFloorRes => GetFloorResByID(Current(look => look.floor, FloorID));
    public int CurrentSlotRes => GetSlotResByID(Current(look => look.slot, SlotID));
    public int CurrentBaseRes => GetBaseResByID(Current(look => look.baseboard, BaseID));
    public int CurrentEffectRes => GetEffectResByID(Current(look => look.effect, EffectID));
    public int[] CurrentWidgetRes => GetWidgetResByID(Current(look => look.widget, WidgetID));

    public int GetWallResByID(int id) => Find(Tables.dicWallPaper, id).res;
    public int GetFloorResByID(int id) => Find(Tables.dicFloorPaper, id).res;
    public int GetSlotResByID(int id) => Find(Tables.dicSlotPaper, id).res;
    public int GetBaseResByID(int id) => Find(Tables.dicBasePaper, id).res;
    public int GetEffectResByID(int id) => Find(Tables.dicEffectPaper, id).res;
    public int[] GetWidgetResByID(int id) => Find(Tables.dicWidgetPaper, id).res;

    public SkinComboConfig GetThemeConfig(int id) => Find(dicTheme, id);

    /// <summary>The look that a level wears whatever the player has chosen.</summary>
    /// <param name="id">As the level's table has it; empty for the player's own.</param>
    public SkinComboConfig GetThemeOfLevel(string id) => GetThemeConfig(int.TryParse(id, out var number) ? number : ThemeID);

    /// <summary>What there is no more is the first of its kind: nobody's shop stays closed for it.</summary>
    static T Find<T>(ConfigTable<T> table, int id) where T : BaseConfig, new() =>
        table.GetValueOrDefault(id) ?? table.Values.FirstOrDefault() ?? new T();

    int Current(Func<SkinComboConfig, int> piece, int single) =>
        changeType == SkinChangeType.Theme ? piece(GetThemeConfig(ThemeID)) : single;

    /// <summary>Shows a look on the field. Choosing it is another matter.</summary>
    public void SetSceneByTheme(SkinComboConfig look)
    {
        MsgDispatcher.SendMessage(GameEvent.OnChangeWall, GetWallResByID(look.wall));
        MsgDispatcher.SendMessage(GameEvent.OnChangeFloor, GetFloorResByID(look.floor));
        MsgDispatcher.SendMessage(GameEvent.OnChangeSlot, GetSlotResByID(look.slot));
        MsgDispatcher.SendMessage(GameEvent.OnChangeBase, GetBaseResByID(look.baseboard));
        MsgDispatcher.SendMessage(GameEvent.OnChangeEffect, GetEffectResByID(look.effect));
        MsgDispatcher.SendMessage(GameEvent.OnChangeWidget, GetWidgetResByID(look.widget));
    }

    // ---- the record follows the table

    /// <summary>What was paid is kept by the place in the table.</summary>
    void SyncThemes()
    {
        var known = ThemeList;
        ThemeList = [.. dicTheme.Values.Select((look, i) => new Theme
        {
            id = look.id,
            level = look.level,
            get = look.get,
            cost = known.ElementAtOrDefault(i)?.cost ?? look.cost,
        })];
    }

    /// <summary>An edition in which nothing is sold.</summary>
    void OpenAll()
    {
        Data.wallList.AddRange(Tables.dicWallPaper.Keys);
        Data.floorList.AddRange(Tables.dicFloorPaper.Keys);
        Data.slotList.AddRange(Tables.dicSlotPaper.Keys);
        foreach (var theme in ThemeList) theme.cost = 0;
        ThemeID = EditionTheme;
    }
}
