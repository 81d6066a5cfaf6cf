using System.Numerics;

namespace ContentBuilder.Pictures.Trophies;

/// <summary>What a part of a trophy is made of.</summary>
/// <param name="Metal">1 for metal, 0 for lacquer.</param>
internal readonly record struct Coat(Vector3 Colour, float Metal = 1)
{
    public static readonly Coat
        Gold = new(new(1, .76f, .26f)), Silver = new(new(.80f, .85f, .93f)), Bronze = new(new(.86f, .54f, .32f)),
        Black = new(new(.075f, .08f, .11f), 0), Wood = new(new(.25f, .12f, .06f), 0);
}
