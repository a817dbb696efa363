/*
 * Builds models of food from solids and finishes, one new Model per method. Scattered details such
 * as seeds, salt and sprinkles are computed from their index with sines and fixed angles, not
 * random numbers, so a model comes out the same each time. Where they must lie on a surface, the
 * method keeps that solid in a variable and asks it for the point. Paint recolours the latest part
 * where its expression is negative, and a later Paint covers an earlier one.
 */
using static System.Math;
using static Varnlake.Content.Modelling.Finish;
using static Varnlake.Content.Modelling.Solid;

namespace Varnlake.Content.Modelling;

/// <summary>Baked, fried and sweet.</summary>
static class Snacks
{
    /// <summary>A pillow bag full of air.</summary>
    public static Model Crisps()
    {
        // One rippled strip serves both ends of the bag. The ripples repeat every .39, about seven
        // across the width of 2.75.
        var crimp = Extrude(Figure.Rectangle(2.75, .42, .05), .22, .06).Carve(p => .03 * Sin(p.X * 16), .8);
        // The ellipsoid is larger than the box it is kept in, so the bag gets straight sides but
        // still bulges in front. The yellow band is slanted because its middle rises .3 for each
        // unit of X.
        return new Model()
            .Add(Ellipsoid(2.35, 3.1, 1.0).Keep(Box(2.75, 4.3, 4, .2), .25).At(0, 2.35), Vinyl("245FE0", "5B97FF", .85))
            .Paint(p => Abs(p.Y - 2.0 - .3 * p.X) - 1.0, Vinyl("FFD23B", gloss: .85))
            .Add(Group(crimp.At(0, 4.45), crimp.At(0, .25)), Vinyl("1F4FC0", "2F66DE"))
            .Add(Ellipsoid(.78, .58, .16).Warp(p => new(p.X, p.Y, p.Z - .22f * p.X * p.X), .75).TurnZ(18).At(-.02, 1.95, 1.02),
                Vinyl("F59A1E", "FFCB62", .5))
            .Add(Group(Ball(.06).At(-.3, 2.05, 1.2), Ball(.05).At(.2, 1.75, 1.2), Ball(.055).At(.12, 2.2, 1.2)), Soft("C9661A"))
                .Fine()
            .Turn(10);
    }

    /// <summary>On edge, with sprinkles.</summary>
    public static Model Doughnut()
    {
        const double Middle = 1.62;
        // Slightly fatter than the dough, .70 against .64, so the icing cut from it covers the
        // dough. Sprinkles are pinned to the same ring and therefore rest on the icing.
        var ring = Hoop(.96, .70);
        string[] colors = ["FFFFFF", "FFE04A", "5FD4F5", "8C5BE8"];
        // One list per colour, matched to the colours by index. Each list becomes a single part in
        // the end, so 29 sprinkles need just four.
        var sprinkles = new List<Solid>[] { [], [], [], [] };
        // Three rows, loosely: none may lie on another.
        foreach (var (row, count) in new[] { (.62, 6), (.98, 10), (1.36, 13) })
            for (var i = 0; i < count; i++)
            {
                // Sprinkles are spread evenly, then nudged by at most .22 of a step. Two
                // neighbours therefore stay at least .56 of a step apart.
                var (s, c) = SinCos((i + .22 * Sin(i * 5 + row * 9)) * Tau / count + row);
                // The row shifts the first colour: .62, .98 and 1.36 give 2, 3 and 5, and so start
                // at colours 2, 3 and 1. Pinning happens around the origin, where the ring is, and
                // the lift comes after.
                sprinkles[(i + (int)(row * 4)) % 4].Add(ring.Pin(Capsule((-.14, 0, 0), (.14, 0, 0), .065)
                    .TurnZ(i * 67 + row * 90), row * s, row * c).At(0, Middle));
            }
        // Negative in front of a wavy edge, which is the side that keeps its icing. Outside radius
        // .96 the edge swings from -.08 to .12, inside only from -.01 to .05. The jump between the
        // two does not show, since at that radius the ring's surface is .70 away from the middle
        // plane.
        double Rim(Vector3 p) => .02 + .10 * Sin(6 * Atan2(p.X, p.Y)) * (p.X * p.X + p.Y * p.Y > .92 ? 1 : .3) - p.Z;
        var icing = ring.Keep(From(Rim), .12);
        var model = new Model()
            .Add(Hoop(.96, .64).At(0, Middle), Soft("DE9040", "F3B96C"))
            .Add(icing.At(0, Middle), Vinyl("F9558F", "FF93C0", .9));
        for (var i = 0; i < 4; i++) model.Add(Group(sprinkles[i]), Vinyl(colors[i])).Fine();
        return model.Turn(-12);
    }

