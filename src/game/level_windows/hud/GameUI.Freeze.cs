namespace Varnlake.UI.MainMenu;

// Time stands: a flake flies into the clock, bars turn to ice, and frost hangs from the top edge until it has melted.
public sealed partial class GameUI
{
    const int UsualFreeze = 15;
    const double FlakeFlight = 0.32;

    /// <summary>Nothing that one reads or presses is covered by it.</summary>
    const int BehindBars = -2;

    [Part] RectNode freezeParent;

    int freezeTime, longestFreeze, freezeEffectId;

    /// <param name="args">Whether it is free, then how many at once; either may be missing.</param>
    void FreezeClock(object[]? args)
    {
        // A level can't be put aside meanwhile, and the ice would be lost with it.
        if (BoxContent.Instance is { isUsingManet: true }) return;
        PlaySound(AudioParams.Freeze);
        // An opponent doesn't wait for the first move, so the ice that holds him melts from now on.
        if (Player.IsChampion) Game.insertPause = false;
        if (freezeTime <= 0) StartFreeze();
        var seconds = freeze.Config.itemvalue;
        longestFreeze = freezeTime += (seconds > 0 ? seconds : UsualFreeze) * (args is [_, int amount, ..] ? amount : 1);
        StopClockShake();
        if (args is not [true, ..]) Pay();
        MsgDispatcher.SendMessage(GameEvent.OnCoinChange);
        SendFlake();
    }

    /// <summary>It is no move yet. Whoever leaves before the first one gets it back.</summary>
    static void Pay()
    {
        Player.UseOneProp(PropType.Freeze);
        if (Game.isUntouched) Game.PaidBoosters.Add(PropType.Freeze);
    }

    void StartFreeze()
    {
        ClearFrost();
        Player.isFreezing = true;
        freezeParent.LocalPosition = new Vector3(0, Root.Height / 2, 0);
        freezeEffectId = Effects.Show(EffectParams.Frost, Vector3.Zero, freezeParent, (int)SortingLayer.Default, BehindBars);
        MsgDispatcher.SendMessage(GameEvent.StopComboFill);
    }

    void CountFreeze()
    {
        if (freezeTime <= 0) return;
        if (--freezeTime == 1) Tremble();
        if (freezeTime > 0) freezeParent.GetBelow<Icicles>()?.Melt((freezeTime - 1) / (float)longestFreeze);
        else
        {
            EndFreeze();
            PlaySound(AudioParams.SelectItem);
            Clock.Kick(1.3f);
            freezeParent.GetBelow<Icicles>()?.Fall();
            After(Icicles.FallTime, () =>
            {
                if (freezeTime <= 0) ClearFrost();
            });
        }
    }

    void EndFreeze()
    {
        (freezeTime, Player.isFreezing) = (0, false);
        ShowIce(false);
        MsgDispatcher.SendMessage(GameEvent.ResumeComboFill);
    }

    void ClearFrost() => Effects.Close(freezeEffectId);

    // ---- what one sees of it

    void SendFlake()
    {
        var cycle = Game.GameCycle;
        ResLoadHelper.LoadPrefab("RewardIcon/" + (int)PropType.Freeze, loaded =>
        {
            if (m_isDispose || loaded?.Instantiate() is not { } flake) return;
            flake.SetParent(Root);
            flake.Position = freeze.TipPos.Position;
            flake.SpinTo(new Vector3(0, 0, 360), FlakeFlight).Ease(Ease.Linear);
            flake.FlyThrough([Clock.Position], FlakeFlight).Ease(Ease.InQuad).Then(() =>
            {
                flake.Destroy();
                if (freezeTime <= 0 || cycle != Game.GameCycle) return;
                ShowIce(true);
                Clock.Kick(1.3f);
            });
        });
    }

    void ShowIce(bool isFrozen)
    {
        foreach (var part in Root.GetAllBelow<IceLook>(inactiveToo: true)) part.Show(isFrozen);
    }

    /// <summary>In a moment time goes on.</summary>
    void Tremble()
    {
        var tremble = new Sequence(Clock);
        for (var i = 0; i < 8; i++) tremble.Append(Clock.TurnTo(new Vector3(0, 0, i % 2 == 0 ? 7 : -7), 0.1));
        tremble.Append(Clock.TurnTo(Vector3.Zero, 0.1));
    }
}
