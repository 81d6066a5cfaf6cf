using System.Numerics;
using Football;

namespace Bench.Figures;

using Match = Football.Match;

/// <summary>How all men moved during the last seconds.</summary>
internal sealed class Past
{
    private const int Steps = 400;

    private readonly Vector2[,] velocities = new Vector2[Steps, 22];
    private int now;

    public void Note(Match match)
    {
        now = match.Now;
        foreach (var man in match.Men) velocities[now % Steps, man.Index] = man.Velocity;
    }

    public Vector2 Velocity(Man man, int stepsAgo) => velocities[(now - stepsAgo + Steps) % Steps, man.Index];

    public float Speed(Man man, int stepsAgo) => Velocity(man, stepsAgo).Length();
}