    /// <summary>A round jar under a striped cloth, with its maker on the label.</summary>
    public static Model Honey()
    {
        // Six corners, 60 degrees apart at radius .62, starting on the X axis, so the label has a
        // flat top and bottom.
        var hexagon = Figure.Polygon([.. Enumerable.Range(0, 6).Select(i => (.62 * Cos(i * PI / 3), .62 * Sin(i * PI / 3)))])
            .Grow(.10);
        // The bee is half sunk in the label, whose face is at 1.45. Its stripes are negative where
        // X is between .083 and .248 on either side, giving two dark bands with yellow in the
        // middle and at the ends.
        return new Model()
            .Add(TurnedSmooth(.15, (.8, 0), (1.26, .18), (1.43, .95), (1.38, 1.85), (1.08, 2.38), (.98, 2.6)),
                Glass("EE8208", "FFC43A"))
            .Add(Cylinder(1.08, .72, .20).At(0, 2.86), Vinyl("FFF3D6", "FFFDF4", .4))
            .Paint(p => Sin(Heading(p) * 9), Vinyl("F2524B", "FF7564", .4))
            .Add(Ring(1.08, .13).At(0, 2.52), Vinyl("F2524B", gloss: .4))
            .Add(Capsule((.1, 3.1, -.2), (.75, 4.2, -.35), .12).Join(Ball(.23).At(.80, 4.28, -.36), .05),
                Soft("B8743A", "E0A25C"))
            .Add(Extrude(hexagon, .34, .08).At(0, 1.3, 1.28), Vinyl("FFF6DC", gloss: .4))
            .Add(Ellipsoid(.34, .24, .12).At(0, 1.23, 1.45), Vinyl("FFC21F", gloss: .6)).Fine()
            .Paint(p => Sin(p.X * 19 + 1.57), Vinyl("3A2230", gloss: .6))
            .Add(Group(Ellipsoid(.13, .19, .06).TurnZ(25).At(-.12, 1.52, 1.45),
                Ellipsoid(.13, .19, .06).TurnZ(-25).At(.12, 1.52, 1.45)), Glass("BFE9F7")).Fine().Resize(.97);
    }

