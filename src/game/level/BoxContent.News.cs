using Varnlake.UI.MainMenu;

namespace Varnlake;

// Things that explain themselves where they are, in the first level that has them.
public sealed partial class BoxContent
{
    const double LookAgain = .3;

    /// <summary>Seconds for those who play on without a look at it.</summary>
    const double Missed = 14;

    /// <summary>And for a few words in the midst of play.</summary>
    const double Told = 6;

    /// <summary>From the middle of a thing: a hand comes from there, up to its lower edge, so that the thing itself can be seen.</summary>
    static readonly Vector2 Below = new(0, -140), Edge = new(0, -45);

    int levelOfLook;
    bool hasToldHatched;

    void TellNews()
    {
        if (!Player.IsLevelNormal) return;
        if (AreBoostersOnField || Game.GameState != GameState.Gaming || IsCovered || ExplainClocks())
        {
            view!.Later(LookAgain, TellNews);
            return;
        }
        TellLook();
        TellLives();
        if (IsFirst(static level => level.uiHard == 1)) Windows.GetUI<GameUI>()?.TellNewsOfFlame("Ui.FlameNews");
        if (IsFirst(static level => level.sizeList.Skip(1).Any(kinds => kinds > 0))) TellPair();
        TellThings();
    }

    bool IsBoosterAtWork => isUsingManet || stickBusy;

    /// <summary>Those chosen before the level still fly about. The magnet takes its goods with it on its way out.</summary>
    bool AreBoostersOnField => IsBoosterAtWork || Magnet!.Active || Windows.GetUI<GameUI>() is { IsReceiving: true };

    /// <summary>One thing is explained after the other.</summary>
    static bool IsCovered =>
        Game.UIModule.IsGameCovered || Windows.GetUI<StepAddUI>() is { } goals && (!goals.IsViewReady || goals.IsBeforeLevel);

    void TellThings()
    {
        if (RackControl!.IsHolding)
        {
            view!.Later(LookAgain, TellThings);
            return;
        }
        if (board!.slotList.Find(rack => rack.HasShutter) is { } closing) TellShutter(closing);
        if (BringsFirstEggs && Board?.Eggs.FirstOrDefault() is { } egg)
        {
            PointAt("Ui.EggNews", OnDisplay(egg.EffectPos));
            Windows.GetUI<GameUI>()?.KeepNews(Missed);
        }
        if (IsFirst(static level => level.chain > 0) && board.slotList.Find(rack => rack.isChain) is { } chained)
        {
            Windows.GetUI<GameUI>()?.TellNews("Ui.NewChain");
            view!.Rattle(chained);
        }
        LookForChainShow();
        if (IsFirst(static level => level.blind > 0)) TellMask();
        if (IsFirst(static level => level.blindCount > 0) && Board?.slotList.Find(rack => rack.IsBlindBox) is { } box)
            PointAt("Ui.NewBox", OnDisplay(box.Node.Position));
        // No hand: it would point at a place that the rack has left.
        if (IsFirst(static level => level.slotMove > 0)) Windows.GetUI<GameUI>()?.TellNews("Ui.NewTrain");
        if (Player.Level == Player.CollectBgLevel) Windows.GetUI<GameUI>()?.TellNews("Ui.GoodsNews");
        if (!IsFirst(static level => level.slotFall == 1)) return;
        // High up: the hand reaches down from there, and the words stand below the racks.
        var lowest = board!.slotList.MinBy(rack => rack.mapPos.Y)!;
        PointAt("Ui.NewFall", OnDisplay(lowest.Node.ToWorld(new Vector3(0, BoxItem.Height / 3, 0))));
    }

