namespace Varnlake.Content;

/// <summary>A star that hops from one foot to the other. Several side by side dance in turn when each begins later in the round.</summary>
static class DancingStar
{
    /// <param name="phase">Where in its round it begins, 0 to 1.</param>
    public static RectNode Make(float phase, float size = 150)
    {
        var star = Kit.Picture("star_big", size);
        star.Name = "Star";
        star.Pivot = new Vector2(.5f, .1f);
        var dance = Motion.Endless("dance")
            .Move("Star", MotionOf.Angle, Waves(-11, 11, 1, phase))
            .Move("Star", MotionOf.Y, Waves(0, size * .13f, 2, phase))
            .Move("Star", MotionOf.ScaleY, Waves(.93f, 1.05f, 2, phase));
        return new RectNode("DancingStar") { Size = new Vector2(size), With = { star, dance.ToAnimator() } };
    }

    /// <summary>Up and down so many times in a second, smoothly from round to round.</summary>
    static Motion.Key[] Waves(float low, float high, int count, float phase)
    {
        const int Steps = 24;
        var keys = new Motion.Key[Steps + 1];
        for (var i = 0; i <= Steps; i++)
        {
            var wave = MathF.Sin((i / (float)Steps + phase) * count * MathF.Tau);
            keys[i] = new(i / (float)Steps, (low + high) / 2 + (high - low) / 2 * wave, Ease.Linear);
        }
        return keys;
    }
}