    /// <summary>A wedge with a tenant.</summary>
    public static Model Cheese()
    {
        // The outline starts at .12 and is grown by .12, which puts the underside at exactly zero.
        var wedge = Extrude(Figure.Polygon((-1.36, .12), (1.36, .12), (1.36, 3.2)).Grow(.12), 1.9, .14);
        // The ball's centre lies .35 of its radius outside the face at .95, so the hole goes .65
        // of the radius deep: about .40 for a radius of .62. A side of -1 puts it in the back.
        Solid Hole(double x, double y, double r, int side = 1) => Ball(r).At(x, y, side * (.95 + r * .35));
        // The mouse is placed at the largest hole, near (.72, 1.12), so the two have to move
        // together. The rind is whatever lies beyond X = 1.2.
        return new Model()
            .Add(wedge.Cut(Group(Hole(.72, 1.12, .62), Hole(-.38, .62, .3), Hole(1.02, 2.25, .25), Hole(.12, 1.62, .18),
                Hole(-.95, .28, .14), Hole(.5, 1.5, .36, -1), Hole(-.2, .55, .26, -1), Hole(.72, .58, .2, -1)), .05), Vinyl("FFB81C", "FFE05A", .55))
            .Paint(p => 1.2 - p.X, Vinyl("F2542F", "FF7E4A", .6))
            .Add(Melt(.12, Ball(.36).At(.7, 1.0, .9), Ellipsoid(.2, .17, .28).At(.7, .9, 1.23)), Soft("A9B4C8", "C9D2E2")).Fine()
            .Add(Group(Ellipsoid(.22, .22, .08).At(.42, 1.36, .97), Ellipsoid(.22, .22, .08).At(.98, 1.36, .97)),
                Soft("FFA9B8")).Fine()
            .Add(Ball(.075).At(.7, .93, 1.51), Vinyl("FF6F8E")).Fine()
            .Eye(.57, 1.1, 1.21, .065).Eye(.83, 1.1, 1.21, .065)
            .Turn(-16).Resize(.93);
    }

    /// <summary>Six floors high.</summary>
    public static Model Burger()
    {
        var top = Ellipsoid(1.43, 1.5, 1.43).At(0, 1.85).Keep(Above(1.9), .22);
        // Evaluated only when Group runs through it, by which time the bun's top is already fixed.
        var seeds = Enumerable.Range(0, 17).Select(i =>
        {
            var (s, c) = SinCos(i * GoldenAngle);
            // The square root spreads the seeds evenly over the area instead of crowding the
            // centre. The distance runs from .15 for the first to 1.09 for the last, well within
            // the bun's 1.43.
            var r = .27 * Sqrt(i + .3);
            // A ray from above finds the height of the bun at this spot.
            var skin = top.Hit((r * s, 6, r * c), (0, -1, 0));
            // The seed is spun flat first and then tipped with the slope, about 30 degrees per
            // unit from the centre. Tipping first would let the spin carry the slope away in
            // another direction.
            return Ellipsoid(.075, .055, .12).TurnY(i * 77).TurnX(skin.Z * 30).TurnZ(-skin.X * 30).At(skin);
        });
        // Heights are chosen so the layers meet: bun to .72, patty from .68 to 1.20, lettuce
        // around 1.5, tomato to 1.88, lid from 1.9. The cheese bends with the square of the
        // distance, which puts its corners about .15 off its centre, and the lettuce waves are
        // weighted toward the edge.
        return new Model()
            .Add(Cylinder(1.36, .72, .30).At(0, .36), Soft("D98B38", "EDA654"))
            .Add(Cylinder(1.43, .52, .24).At(0, .94), Soft("5E2F1C", "834830"))
            .Add(Box(2.25, .12, 2.25, .05).TurnY(45).Warp(p => new(p.X, p.Y + .06f * (p.X * p.X + p.Z * p.Z) - .1f, p.Z), .7)
                .At(0, 1.28), Vinyl("FFC21F", "FFD84A"))
            .Add(Cylinder(1.44, .20, .09)
                .Warp(p => new(p.X, p.Y + .12f * MathF.Sin(9 * MathF.Atan2(p.X, p.Z)) * Blend.Step(.7f, 1.5f, (float)Reach(p)),
                p.Z), .7).At(0, 1.5), Vinyl("6CC93A", "98E35A", .6))
            .Add(Cylinder(1.30, .28, .12).At(0, 1.74), Vinyl("EE3A36", "FF6450", .8))
            .Add(top, Vinyl("E08A32", "FBC173", .6))
            .Add(Group(seeds), Vinyl("FFF3CF", gloss: .5)).Fine().Resize(.93);
    }

