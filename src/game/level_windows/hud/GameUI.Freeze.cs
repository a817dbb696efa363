namespace Varnlake.UI.MainMenu;

// Time stands: frost hangs from the top edge, and melts as long as that lasts.
public sealed partial class GameUI
{
    const int UsualFreeze = 15, FrostEffect = 3;

    [Part] RectNode freezeParent;

    int freezeTime, freezeEffectId;

    /// <summary>The flag of a free use first, then how many at once; either may be missing.</summary>
    void FreezeClock(object[]? args)
    {
        PlaySound(AudioParams.Freeze);
        if (freezeTime <= 0) StartFreeze();
        var seconds = freeze.Config.itemvalue;
        freezeTime += (seconds > 0 ? seconds : UsualFreeze) * (args is [_, int amount, ..] ? amount : 1);
        StopClockShake();
        if (args is not [true, ..]) Player.UseOneProp(PropType.Freeze);
        MsgDispatcher.SendMessage(GameEvent.OnCoinChange);
    }

    void StartFreeze()
    {
        (freezeTime, Player.isFreezing) = (0, true);
        freezeParent.LocalPosition = new Vector3(0, Root.Height / 2, 0);
        freezeEffectId = Effects.Show(FrostEffect, Vector3.Zero, freezeParent, 0, BaseEffect.AsItIs);
        MsgDispatcher.SendMessage(GameEvent.StopComboFill);
    }

    void CountFreeze()
    {
        if (freezeTime > 0 && --freezeTime == 0) EndFreeze();
    }

    void EndFreeze()
    {
        (freezeTime, Player.isFreezing) = (0, false);
        Effects.Close(freezeEffectId);
        MsgDispatcher.SendMessage(GameEvent.ResumeComboFill);
    }

    static EffectModule Effects => GameFrameEntry.GetModule<EffectModule>();
}
