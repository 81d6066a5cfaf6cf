/*
 * Builds the mesh of a trophy from its form, coats, emblem and variety. Build makes a model, runs
 * the one method that belongs to the form and returns the filled body. Each of these methods
 * starts with Plinth and counts its heights from the value returned, then stacks stems, bowls,
 * rings and leaves on it. Parts sink slightly into each other instead of being joined, so a moved
 * height must keep that overlap. Variety chooses among shapes by remainders, which makes the
 * result repeatable.
 */
using System.Numerics;
using ContentBuilder.Ball;
using ContentBuilder.Geometry;

namespace ContentBuilder.Pictures.Trophies;

/// <summary>Builds a trophy about 2.8 high on the ground.</summary>
internal sealed class TrophyModel
{
    /// <summary>How far the ridges between grooves stand out; emblems lie on them.</summary>
    private const float Groove = 1.035f;

    private readonly Trophy trophy;
    private readonly Body body = new();

    private TrophyModel(Trophy trophy) => this.trophy = trophy;

    /// <summary>
    /// The constructor is private, so a model serves one trophy and its body never mixes two.
    /// </summary>
    public static Body Build(Trophy trophy)
    {
        var model = new TrophyModel(trophy);
        switch (trophy.Form)
        {
            case TrophyForm.Handled: model.Handled(); break;
            case TrophyForm.Lidded: model.Lidded(); break;
            case TrophyForm.Plate: model.Plate(); break;
            case TrophyForm.Ribs: model.Ribs(); break;
            case TrophyForm.Column: model.Column(); break;
            case TrophyForm.Planet: model.Planet(); break;
            case TrophyForm.Leaves: model.Leaves(); break;
            case TrophyForm.Jar: model.Jar(); break;
            default: model.Award(); break;
        }
        return model.body;
    }

    private void Handled()
    {
        var top = Plinth(.52f);
        var bowl = Bowls.Pick(trophy.Variety);
        var widths = Bowls.Widths(bowl);
        const float foot = .5f, high = 1.5f, wide = .92f;
        Stem(top, foot, .34f);
        // Flutes measures its share along the whole hollow outline, outside and inside. The
        // outside ends at half of it or later, so the limit of .35 keeps the grooves off the inner
        // wall.
        body.Turned(trophy.Main, Bowls.Hollow(bowl, wide, top + foot, high), Flutes(.35f));
        body.Turned(trophy.Second, Ring(widths(.8f) * wide + .004f, top + foot + .8f * high, .035f));
        Handles(widths, wide, top + foot, high);
        // Wrap asks for the radius at a height above the ground, so the function first turns it
        // back into a share of the bowl. Groove lifts the emblem to the ridges, or they would poke
        // through it.
        CutOut.Wrap(body, trophy.Second, trophy.Emblem, top + foot + high * .27f, new(.66f, .62f), z => widths((z - top - foot) / high) * wide * Groove);
    }

    private void Lidded()
    {
        var top = Plinth(.46f);
        // The shift by one gives a cup another bowl than a league trophy of equal variety; Pick
        // wraps round at the end.
        var bowl = Bowls.Pick(trophy.Variety + 1);
        const float foot = .5f, high = .95f, wide = .7f;
        Stem(top, foot, .3f);
        var rim = top + foot + high;
        var edge = bowl[^1].X * wide;
        // The lid starts at the bowl's last radius. It covers the opening, so this bowl needs no
        // inner wall, unlike the one in Handled.
        body.Turned(trophy.Main, [.. bowl.Select(p => new Vector2(p.X * wide, top + foot + p.Y * high))], Flutes(.5f));
        body.Turned(trophy.Second, Ring(edge + .02f, rim, .03f));
        body.Turned(trophy.Main,
            [new(edge, rim), new(edge * .86f, rim + .12f), new(edge * .45f, rim + .22f), new(.09f, rim + .28f), new(.1f, rim + .34f), new(0, rim + .36f)]);
        // The knob ends at rim + .36, so the emblem's foot sits .04 deep in it.
        Emblem(rim + .32f, .52f);
    }