    /// <summary>Some levels wear a look of their own. Who has chosen another hears that it is for them alone, but only once.</summary>
    void TellLook()
    {
        if (levelOfLook == Player.Level) return;
        levelOfLook = Player.Level;
        if (Player.GetLevelConfigByID(Player.Level).theme is not { Length: > 0 } number) return;
        var look = Looks.GetThemeOfLevel(number);
        if (look.id == Looks.ThemeID) return;
        var words = $"Ui.LevelLook_{look.id}";
        // Not every look has words of its own.
        Windows.GetUI<GameUI>()?.TellNews(new Lang(words).Value == words ? "Ui.LevelLook" : words);
    }

    /// <summary>The first one looks as if it were something else now.</summary>
    internal void TellHatched()
    {
        if (hasToldHatched || !BringsFirstEggs || Windows.GetUI<GameUI>() is not { HasNews: false } display) return;
        hasToldHatched = true;
        display.TellNews("Ui.HatchNews");
        EndSoon("Ui.HatchNews");
    }

    static bool BringsFirstEggs => IsFirst(static level => level.unlockItems.Any(kind => kind.Contains("Egg_")));

    /// <summary>Until now a lost level cost nothing.</summary>
    void TellLives()
    {
        if (!Events.HpOpen || Player.Level != Settings.HpReduceLevel) return;
        if (RackControl!.IsHolding) view!.Later(LookAgain, TellLives);
        else Windows.GetUI<GameUI>()?.TellNews("Ui.LifeNews");
    }

    /// <summary>
    /// The first rack ever that will close behind its last good, or just has. It comes in the midst of play, and goes by itself.
    /// </summary>
    void TellShutter(BoxItem rack)
    {
        const double SignHangs = .8;
        const int Beginner = 20;
        // A rack that rolls on would leave the bubble behind.
        if (Player.shutterTip || Player.Level > Beginner || !Player.IsLevelNormal || Glides) return;
        view!.Later(SignHangs, () =>
        {
            if (board!.IsWon || Player.shutterTip || Windows.GetUI<GameUI>() is not { HasNews: false }) return;
            Player.shutterTip = true;
            TellLonger("Ui.ShutterNews", OnDisplay(rack.Node.ToWorld(rack.SignPlace)));
        });
    }

    /// <summary>The first empty rack ever that should have gone, and is still there when the others have.</summary>
    void TellKept(BoxItem rack)
    {
        const double Gone = 1.5;
        if (Player.keptTip || Glides) return;
        view!.Later(Gone, Tell);

        void Tell()
        {
            if (Player.keptTip || rack is not { IsEmpty: true, isHide: false }) return;
            if (IsSomethingOn)
            {
                view!.Later(LookAgain, Tell);
                return;
            }
            Player.keptTip = true;
            // There is nothing in it that the hand could cover.
            TellLonger("Ui.KeptNews", OnDisplay(rack.Node.ToWorld(new Vector3(0, BoxItem.Height / 3, 0))));
            EndNewsWith("Ui.KeptNews", () => rack is { IsKept: true, isHide: false });
        }
    }

    /// <summary>In hard levels chains are what they look like.</summary>
    internal static bool HasChainShows => Player.CurrentLevelConfig.uiHard != 1;

    /// <summary>The first time that a locked rack has the sign of a show, as soon as nothing else is being explained.</summary>
    void LookForChainShow()
    {
        if (Player.chainShowTip || !HasChainShows || Glides || board!.slotList.Find(rack => rack.isChain) is not { } locked) return;
        if (IsSomethingOn || locked.chainItem?.Sign == null || !TellChainShow(locked)) view!.Later(LookAgain, LookForChainShow);
    }

    /// <returns>Whether there is a show.</returns>
    bool TellChainShow(BoxItem locked)
    {
        if (!SDKOpenFunction.VideoIsReady.IsOpen() || Windows.GetUI<GameUI>() == null) return false;
        Player.chainShowTip = true;
        // Neither on its goods nor on the words of the sign.
        TellBriefly("Ui.ChainShowNews", OnDisplay(locked.Node.ToWorld(new Vector3(0, -BoxItem.Height / 2, 0))));
        EndNewsWith("Ui.ChainShowNews", () => locked.isChain);
        return true;
    }