    /// <summary>A flared tub, still popping.</summary>
    public static Model Popcorn()
    {
        var model = new Model()
            .Add(Cone(.92, 1.3, 2.6, .06).At(0, 1.3), Vinyl("FFF8EA", "FFFDF6", .6))
            .Paint(p => Sin(Heading(p) * 6), Vinyl("0FA5A0", "2FCFC2", .6))
            .Add(Ring(1.3, .1).At(0, 2.58), Vinyl("FFFFFF"));
        // One popped kernel, reused throughout; the differing turns keep the copies from looking
        // alike.
        var corn = Group(Ball(.27).At(-.24, -.02, .05), Ball(.28).At(.22, .06, .02), Ball(.25).At(-.02, .26, -.06),
            Ball(.24).At(.02, -.14, .22));
        for (var i = 0; i < 14; i++)
        {
            // One kernel on top, then five (1 to 5), then eight (6 to 13).
            var row = i == 0 ? 0 : i < 6 ? 1 : 2;
            // The divisors 5 and 8 must match the row sizes above, or a ring gets gaps or
            // overlaps. For the top kernel the angle does not matter, as its reach is zero.
            var (s, c) = SinCos(row * .5 + i * Tau / (row == 1 ? 5 : 8));
            // Each row is .50 wider and .32 lower than the one before, which makes the heap.
            double reach = row * .50, y = 3.42 - row * .32 + .08 * Sin(i * 9);
            Place(corn.TurnY(i * 67).TurnZ(i * 41), reach * s, y, reach * c, i % 3 == 1);
        }
        // One has made it over the edge.
        Place(corn.TurnZ(30), .62, 4.25, .2, true);
        return model;

        // Adds to the captured model, so the tub has to be built before the first call. The kernel
        // arrives already turned and is only moved here.
        void Place(Solid piece, double x, double y, double z, bool buttered) =>
            model.Add(piece.At(x, y, z), buttered ? Soft("FFC95A", "FFE9A0") : Soft("FFE9B5", "FFFDF2")).Fine(.065);
    }

    /// <summary>Pleated case, lilac cream, one cherry.</summary>
    public static Model Cupcake()
    {
        // Four shrinking tiers, each overlapping the next by at least .3, so they melt into one
        // swirl.
        var cream = Melt(.28, Ellipsoid(1.42, .52, 1.42).At(0, 1.85), Ellipsoid(1.12, .50, 1.12).At(0, 2.52),
            Ellipsoid(.74, .46, .74).At(0, 3.10), Ellipsoid(.36, .42, .36).At(0, 3.55));
        // Adding height to the angle twists the seven ridges: 3.4 per unit over some 2.6 units,
        // divided by 7, is about 73 degrees from bottom to top.
        return new Model()
            .Add(Cone(.94, 1.30, 1.65, .08).Carve(p => .055 * Cos(16 * Heading(p)), .75).At(0, .83),
                Vinyl("FFA41C", "FFD65A", .45))
            .Add(cream.Carve(p => .075 * Cos(7 * Heading(p) + p.Y * 3.4), .8), Vinyl("A578F0", "E0CDFF", .65))
            .Add(Ball(.42).At(0, 4.0), Vinyl("DE1B3C", "FF5A5E", .95))
            .Add(Tube(.06, .07, (0, 4.3, 0), (.1, 4.7, 0), (.38, 4.95, 0)), Soft("5E8A2E"));
    }

