namespace Varnlake.Content;

/// <summary>
/// A star that hops from one foot to the other. Several side by side dance in turn when each begins elsewhere in the round.
/// </summary>
static class DancingStar
{
    const string Star = "Star";
    const float Round = 1;

    /// <param name="phase">Where in its round it begins, 0 to 1.</param>
    /// <param name="size">On the canvas.</param>
    public static RectNode Make(float phase, float size = 150)
    {
        var star = Kit.Picture("star_big", size).Called(Star);
        star.Pivot = new Vector2(.5f, .1f);
        var dance = Motion.Endless("dance")
            .Move(Star, MotionOf.Angle, Motion.Waves(Round, 0, 11, 1, phase))
            .Move(Star, MotionOf.Y, Motion.Waves(Round, size * .065f, size * .065f, 2, phase * 2))
            .Move(Star, MotionOf.ScaleY, Motion.Waves(Round, 1, .06f, 2, phase * 2));
        return new RectNode("DancingStar") { Size = new Vector2(size), With = { star, dance.ToAnimator() } };
    }
}