    /// <summary>Who wants to put something into a closed rack doesn't know what the sign means. In a duel the combo stands there.</summary>
    internal void TellShut(BoxItem rack)
    {
        if (rack is not { isHide: true, HasShutter: true } || Glides || Player.IsChampion) return;
        if (Windows.GetUI<GameUI>() is { HasNews: false }) TellBriefly("Ui.ShutNews", OnDisplay(rack.Node.Position));
    }

    /// <summary>In the midst of play nobody has to send it away.</summary>
    void TellBriefly(string text, Vector2 thing)
    {
        PointAt(text, thing);
        EndSoon(text);
    }

    /// <summary>What comes only once, and is easily missed.</summary>
    void TellLonger(string text, Vector2 thing)
    {
        PointAt(text, thing);
        Windows.GetUI<GameUI>()?.KeepNews(Missed);
        EndSoon(text, Missed);
    }

    void EndSoon(string text, double told = Told) => view!.Later(told, () =>
    {
        if (Windows.GetUI<GameUI>()?.Tells(text) == true) LetNewsGo();
    });

    /// <summary>The first ones may stand behind others.</summary>
    void TellMask()
    {
        if (board!.IsWon) return;
        if (IsSomethingOn || board.Reachable.FirstOrDefault(good => good.isBlind) is not { } masked) view!.Later(LookAgain, TellMask);
        else
        {
            var place = masked.slot;
            PointAt("Ui.NewMask", OnDisplay(masked.EffectPos));
            Windows.GetUI<GameUI>()?.KeepNews(Missed);
            EndNewsWith("Ui.NewMask", () => masked.slot == place);
        }
    }

    /// <summary>Nothing points at what isn't there any more.</summary>
    void EndNewsWith(string text, Func<bool> isThere) => view!.Later(LookAgain, () =>
    {
        if (Windows.GetUI<GameUI>() is not { } display || !display.Tells(text)) return;
        if (isThere()) EndNewsWith(text, isThere);
        else
        {
            display.KeepNews(0);
            LetNewsGo();
        }
    });

    /// <summary>Other news may have their hand on the field.</summary>
    bool IsSomethingOn =>
        IsBoosterAtWork || RackControl!.IsHolding || Game.GameState != GameState.Gaming || Windows.GetUI<GameUI>() is { HasNews: true };

    /// <summary>Of large goods two are a set: how they come together, or at least which ones are meant, while there is no room for it.</summary>
    void TellPair()
    {
        if (board!.IsWon) return;
        if (IsSomethingOn || board.Reachable.FirstOrDefault(static good => good.Size > 1) is not { } large)
        {
            view!.Later(LookAgain, TellPair);
            return;
        }
        if (board.FindPair() is not var (good, other))
        {
            PointAt("Ui.NewPair", OnDisplay(large.EffectPos));
            return;
        }
        var (rack, middle) = (other.slot!, good.EffectPos - good.Node.Position);
        var cell = rack.FindCell(good, rack.frontList, other.mapIndex);
        var place = cell < 0 ? rack.Node.Position : rack.frontTList[cell].ToWorld(rack.OffsetOf(good));
        Windows.GetUI<GameUI>()?.TellNews("Ui.NewPair", [OnDisplay(good.EffectPos), OnDisplay(place + middle)]);
    }

    /// <summary>A hand shows which one is meant.</summary>
    static void PointAt(string text, Vector2 thing) => Windows.GetUI<GameUI>()?.TellNews(text, [thing + Below, thing + Edge]);

    Vector2 OnDisplay(Vector3 world) => CalWorldPositionToLocalRect(null, world);

    static bool IsFirst(Func<LvAConfig, bool> has) =>
        Tables.dicLvA.Values.Where(has).MinBy(static level => level.id)?.id == Player.Level;

    internal static void LetNewsGo() => Windows.GetUI<GameUI>()?.LetNewsGo();
}
