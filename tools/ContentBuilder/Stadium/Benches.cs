using System.Numerics;
using ContentBuilder.Geometry;
using static ContentBuilder.Stadium.Roof;

namespace ContentBuilder.Stadium;

/// <summary>Two covered benches with those who wait on them; the hosts sit at +x.</summary>
internal static class Benches
{
    /// <summary>The parts of the mesh after the plain one.</summary>
    private const int Hosts = 1, Guests = 2, Shining = 3;

    private const int Seats = 14;
    private const float Middle = 13, Half = 6, Front = -40.2f, Back = -41.7f, Step = .12f, SeatGap = .82f;

    private static readonly Vector3 Navy = new(.08f, .11f, .21f), Glass = new(.24f, .34f, .48f), Steel = Grey(.8f), Leather = new(.66f, .10f, .14f);

    /// <summary>The shell from the ground behind to the roof's edge: depth and height.</summary>
    private static readonly Vector2[] Shell =
        [new(Back, 0), new(Back, 1), new(Back + .04f, 1.5f), new(Back + .22f, 1.9f), new(Back + .55f, 2.18f), new(Back + 1, 2.32f), new(Front, 2.35f)];

    public static Shapes Build()
    {
        var shapes = new Shapes(4);
        foreach (var side in (int[])[-1, 1])
        {
            var left = side * Middle - Half;
            Shelter(shapes, left, left + 2 * Half);
            for (var seat = 0; seat < Seats; seat++) Seat(shapes, left + .67f + seat * SeatGap, side, Noise.Hash(seat, side + 7));
            Drinks(shapes, side * (Middle + Half + .8f));
        }
        return shapes;
    }

    private static Vector3 At(float x, Vector2 point) => new(x, point.Y, point.X);

    private static void Shelter(Shapes shapes, float left, float right)
    {
        shapes.Box(new(left, 0, Back), new(right, Step, Front + .3f), Grey(.24f));
        foreach (var (low, high) in Shell.Zip(Shell.Skip(1)))
        {
            Vector3 Shade(Vector2 point) => Vector3.Lerp(Navy, Glass, Ramp.Step(.9f, 2.3f, point.Y));
            shapes.Quad(At(left, low), At(right, low), At(right, high), At(left, high), Vector2.Zero, Vector2.One, Shade(low), Shade(high));
            for (var x = left; x < right + .1f; x += 2) shapes.Rod(At(x, low), At(x, high), .04f, Steel, 5);
        }
        foreach (var x in (float[])[left, right])
        {
            // the ends are open above a low wall, so that cameras see along the row
            shapes.Box(new(x - .03f, 0, Back), new(x + .03f, .95f, Front), Navy * 1.5f);
            shapes.Rod(new(x, .95f, Back), new(x, .95f, Front), .04f, Steel, 5);
            shapes.Rod(new(x, 0, Front), At(x, Shell[^1]), .04f, Steel, 6);
        }
        shapes.Box(new(left - .05f, 2.14f, Front - .04f), new(right + .05f, 2.4f, Front + .04f), Navy * 1.5f);
        shapes.Box(new(left, 2.17f, Front + .04f), new(right, 2.22f, Front + .05f), new(.78f, .96f, .26f), Shining);
    }

    /// <param name="luck">From 0 to 1: whether somebody sits there, and who.</param>
    private static void Seat(Shapes shapes, float x, int side, float luck)
    {
        void Part(float half, float low, float high, float from, float to, Vector3 colour) =>
            shapes.Box(new(x - half, low, Back + from), new(x + half, high, Back + to), colour);

        Part(.1f, Step, .46f, .35f, .6f, Grey(.1f));
        Part(.29f, .46f, .57f, .25f, .78f, Leather * .9f);
        Part(.29f, .57f, 1.16f, .16f, .28f, Leather);
        Part(.13f, .57f, 1.16f, .28f, .29f, Grey(.12f));
        Part(.17f, 1.16f, 1.42f, .16f, .3f, Leather * 1.1f);
        // even numbers wear the club's colours
        var who = new Spectator((int)(luck * 997) % (Spectator.FirstStanding / 2) * 2 + (luck > .85f ? 1 : 0));
        if (luck > .25f) Crowd.Worker(shapes, who, new(x, Step, Back + .85f), side > 0 ? Hosts : Guests);
    }

    /// <summary>A cool box with bottles on it.</summary>
    private static void Drinks(Shapes shapes, float x)
    {
        shapes.Box(new(x - .35f, 0, Front - .5f), new(x + .35f, .4f, Front - .05f), new(.12f, .35f, .75f));
        shapes.Box(new(x - .37f, .4f, Front - .52f), new(x + .37f, .47f, Front - .03f), Grey(.92f));
        for (var bottle = -1; bottle <= 1; bottle++)
        {
            var foot = new Vector3(x + bottle * .17f, .47f, Front - .25f);
            shapes.Rod(foot, foot + Vector3.UnitY * .22f, .04f, new(.95f, .5f, .1f), 5);
        }
    }
}