    /// <summary>Round, with a raised rim, leaning on nothing: it stands in its foot.</summary>
    private void Plate()
    {
        var top = Plinth(.5f);
        const float radius = 1.02f;
        // The lowest point of the rim stays .04 above the plinth; the two rods below carry the
        // plate.
        var centre = new Vector3(0, 0, top + radius + .04f);
        // Share of the radius and depth along y, from the middle of the front over the rim to the
        // middle of the back. This order makes the front's normals look forwards.
        Vector2[] relief = [new(0, .07f), new(.68f, .07f), new(.74f, .13f), new(.8f, .07f), new(.93f, .09f), new(1, .02f), new(.96f, -.05f), new(0, -.05f)];
        body.Sheet(80, 32, trophy.Main, (u, v) =>
        {
            var at = v * (relief.Length - 1);
            var i = Math.Min((int)at, relief.Length - 2);
            var p = Vector2.Lerp(relief[i], relief[i + 1], at - i);
            var (sin, cos) = MathF.SinCos(u * MathF.Tau);
            return centre + new Vector3(p.X * radius * cos, p.Y, p.X * radius * sin);
        });
        // The emblem is .09 thick round y = .1, so its back at .055 lies behind the plate's front
        // at .07 and no gap shows. Its corners reach at most .65 from the centre, inside the flat
        // field, which ends near .69.
        CutOut.Stand(body, trophy.Second, trophy.Emblem, centre + new Vector3(0, .1f, -.46f), .92f);
        foreach (var x in (ReadOnlySpan<float>)[-.34f, .34f])
            body.Rod(trophy.Second, [new(x * 1.5f, 0, top - .02f), new(x * 1.25f, .06f, top + .16f), new(x, .1f, top + .2f)], .05f);
    }

    private void Ribs()
    {
        var top = Plinth(.62f);
        const int ribs = 6;
        const float high = 1.35f;
        for (var i = 0; i < ribs; i++)
        {
            var start = i * MathF.Tau / ribs;
            body.Rod(i % 2 == 0 ? trophy.Main : trophy.Second,
                [.. Enumerable.Range(0, 7).Select(k =>
                {
                    var share = k / 6f;
                    var (sin, cos) = MathF.SinCos(start + share * 2.2f);
                    // The radius starts at .4, narrows to about .36 a third of the way up and
                    // opens to .66, which is the radius of the ring that ties the ribs together.
                    var radius = .2f + .46f * MathF.Pow(share, 1.7f) + .2f * (1 - share) * (1 - share);
                    return new Vector3(radius * cos, radius * sin, top + share * high);
                })], .062f, .8f);
        }
        body.Turned(trophy.Second, Ring(.66f, top + high, .05f));
        body.Ball(trophy.Main, new(0, 0, top + high * .55f), .2f);
        // This low dome closes the top inside the ring. Its tip is .13 above the ribs, so the
        // emblem with its foot at .08 stands firmly in it.
        body.Turned(trophy.Main,
            [new(0, top + high - .02f), new(.6f, top + high), new(.3f, top + high + .08f), new(.1f, top + high + .12f), new(0, top + high + .13f)]);
        Emblem(top + high + .08f, .84f);
    }

    private void Column()
    {
        var top = Plinth(.56f);
        const float high = 1.15f;
        // The wave has five ridges round the column. Its phase moves by 7 from foot to top, so the
        // ridges twist by 7 / 5 = 1.4 radians.
        body.Turned(trophy.Main, [new(.36f, top), new(.22f, top + .2f), new(.17f, top + .6f), new(.2f, top + .95f), new(.36f, top + high)],
            static (angle, v) => 1 + .16f * MathF.Cos(5 * angle + v * 7));
        body.Turned(trophy.Second, Ring(.38f, top + high, .05f));
        body.Ball(trophy.Accent, new(0, 0, top + high + .44f), .42f);
        // The hoops' tubes are .028 thick round a radius of .45, so their inner side at .422 just
        // clears the globe's .42. One lies level, the others tilt by about 60 degrees to either
        // side.
        foreach (var tilt in (ReadOnlySpan<float>)[0, 1.05f, -1.05f]) Hoop(new(0, 0, top + high + .44f), .45f, tilt);
        Emblem(top + high + .84f, .42f);
    }

