namespace Varnlake;

// Surprise boxes: as soon as one good is gone, the next one jumps out like a jack-in-the-box.
public sealed partial class BoardView
{
    void FillBox(BoxItem rack)
    {
        var count = rack.AllModelCount;
        rack.BlindCanvas!.Node.Active = count > 0;
        if (count == 0) return;
        var bar = rack.BlindFill!;
        if (rack.initItemCount == 0) rack.initItemCount = count;
        rack.BlindCanvas.Camera = field.sceneCamera;
        bar.StopTweens();
        bar.SetSprite($"BlindFill_{rack.initItemCount}", "cloth");
        (bar.Fill, rack.FillTxt!.Text) = (count / (float)rack.initItemCount, $"{count}");
    }

    /// <summary>The box ducks, then throws it out; it lands with a hop and a squash.</summary>
    void JumpOut(GoodForward forward)
    {
        const double Duck = .12, Flight = .34;
        var (good, rack, cell, afterMatch) = forward;
        var (motion, delay) = (good.Motion, afterMatch ? UntilBurst : 0);
        CountBox(rack, delay);
        Later(delay, () => rack.Motion.Squash.Push(1.5f));
        motion.Later(delay + Duck, Flight, () =>
        {
            rack.Motion.Squash.Push(-2.4f);
            good.Node.Active = true;
            motion.Stand(rack.frontTList[cell], rack.OffsetOf(good));
            good.SetGrey(false, .12);
            motion.Grow(.16, from: .75f);
            motion.Squash.Push(-6);
            // Up before the awning and down again.
            motion.Animate(_ => 0, (m, t) => m.Shift = new Vector3(0, .68f * t * (1 - t), -1.2f * t * (1 - t)), 1, Flight)
                .Ease(Ease.Linear).Then(() =>
                {
                    motion.Squash.Push(5);
                    rack.Motion.Dip.Push(.5f);
                    Sound(AudioParams.SelectItem);
                });
            field.PlayEffect(EffectParams.Stars, rack.frontTList[cell].Position + new Vector3(0, .22f, 0));
            Sound(AudioParams.Case);
        });
    }

    /// <summary>One piece of the bar less; the number beats with it.</summary>
    void CountBox(BoxItem rack, double delay)
    {
        var left = rack.AllModelCount;
        Later(delay, () =>
        {
            rack.FillTxt!.Text = $"{left}";
            Springy.On(rack.FillTxt.Node.Parent!).Size.Push(9);
            rack.BlindFill!.FillUp(rack.BlindFill!.Fill, left / (float)rack.initItemCount, .4);
        });
    }

    /// <summary>Empty: it shuts for good, with paper, before anybody looks for something behind its question marks.</summary>
    void FinishBox(BoxItem rack)
    {
        rack.BlindCanvas!.Node.Active = false;
        Later(UntilBurst, () =>
        {
            field.PlayEffect(EffectParams.Joy, rack.Node.Position);
            Shut(rack);
        });
    }
}