    /// <summary>Mint and vanilla; the wafer is the joke's handle.</summary>
    public static Model IceCream()
    {
        // Measures closeness to two sets of lines winding opposite ways; the smaller value wins,
        // so it is near zero on either set. The caller subtracts .2 to give the lines their width.
        static double Waffle(Vector3 p)
        {
            // The factor on the angle has to be whole, or the pattern breaks where the angle wraps
            // round.
            double a = Heading(p) * 4, y = (p.Y - 1.35) * 2.6;
            return Min(Abs(Sin(a + y)), Abs(Sin(a - y)));
        }
        Solid Chip(double x, double y, double z, double lean) => Ellipsoid(.10, .15, .08).TurnZ(lean).At(x, y, z);
        // The frills are carved before they are moved, around their own axis; the upper scoop is
        // off centre by .05. The chips lie within about .02 of the lower scoop's radius of 1.22
        // and must follow if it changes.
        return new Model()
            .Add(Cone(.16, 1.12, 2.7, .10).At(0, 1.35), Soft("DB8838", "F8BC6A"))
            .Paint(p => Waffle(p) - .2, Soft("B8661F", "D18136")).Fine(.04)
            .Add(Ball(1.22).At(0, 3.1).Join(Ring(1.10, .24).Carve(p => .07 * Cos(7 * Heading(p))).At(0, 2.62), .18),
                Vinyl("48D3A8", "98F5D6", .55))
            .Add(Ball(.98).At(.05, 4.35).Join(Ring(.86, .18).Carve(p => .06 * Cos(6 * Heading(p))).At(.05, 4.0), .15),
                Vinyl("FFE9B8", "FFFBEA", .55))
            .Add(Group(Chip(-.55, 3.25, 1.07, 20), Chip(.5, 3.45, 1.05, -40), Chip(.1, 2.95, 1.22, 70), Chip(.82, 2.95, .88, 10),
                Chip(-.95, 2.9, .74, 50)), Vinyl("5A3326")).Fine()
            .Add(Box(.32, 1.3, .18, .05).TurnZ(-28).At(.78, 4.95, -.35), Soft("D27A2C", "EDA04E"));
    }

    /// <summary>A golden arch, rolled in layers.</summary>
    public static Model Croissant()
    {
        // Read in pairs, so both lists need the same length. The second says how far along the
        // arch a layer sits.
        double[] thick = [1.06, .96, .78, .54, .30], places = [0, .62, 1.16, 1.62, 1.98];
        var model = new Model();
        // Each layer is a part of its own, the middle one on top, so that the folds stay sharp.
        for (var i = 0; i < thick.Length; i++)
        {
            // Degrees from the top of the arch: 0 for the middle layer, about 103 for the
            // outermost.
            var lean = places[i] * 52;
            var (s, c) = SinCos(lean * PI / 180);
            // Each layer is turned to follow the arch and then set on it. The middle one lands at
            // (0, 2.38), the last at about (1.19, .69) and .32 further forward.
            var layer = Ellipsoid(.54 + .06 * i, thick[i], thick[i] * .86).TurnZ(-lean)
                .At(1.22 * s, 1.0 + 1.38 * c, .16 * places[i]);
            // The middle layer is centred on X = 0 and would only be doubled by mirroring. The
            // blush value peaks at .55 at height 2.9 and falls to zero about .92 above and below.
            model.Add(i == 0 ? layer : layer.MirrorX(),
                (Soft("BF6216", "FFCB6E") with { Gloss = .55f }).Blush("FFE9B4", p => .55 - Abs(p.Y - 2.9) * .6));
        }
        return model.Resize(.87);
    }

    /// <summary>A swirl with a bow tie.</summary>
    public static Model Lollipop()
    {
        const double Middle = 3.6;
        // Three arms whose angle shifts with the radius. The 3 has to stay whole so that no seam
        // appears where Atan2 jumps.
        static double Swirl(Vector3 p) =>
            Sin(3 * Atan2(p.X, p.Y - Middle) + 3.3 * Sqrt(p.X * p.X + (p.Y - Middle) * (p.Y - Middle)));
        // The first Paint fills the negative half of each wave. The second covers the borders on
        // both sides of zero, and so has to come after it.
        return new Model()
            .Add(Capsule((0, .15, 0), (0, 2.6, 0), .17), Vinyl("FFF3DC", "FFFFFF", .5))
            .Add(Disc(1.56, .95, .42).At(0, Middle), Vinyl("F93A70", "FF6F97", .95))
            .Paint(p => Swirl(p), Vinyl("FFF4E0", gloss: .95))
            .Paint(p => Abs(Swirl(p)) - .30, Vinyl("FFB03A", gloss: .95))
            .Add(Ellipsoid(.50, .32, .22).TurnZ(24).At(.48, 1.72, .12).MirrorX(), Vinyl("1FA3BC", "45CBDB", .6))
            .Add(Ball(.22).At(0, 1.70, .22), Vinyl("1FA3BC", "45CBDB", .6))
            .Turn(-8);
    }

