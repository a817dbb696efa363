/*
 * Builds models of stars, medals, cups and race signs, laid out around the origin. The stars share
 * one body, which callers scale, turn and place; the car takes a placing function, so it can stand
 * alone or join the flag in one model. Where a pattern is painted on a solid that was turned or
 * moved, its function takes the same steps back, so the numbers in both places must change
 * together. Paint colours where its function is negative.
 */
using static System.Math;
using static Varnlake.Content.Modelling.Finish;
using static Varnlake.Content.Modelling.Solid;

namespace Varnlake.Content.Modelling;

/// <summary>For those who win.</summary>
static class Awards
{
    /// <summary>
    /// Shared by the stars that count as won, here and on the podium, so that they look alike; the
    /// empty star uses a grey of its own.
    /// </summary>
    static readonly Finish Starlight = Vinyl("FF9A0A", "FFE84A", .95);

    /// <summary>
    /// Built anew at each use, so callers can reshape it freely. Scale shrinks the depth too: at
    /// .66 the reach of 2.15 becomes about 1.42 and the depth of 1.25 about .83.
    /// </summary>
    static Solid StarBody => Extrude(Figure.Star(5, 2.15, 1.18, .42), 1.25, .58);

    public static Model Star() => new Model().Add(StarBody.At(0, -.12), Starlight).Turn(-12);

    /// <summary>A star not yet earned.</summary>
    public static Model EmptyStar() => new Model().Add(StarBody.At(0, -.12), Vinyl("8193B4", "C3D0E4", .7)).Turn(-12);

    /// <summary>
    /// The smaller star stands behind at z = -.3 in a deeper orange, which keeps the two apart
    /// where they overlap.
    /// </summary>
    public static Model TwinStars() => new Model()
        .Add(StarBody.Scale(.66).TurnZ(14).At(-.82, .5, -.3), Vinyl("FF8A0A", "FFD23A", .95))
        .Add(StarBody.Scale(.76).TurnZ(-8).At(.62, -.55, .4), Starlight)
        .Turn(-8);

    /// <summary>A star that races.</summary>
    public static Model StarTrack()
    {
        var track = Figure.Line(.62, Figure.Arc(.2, .2, 2.35, 195, 290));
        // The stripe is a ring of radius 2.35 around (.2, .4): the arc's own centre (.2, .2) plus
        // the .2 by which the track is raised. Change either and the stripe leaves the middle of
        // the track.
        return new Model()
            .Add(Extrude(track, .5, .2).At(0, .2, -.3), Vinyl("8A4BE8", "C193FF", .8))
            .Paint(p => Abs(Sqrt((p.X - .2) * (p.X - .2) + (p.Y - .4) * (p.Y - .4)) - 2.35) - .09, Vinyl("FFF6E3", gloss: .8))
            .Add(Group(Capsule((-2.0, 1.35, 0), (-1.1, 1.05, 0), .12), Capsule((-2.1, .62, 0), (-1.3, .45, 0), .12)),
                Vinyl("FFF1D2", "FFFFFF"))
            .Add(StarBody.Scale(.82).TurnZ(-14).At(.35, .25, .3), Starlight)
            .Turn(-8);
    }

    /// <summary>A star to be changed for something better.</summary>
    public static Model StarExchange()
    {
        // The arc ends at 325 degrees, about (1.41, -.99), inside the arrowhead, so the join
        // leaves no gap. Head and arc are both in fixed numbers; a new end angle needs new
        // corners.
        var arrow = Figure.Line(.55, Figure.Arc(0, 0, 1.72, 200, 325))
            .Join(Figure.Polygon((1.02, -1.35), (2.02, -1.15), (1.82, -.28)).Grow(.14), .05);
        return new Model()
            .Add(StarBody.Scale(.78).At(0, .45, .1), Starlight)
            .Add(Extrude(arrow, .75, .26).At(0, .05, .2), Vinyl("129E5A", "5AE392", .85))
            .Turn(-10);
    }