    private void Planet()
    {
        var top = Plinth(.62f);
        // The planet's lowest point is about 1.06 above the plinth, just over the tips of the
        // leaves at 1.05.
        var centre = new Vector3(0, 0, top + 1.62f);
        Petals(top, 5, 1.05f, .42f, 1.4f);
        body.Ball(trophy.Main, centre, .56f, static way => 1 + .012f * MathF.Sin(way.Z * 16 + MathF.Sin(way.X * 3)));
        var turn = Matrix4x4.CreateRotationX(.42f) * Matrix4x4.CreateRotationY(-.3f);
        // Radius and height of the ring's section; the first point is repeated at the end to close
        // it. The inner radius of .72 leaves a gap round the planet's .56.
        Vector2[] ring = [new(.72f, 0), new(.86f, .025f), new(1.04f, 0), new(.86f, -.025f), new(.72f, 0)];
        body.Sheet(72, 8, trophy.Second, (u, v) =>
        {
            // At v = 1 the product is 4, one piece too far; the cap stays on the last piece, where
            // the share becomes 1.
            var i = Math.Min((int)(v * 4), 3);
            var p = Vector2.Lerp(ring[i], ring[i + 1], v * 4 - i);
            var (sin, cos) = MathF.SinCos(u * MathF.Tau);
            return centre + Vector3.Transform(new Vector3(p.X * cos, p.X * sin, p.Y), turn);
        });
    }

    private void Leaves()
    {
        var top = Plinth(.6f);
        var isLean = trophy.Variety % 2 == 0;
        // The ball's lowest point is about .93 above the plinth and the leaves rise to 1.3, so
        // they cup it. Even varieties get seven strongly twisted leaves, odd ones five that are
        // nearly upright.
        Petals(top, isLean ? 7 : 5, 1.3f, .56f, isLean ? 2.1f : .7f);
        body.Turned(trophy.Second, Ring(.25f, top + .34f, .05f));
        // seams and dark fields lie deeper
        body.Ball(trophy.Main, new(0, 0, top + 1.55f), .62f, Seams);
    }

    /// <summary>Blurred, since the model's corners lie too far apart for sharp steps.</summary>
    private static float Seams(Vector3 way)
    {
        const float blur = .035f;
        Vector3[] near = [new(blur, 0, 0), new(-blur, 0, 0), new(0, blur, 0), new(0, -blur, 0), new(0, 0, blur), new(0, 0, -blur)];
        // A bright spot of 1 keeps the full radius and a dark one of 0 sinks to .95 of it; an
        // average of .5 gives .975. The shifted directions are normalized again, as the ball's
        // pattern is asked for by unit direction.
        return 1 - .05f * (1 - near.Average(off => BallPaint.At(Vector3.Normalize(way + off)).X));
    }

    private void Jar()
    {
        var top = Plinth(.5f);
        // Heights run beyond 1, so with high = 1.6 the rim lies at 1.26 * 1.6 = 2.02 above the
        // plinth. The jar brings its own foot and needs no Stem.
        Vector2[] jar = [new(.24f, 0), new(.2f, .08f), new(.48f, .36f), new(.6f, .62f), new(.5f, .82f), new(.25f, .95f), new(.24f, 1.12f), new(.42f, 1.26f)];
        const float high = 1.6f;
        var widths = Bowls.Widths(jar);
        // The outside covers 7 of the outline's 11 pieces, so ridges below .45 stay on the belly.
        // They reach out by .7 of what Groove allows, which leaves the emblem above them.
        body.Turned(trophy.Main, Bowls.Hollow(jar, 1.05f, top, high), static (angle, v) => v < .45f ? 1 + (Groove - 1) * .7f * MathF.Cos(18 * angle) : 1);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            body.Rod(trophy.Second,
                [new(side * .3f, 0, top + 1.82f), new(side * .74f, 0, top + 1.78f), new(side * .9f, 0, top + 1.45f), new(side * .62f, 0, top + 1.12f)], .055f);
        body.Turned(trophy.Second, Ring(.27f, top + 1.56f, .04f));
        CutOut.Wrap(body, trophy.Second, trophy.Emblem, top + .62f, new(.86f, .8f), z => widths((z - top) / high) * 1.05f * Groove);
    }