    /// <summary>Long, with slashes.</summary>
    public static Model Loaf()
    {
        var loaf = Box(6.2, 2.5, 2.4, 1.08).At(0, 1.25).Join(Ellipsoid(2.85, 1.5, 1.2).At(0, 1.5), .3);
        // Range counts from -2 to 2, giving five slashes centred on the loaf.
        var slashes = Group(Enumerable.Range(-2, 5).Select(i => Ellipsoid(.30, .95, .5).TurnZ(-28).At(i * 1.08, 1.98, .92)));
        // Keeping the slashes within a loaf grown by .06 makes them follow the crust and stand
        // just proud of it.
        return new Model()
            .Add(loaf, Soft("C06A24", "F2B05A") with { Gloss = .35f })
            .Add(slashes.Keep(loaf.Grow(.06), .08), Soft("FBD69A", "FFEBC2"));
    }

    /// <summary>A knot with three holes and too much salt.</summary>
    public static Model Pretzel()
    {
        // From .22 at either end to .42 halfway along.
        static double Thick(double t) => .22 + .20 * Sin(PI * t);
        // Where the strands cross, near height 1.25, one runs at depth .32 and the other at -.05,
        // so they pass over each other instead of merging.
        var dough = Tube(Thick, (-.62, .42, .30), (-.05, 1.25, .32), (.62, 1.95, .12), (1.12, 2.75, 0), (.72, 3.42, 0),
            (0, 3.02, .02), (-.72, 3.42, 0), (-1.12, 2.75, 0), (-.62, 1.95, -.12), (.05, 1.25, -.05), (.62, .42, .22));
        // The ends lie on the lower bow.
        var bow = Tube(t => .36 + .10 * Sin(PI * t), (-1.1, 2.6, 0), (-1.18, 1.6, 0), (-.8, .62, 0), (0, .34, 0), (.8, .62, 0),
            (1.18, 1.6, 0), (1.1, 2.6, 0));
        (double X, double Y)[] salt =
        [
            (-.95, 3.2), (.9, 3.2), (-1.15, 2.2), (1.15, 2.1), (-.9, 1.0), (.95, 1.1), (0, .42), (.35, 1.65), (-.35, 1.6),
            (.5, .5), (-.45, .45), (.3, 3.2), (-.3, 3.2),
        ];
        // Salt is placed on the joined shape, because some grains, such as the one at (0, .42),
        // have only the bow beneath them.
        var whole = dough.Join(bow, .06);
        return new Model()
            .Add(whole, Soft("8E4216", "CF7A2E") with { Gloss = .55f })
            .Add(Group(salt.Select((s, i) => Box(.15, .15, .12, .03).TurnZ(i * 31).At(whole.Front(s.X, s.Y)))),
                Vinyl("FFFFFF", gloss: .8)).Fine();
    }