    /// <summary>A medal with its place, on a ribbon.</summary>
    public static Model Medal(int place)
    {
        // Any place but 1 and 2 gets bronze. The digit on the medal is made by counting on from
        // '0', so 3 gives '3', and only 0 to 9 give a digit.
        var (metal, field, ribbon) = place switch
        {
            1 => (Metallic("F2940A", "FFE04A", .1), Vinyl("D06E04", "EE920E"), Vinyl("D81F3C", "FF5A66")),
            2 => (Metallic("93A5C4", "F2F7FE"), Vinyl("6F80A4", "96A7C8"), Vinyl("1E78D8", "5CB0FF")),
            _ => (Metallic("B5571F", "F8B07A", .15), Vinyl("8A3F14", "B35F2A"), Vinyl("1B8F55", "4CC684")),
        };
        Solid Band(double side, double z) => Box(.92, 1.9, .30, .08).TurnZ(24 * side).At(.62 * side, 1.15, z);
        // Measures across the band by undoing its shift and its turn of 24 degrees. The absolute x
        // folds the left band onto the right one, so one function serves both. At a band's centre,
        // (.62, 1.15), it gives -.16, the half width of the stripe.
        double Stripe(Vector3 p)
        {
            var (s, c) = SinCos(24 * PI / 180);
            return Abs(c * (Abs(p.X) - .62) + s * (p.Y - 1.15)) - .16;
        }
        // Each stripe is painted before the next band is added. The twelve waves are carved while
        // the disc is still at the origin, as their angle is taken around it. They fade in from
        // radius 1.1, leaving the middle flat for the field of radius 1.08.
        return new Model()
            .Add(Band(1, -.22), ribbon).Paint(Stripe, Vinyl("FFF6E3"))
            .Add(Band(-1, -.1), ribbon).Paint(Stripe, Vinyl("FFF6E3"))
            .Add(Disc(1.42, .62, .22)
                .Carve(p => .05 * Cos(12 * Atan2(p.X, p.Y)) * Blend.Step(1.1f, 1.35f, MathF.Sqrt(p.X * p.X + p.Y * p.Y)), .9)
                .At(0, -.65, .1), metal)
            .Add(Disc(1.08, .2, .04).At(0, -.65, .36), field)
            .Add(Extrude(Figure.Sign((char)('0' + place), .38), .34, .14).At(0, -.65, .50), Vinyl("FFF3DC", "FFFFFF", .85))
                .Fine(.045)
            .Turn(-8);
    }

    public static Model Crown(int place)
    {
        var (metal, jewels) = place switch
        {
            1 => (Gold, Vinyl("E0234E", "FF7A94", .95)),
            2 => (Silver, Vinyl("2A7FE8", "84C6FF", .95)),
            _ => (Metallic("B5571F", "F8B07A", .15), Vinyl("1FA35E", "7BE0A0", .95)),
        };
        // The crown is what lies inside three limits at once: a thin wall, the zigzag top and the
        // bottom at y = -1.2.
        var points = From(p =>
        {
            var k = Heading(p) / (Tau / 7);
            // The distance to the nearest whole k runs from 0 at a point to .5 between two, so the
            // top edge swings from 1.15 down to -.20.
            var top = 1.15 - 2.7 * Abs(k - Round(k));
            // The wall leans outwards: its middle is at radius 1.45 for y = -1 and at 1.88 for y =
            // 1.15, where the balls sit.
            var wall = Abs(Reach(p) - 1.45 - .20 * (p.Y + 1)) - .17;
            // Near the wall, height above the steep zigzag grows about 2.3 times as fast as the
            // real distance. Half of it times .8 gives .92, so the value does not overstate how
            // far away the surface is.
            return Blend.Far(Blend.Far((float)wall, (float)((p.Y - top) * .5), .16f), -p.Y - 1.2f, .1f) * .8;
        });
        // Balls and gems are repeated seven times to match the seven points above; another count
        // has to change in all three places.
        return new Model()
            .Add(points, metal).Fine(.042)
            .Add(Ring(1.50, .26).At(0, -1.15), metal)
            .Add(Ball(.30).At(0, 1.25, 1.88).Around(7), jewels)
            .Add(Ellipsoid(.25, .31, .14).At(0, -.38, 1.72).Around(7), Glass("1E9BEA", "8AE0FF"))
            .Add(Ellipsoid(1.38, 1.0, 1.38).At(0, -.55), Soft("A81C42", "D8406A"));
    }

    /// <summary>
    /// Foot, cone, stem and bowl each reach a little into the next, so no gap opens between them.
    /// The dark flat ellipsoid inside the rim looks like the opening.
    /// </summary>
    public static Model Cup() => new Model()
        .Add(TurnedSmooth(.06, (.25, -.75), (.62, -.55), (1.12, .1), (1.34, 1.0), (1.42, 1.75))
            .Join(Ring(1.38, .14).At(0, 1.72), .05).Join(Cylinder(.24, .8).At(0, -.95), .2), Gold)
        .Add(Ellipsoid(1.30, .08, 1.30).At(0, 1.74), DarkGold)
        .Add(Tube(.19, (1.30, 1.35, 0), (2.05, 1.45, 0), (1.95, .55, 0), (1.05, .05, 0)).MirrorX(), Gold)
        .Add(Cone(.92, .70, .35, .1).At(0, -1.30), Gold)
        .Add(Box(1.9, .66, 1.6, .16).At(0, -1.74), Vinyl("5B30C4", "9C72F5", .8))
        .Add(Extrude(Figure.Star(5, .66, .37, .1), .36, .14).TurnX(14).At(0, .92, 1.40), Vinyl("FFEFB0", "FFFFFF", .9))
        .Turn(-10);