    private void Award()
    {
        var top = Plinth(.7f);
        Stem(top, .5f, .36f);
        // A flat disc on the stem. Its top is at .6 and the figure's foot at .58, so the figure is
        // set into it.
        body.Turned(trophy.Main, [new(0, top + .5f), new(.5f, top + .5f), new(.54f, top + .55f), new(.5f, top + .6f), new(0, top + .6f)], isSharp: true);
        CutOut.Stand(body, trophy.Main, trophy.Emblem, new(0, 0, top + .58f), 1.2f, .24f);
    }

    /// <summary>Lacquered steps with a metal band; returns their height.</summary>
    private float Plinth(float radius)
    {
        // Three heights, .36, .41 and .46, by remainder of 3. The sides below go by remainder of
        // 4, so height and sides together repeat only after twelve varieties.
        var high = .36f + trophy.Variety % 3 * .05f;
        // Leagues and awards stand on black or wood; the other forms carry the competition's own
        // colour.
        var coat = trophy.Form is TrophyForm.Handled or TrophyForm.Award ? (trophy.Variety % 4 == 3 ? Coat.Wood : Coat.Black) : trophy.Accent;
        Func<float, float, float>? sides = (trophy.Variety % 4) switch
        {
            1 => static (angle, _) => Sided(angle, 8),
            2 => static (angle, _) => Sided(angle, 6),
            _ => null,
        };
        // The outline starts and ends on the axis, so the plinth is closed below and above. Sharp
        // corners keep its steps crisp.
        body.Turned(coat,
            [new(0, 0), new(radius, 0), new(radius, .09f), new(radius * .93f, .11f), new(radius * .88f, high - .06f),
            new(radius * .94f, high - .04f), new(radius * .94f, high), new(0, high)], sides, isSharp: true);
        // The metal band stands slightly proud of the lacquer between the steps. It needs the same
        // sides, or the lacquer would break through it.
        body.Turned(trophy.Main,
            [new(radius * .925f, .14f), new(radius * .95f, .15f), new(radius * .92f, high - .1f), new(radius * .885f, high - .09f)], sides, isSharp: true);
        return high;
    }

    private static float Sided(float angle, int sides)
    {
        var part = MathF.Tau / sides;
        // Radius of a regular polygon at an angle. With 8 sides the corners lie at 1.04 and the
        // middles of the sides at cos(22.5°) * 1.04 = .96. Subtracting a quarter turn puts the
        // middle of one side at the front.
        return MathF.Cos(part / 2) / MathF.Cos(MathF.IEEERemainder(angle - MathF.PI / 2, part)) * 1.04f;
    }

    /// <summary>
    /// Heights are shares of high, with a knob between .62 and .7 of it. The top stays open at
    /// radius .13 and must be covered by what stands on it.
    /// </summary>
    private void Stem(float from, float high, float foot) => body.Turned(trophy.Main,
    [
        new(foot, from), new(foot * .9f, from + .05f), new(.13f, from + high * .35f), new(.09f, from + high * .5f), new(.17f, from + high * .62f),
        new(.17f, from + high * .7f), new(.085f, from + high * .82f), new(.13f, from + high),
    ]);

    /// <summary>Soft grooves on the lower part of some bowls.</summary>
    private Func<float, float, float>? Flutes(float until) => trophy.Variety % 3 == 0
        ? (angle, v) => 1 + (Groove - 1) * MathF.Abs(MathF.Cos(9 * angle)) * Ramp.Step(until * .65f, until * .3f, v) * Ramp.Step(0, .05f, v)
        : null;