    /// <summary>A drum of rice with a smile of salmon.</summary>
    public static Model Sushi()
    {
        const double Middle = 1.55;
        var grains = Enumerable.Range(0, 34).Select(i =>
        {
            var (s, c) = SinCos(i * GoldenAngle);
            // Grains fill the ring from .80 to about 1.23, between the salmon at .74 and the edge
            // of the rice at 1.36. Dividing by 34.0 matters: whole numbers would give zero for
            // each grain.
            var r = .80 + .44 * Sqrt(i / 34.0);
            return Ellipsoid(.16, .09, .08).TurnZ(i * 53).At(r * s, Middle + r * c, .88);
        });
        // The discs grow thicker toward the centre, with fronts at .80, .90 and .95, so each inner
        // one shows through the one around it.
        return new Model()
            .Add(Disc(1.55, 1.6, .22).At(0, Middle), Vinyl("16302B", "2C5347", .6))
            .Add(Disc(1.36, 1.8, .16).At(0, Middle), Soft("F1EBDD", "FFFFFF"))
            .Add(Group(grains), Soft("FFFFFF")).Fine()
            .Add(Disc(.74, 1.9, .14).At(0, Middle), Vinyl("FF6F3C", "FF9A66", .8))
            .Paint(p => Abs(Sin(p.Y * 5.2 + p.X * 2.4)) - .17, Vinyl("FFD9BE", gloss: .8))
            .Add(Group(Ellipsoid(.3, .16, .12).TurnZ(38).At(.30, Middle + .2, .95),
                Ellipsoid(.26, .15, .12).TurnZ(-30).At(-.25, Middle - .3, .95)), Vinyl("8FD14A", "B5E86A")).Fine()
            .Add(Group(Capsule((-1.3, 2.35, -.25), (1.35, 4.1, -.55), .09, .15),
                Capsule((-1.2, 1.95, -.25), (1.6, 3.55, -.55), .09, .15)), Vinyl("C8232F", "FF6A50", .8)).Fine(.045)
            .Turn(-24).Resize(.91);
    }

    /// <summary>A red box of golden sticks.</summary>
    public static Model Fries()
    {
        // Draws the tub smaller by the same amount on each side, so one outline gives both the
        // outer shape and the hollow.
        static Solid Tub(double shrink) =>
            Extrude(Figure.Polygon((-.86, .1), (.86, .1), (1.22, 2.6), (-1.22, 2.6)).Grow(.1 - shrink), 1.5 - 2 * shrink, .14);
        // Reaches down to 2.20 but starts at depth .2, so it lowers the front wall and spares the
        // back.
        var scoop = Extrude(Figure.Circle(1.35).At(0, 3.55), 1.0).At(0, 0, .7);
        var sticks = Enumerable.Range(0, 13).Select(i =>
        {
            // Five columns to a row, every other row shifted by .2, rows .36 apart from front to
            // back. Stick 7 is in the middle column of the second row: x = .2, z = 0.
            double x = (i % 5 - 2) * .43 + (i / 5 % 2) * .2, z = .36 - i / 5 * .36;
            // The lean grows with the distance from the centre, so the sticks fan outward, with up
            // to 4 degrees of disorder.
            return Box(.37, 2.4, .34, .07).TurnZ(-x * 9 + 4 * Sin(i * 5)).At(x, 2.85 + .34 * Sin(i * 2.3), z);
        }).ToArray();
        // The hollow is raised by .3, which leaves a floor .46 thick and lets it break through the
        // top. The slices follow the rows of five; change the row length and they must change too.
        return new Model()
            .Add(Tub(0).Cut(scoop, .05).Cut(Tub(.16).At(0, .3), .03), Vinyl("D81A30", "FF5A4C", .7))
            .Add(Group(sticks[..5]), Soft("FFB52A", "FFE27A") with { Gloss = .35f })
            .Add(Group(sticks[5..10]), Soft("FFA91E", "FFD255") with { Gloss = .35f })
            .Add(Group(sticks[10..]), Soft("F79A14", "FFC848") with { Gloss = .35f })
            .Add(Extrude(Figure.Line(.17, Figure.Arc(0, .1, .46, 205, 335)).Join(Figure.Circle(.13).At(.3, .24).MirrorX()), .16,
                .06).At(0, 1.15, .76), Vinyl("FFD84A", "FFEFA0", .8)).Fine()
            .Turn(-16);
    }