    /// <summary>Three steps, the highest in the middle.</summary>
    public static Model Podium()
    {
        Solid Number(char sign, double x, double y) => Extrude(Figure.Sign(sign, .40), .3, .12).Scale(.72).At(x, y, .95);
        // The steps have different heights, and their centres are set so that all three end near y
        // = -1.85.
        return new Model()
            .Add(Box(1.6, 2.4, 1.7, .18).At(0, -.65), Vinyl("F59A0B", "FFD84A", .8))
            .Add(Box(1.5, 1.65, 1.6, .18).At(-1.5, -1.02), Vinyl("1E78D8", "6ABBFF", .8))
            .Add(Box(1.5, 1.2, 1.6, .18).At(1.5, -1.25), Vinyl("E0344A", "FF8278", .8))
            .Add(Group(Number('1', 0, -.55), Number('2', -1.5, -1.0), Number('3', 1.5, -1.22)), Vinyl("FFF3DC", "FFFFFF", .8))
                .Fine(.045)
            .Add(StarBody.Scale(.48).At(0, 1.55), Starlight)
            .Turn(-14);
    }

    /// <summary>A small flag for the finish.</summary>
    public static Model ChequeredFlag() => new Model()
        .Add(Capsule((-1.6, -2.1, 0), (-1.1, 2.0, 0), .16), Vinyl("D9B985", "FFF1D6"))
        .Add(Ball(.27).At(-1.08, 2.05), Gold)
        .Add(Cloth(), Vinyl("F3EADB", "FFFFFF", .6)).Fine(.05)
        .Paint(Checks, Vinyl("322650", "4A3C70", .6))
        .Turn(-6);

    // The cloth hangs from the pole and moves in the wind.
    static Solid Cloth() => Box(3.1, 2.1, .22, .09)
        .Warp(p => new(p.X, p.Y - .16f * MathF.Sin(p.X * 1.9f), p.Z - .22f * MathF.Sin(p.X * 2.1f)), .8).TurnZ(-7).At(.42, .82);

    /// <summary>
    /// Finds the point on the flat cloth again by going through Cloth backwards: shift, turn, then
    /// wave. The wave in z is left out, since the pattern needs only x and y.
    /// </summary>
    static double Checks(Vector3 p)
    {
        var (s, c) = SinCos(7 * PI / 180);
        double x = p.X - .42, y = p.Y - .82;
        (x, y) = (c * x - s * y, s * x + c * y);
        // Must repeat the wave of the cloth exactly, with the same .16 and 1.9, or the checks
        // would slide over the folds.
        y -= .16 * Sin(x * 1.9);
        // Negative where the two signs differ, which makes checks of .62 by .70. At (.31, .35) it
        // is 1 and stays pale; at (-.31, .35) it is -1 and turns dark.
        return Sin(x * PI / .62) * Sin(y * PI / .70);
    }

    /// <summary>A racer in front of the finish.</summary>
    public static Model Race()
    {
        // The car is added to the flag's own model, scaled to .68 and moved forward in z so that
        // it stands in front of the cloth.
        var model = ChequeredFlag();
        return RaceCar(model, s => s.Scale(.68).At(0, -1.95, 1.1), "D8203A", "FF6F55").Turn(-10);
    }

    /// <summary>A toy car from the side, heading right.</summary>
    public static Model RaceCar(string low, string high) => RaceCar(new Model(), s => s.At(0, -1.5), low, high);

    /// <summary>
    /// Every solid has to pass through place, or it would stay behind when the car is moved. They
    /// are placed one by one because each group has its own finish.
    /// </summary>
    static Model RaceCar(Model model, Func<Solid, Solid> place, string low, string high)
    {
        var body = Melt(.4, Box(5.2, 1.0, 2.0, .45).At(0, 1.05), Ellipsoid(1.5, 1.0, .85).At(-.5, 1.5),
            Capsule((1.6, 1.0, 0), (2.5, .85, 0), .5, .35));
        // Two wheels are joined and then mirrored in z to make four. The round plate is not
        // mirrored, so it is only on the side facing +Z.
        return model
            .Add(place(body), Vinyl(low, high, .95))
            .Add(place(Ellipsoid(.82, .66, .7).At(-.32, 2.05)), Glass("2FA9E0", "A8EBFF"))
            .Add(place(Group(Box(.9, .2, 2.2, .08).At(-2.45, 2.15), Box(.2, .9, .3, .06).At(-2.4, 1.7))),
                Vinyl("FFB61E", "FFDF5A", .85))
            .Add(place(Disc(.80, .6, .2).At(1.6, .78, .85).Join(Disc(.80, .6, .2).At(-1.6, .78, .85)).MirrorZ()),
                Vinyl("2E2445", "4C3E6B", .4))
            .Add(place(Disc(.40, .7, .12).At(1.6, .78, .85).Join(Disc(.40, .7, .12).At(-1.6, .78, .85)).MirrorZ()), Gold)
            .Add(place(Disc(.5, .3, .08).At(0, 1.12, .95)), Vinyl("FFF3DC", "FFFFFF", .7))
            .Turn(-8);
    }
}