    private void Handles(Func<float, float> widths, float wide, float from, float high)
    {
        // The ends start .03 inside the bowl's surface at these two heights, so the rods' open
        // ends stay hidden in it.
        float low = widths(.28f) * wide - .03f, up = widths(.84f) * wide - .03f;
        // The curves bulge out from the wider of the two ends, so a handle doesn't cut through a
        // bowl that widens above or below.
        float lower = from + .28f * high, upper = from + .84f * high, most = MathF.Max(low, up);
        Vector2[] way = (trophy.Variety % 4) switch
        {
            0 => [new(up, upper), new(most + .26f, upper + .1f), new(most + .34f, (upper + lower) / 2), new(low + .16f, lower + .04f), new(low, lower)],
            1 => [new(up, upper - .08f), new(most + .2f, upper + .2f), new(most + .36f, upper), new(most + .22f, upper - .34f),
                new(low + .1f, lower + .1f), new(low, lower)],
            2 => [new(up, upper), new(most + .18f, upper + .02f), new(most + .3f, upper - .16f), new(most + .14f, upper - .3f),
                new(most + .2f, lower + .1f), new(low, lower)],
            _ => [new(up, upper), new(most + .3f, upper + .04f), new(most + .2f, lower + .2f), new(low, lower)],
        };
        // One curve is mirrored to both sides. The handles stay in the plane y = 0 and leave the
        // front free for the emblem.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            body.Rod(trophy.Variety % 2 == 0 ? trophy.Main : trophy.Second, [.. way.Select(p => new Vector3(side * p.X, 0, p.Y))], .055f);
    }

    /// <summary>
    /// Callers pass a foot slightly below the surface it stands on, so that no gap shows under the
    /// figure.
    /// </summary>
    private void Emblem(float foot, float height) => CutOut.Stand(body, trophy.Second, trophy.Emblem, new(0, 0, foot), height);

    /// <summary>
    /// A ring-shaped tube: u runs round the hoop and v round the tube, and the whole is tilted
    /// about x before it moves to the centre.
    /// </summary>
    private void Hoop(Vector3 centre, float radius, float tilt)
    {
        var turn = Matrix4x4.CreateRotationX(tilt);
        body.Sheet(64, 8, trophy.Main, (u, v) =>
        {
            var (sin, cos) = MathF.SinCos(u * MathF.Tau);
            var (high, far) = MathF.SinCos(v * MathF.Tau);
            var r = radius + .028f * far;
            return centre + Vector3.Transform(new Vector3(r * cos, r * sin, .028f * high), turn);
        });
    }

    /// <summary>Long leaves that twist up from the foot and open.</summary>
    private void Petals(float from, int count, float high, float reach, float twist)
    {
        for (var i = 0; i < count; i++)
        {
            var start = i * MathF.Tau / count;
            // Coats alternate, but with an odd count the first and last leaves are neighbours in
            // the same coat.
            body.Sheet(8, 24, i % 2 == 0 ? trophy.Main : trophy.Second, (u, v) =>
            {
                // The leaf draws in to a waist about a third of the way up, then the cube of v
                // opens it late and fast: at the tip the radius is .26 + reach.
                var radius = .26f - .16f * MathF.Sin(MathF.Min(1, v * 1.6f) * MathF.PI) * .7f + reach * v * v * v;
                // Half the leaf's width as an angle. Five leaves are 1.14 radians wide at the foot
                // and 1.26 apart, so a narrow gap remains; the root closes each to a point at v =
                // 1.
                var half = (.95f - .35f * v) * MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow(v, 5))) * 3f / count;
                var (sin, cos) = MathF.SinCos(start + twist * v + (u - .5f) * 2 * half);
                // The middle of the leaf stands out by .05 and its sides by nothing, which gives
                // it a curved back.
                var vault = radius + .05f * (1 - 4 * (u - .5f) * (u - .5f));
                return new Vector3(vault * cos, vault * sin, from + v * high);
            });
        }
    }

    /// <summary>
    /// The section runs from below round the outside to the top, as Turned needs for outward
    /// normals. It stays open towards the axis, so the radius must let its inner edges sink into
    /// the body that it surrounds.
    /// </summary>
    private static Vector2[] Ring(float radius, float height, float thick) =>
        [new(radius - thick * .6f, height - thick), new(radius + thick * .5f, height - thick * .6f), new(radius + thick, height),
            new(radius + thick * .5f, height + thick * .6f), new(radius - thick * .6f, height + thick)];
}