    /// <summary>A log, cut aslant to show its spiral.</summary>
    public static Model RollCake()
    {
        const double Radius = 1.4;
        static double Spiral(Vector3 p)
        {
            double y = p.Y - Radius, z = p.Z, reach = Sqrt(y * y + z * z);
            // Counts turns outward from the axis, one per .52 of reach. The jump of Atan2 is
            // exactly one turn, which the rounding below removes.
            var turn = reach / .52 - Atan2(z, y) / Tau;
            // Distance to the nearest whole turn, negative within .17 of it. A turn of 1.0 gives
            // -.17, one of 1.5 gives .33.
            return Abs(turn - Round(turn)) - .17;
        }
        // The cut faces the player; whatever lies near its plane is the inside of the cake.
        var cut = Below((1, 0, .95), 1.55);
        // Max demands both conditions: within .06 of the cut, and at least .10 in from the
        // outside, which leaves a rim of crust.
        double Inside(Vector3 p) => Max(-.06 - cut.Distance(p), Sqrt((p.Y - Radius) * (p.Y - Radius) + p.Z * p.Z) - Radius + .10);
        double[] berries = [-2.0, -.55, .9];
        // The spiral goes over the filling colour and is limited by the same Inside, so it cannot
        // spill onto the crust.
        return new Model()
            .Add(Cylinder(Radius, 6.0, .22).TurnZ(90).At(0, Radius).Keep(cut, .12), Soft("F27F9E", "FFC8D6"))
            .Paint(Inside, Soft("FFCB8A", "FFE2B4"))
            .Paint(p => Max(Inside(p), Spiral(p)), Soft("FFFFFF"))
            .Add(Group(berries.Select(x => Ellipsoid(.62, .28, .62).Carve(p => .05 * Cos(6 * Heading(p)), .85).At(x, 2.84))),
                Soft("FFF3E6", "FFFFFF"))
            .Add(Group(berries.Select(x => Capsule((x, 3.28, 0), (x, 3.74, 0), .42, .16))), Vinyl("D0143A", "FF5A54", .9));
    }

    /// <summary>Three cells of layers, dripping.</summary>
    public static Model LayerCake()
    {
        // Solid above zero; below it, the edge hangs between .04 and .80 deep. It never reaches
        // zero, so the icing has no gaps, and two unequal waves keep the drips irregular.
        var drips = new Figure(p => p.Y > 0
            ? -1 : MathF.Abs(p.Y) - .42f - .26f * MathF.Sin(p.X * 3.1f + .6f) - .12f * MathF.Sin(p.X * 7.3f));
        // Deeper than the cake, 2.66 against 2.45, so the icing lies about .1 outside it in front
        // and behind.
        var icing = Box(9.5, 1.5, 2.66, .3).At(0, 2.72);
        double[] places = [-3.7, -1.85, 0, 1.85, 3.7];
        // The drips hang from 2.55 and the icing is whole above 2.6. Its box ends at 1.97, which
        // cuts off the longest drips. Cream and cherries share their places and so stay stacked.
        return new Model()
            .Add(Box(9.9, .26, 2.8, .12).At(0, .13), Vinyl("D9E4F4", "FFFFFF"))
            .Add(Box(9.3, 2.9, 2.45, .24).At(0, 1.68), Soft("E9A25A", "F6C27E"))
            .Paint(p => Abs(p.Y - 1.02) - .16, Vinyl("FFF3E2", gloss: .4))
            .Paint(p => Abs(p.Y - 1.82) - .13, Vinyl("E82B55", gloss: .6))
            .Add(icing.Keep(Extrude(drips, 9).At(0, 2.55).Join(Above(2.6)), .14), Vinyl("FF6FA0", "FFA6C4", .85))
            .Add(Group(places.Select(x => Ellipsoid(.52, .34, .52).Carve(p => .05 * Cos(6 * Heading(p)), .85).At(x, 3.62))),
                Soft("FFF3E6", "FFFFFF"))
            .Add(Group(places.Select(x => Ball(.34).At(x, 4.08))), Vinyl("D0163A", "FF5A5E", .95));
    }
}
