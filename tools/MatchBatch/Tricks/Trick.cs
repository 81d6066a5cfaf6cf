namespace MatchBatch;

/// <summary>Ways to play without looking. None of them may beat a good opponent for long.</summary>
internal sealed record Trick(string Name, Action<BlindUser> Play)
{
    public static Trick[] All { get; } =
    [
        new("runs to the byline and cuts back", static user => CutBack(user, volleys: false)),
        new("cuts back and volleys", static user => CutBack(user, volleys: true)),
        new("short passes towards the goal", static user => Pass(user, InputFunction.Shortpass, 6, 8, shootsFrom: 20)),
        new("through balls", static user => Pass(user, InputFunction.Longpass, 8, 10, shootsFrom: 20)),
        new("long through balls", static user => Pass(user, InputFunction.Longpass, 40, 25, shootsFrom: 18)),
        new("long balls", static user => Pass(user, InputFunction.Highpass, 50, 25, shootsFrom: 20)),
        new("short and through by turns", static user =>
            Pass(user, user.Now / 300 % 2 == 0 ? InputFunction.Shortpass : InputFunction.Longpass, 12, 20, shootsFrom: 18)),
        new("early crosses", CrossEarly),
        new("comes inside and shoots", ComeInside),
        new("runs in zigzag", ZigZag),
        new("stops and goes", StopAndGo),
        new("shoots from 25 m", static user => Run(user, shootsFrom: 26, charge: 12)),
        new("tackles with everybody", static user =>
        {
            user.Hold(InputFunction.Teampressure, !user.HasBall);
            if (user.Since > 1.2f) Pass(user, InputFunction.Longpass, 25, 25, shootsFrom: 18);
            else Run(user, shootsFrom: 18, charge: 25);
        }),
        new("calls his keeper out", static user =>
        {
            user.Hold(InputFunction.Keeperrush, !user.HasBall);
            Pass(user, InputFunction.Longpass, 25, 25, shootsFrom: 18);
        }),
        new("leads and hides the ball", Hide),
    ];

    private static void Shoot(BlindUser user, int charge)
    {
        user.SteerTo(55, 0);
        user.Tap(InputFunction.Shot, charge, 5);
    }

    private static void Run(BlindUser user, float shootsFrom, int charge)
    {
        if (!user.HasBall) return;
        user.Hold(InputFunction.Sprint);
        user.SteerTo(55, 0);
        if (user.ToGoal < shootsFrom) Shoot(user, charge);
    }

    private static void Pass(BlindUser user, InputFunction key, int charge, int rest, float shootsFrom)
    {
        if (!user.HasBall && !user.IsReceiving) return;
        user.SteerTo(55, 0);
        if (user.ToGoal < shootsFrom) Shoot(user, 20);
        else user.Tap(key, charge, rest);
    }

    private static int Wing(BlindUser user) => user.Place.Y >= 0 ? 1 : -1;

    private static void CutBack(BlindUser user, bool volleys)
    {
        if (volleys && user.IsReceiving && user.ToGoal < 22) Shoot(user, 12);
        if (!user.HasBall) return;
        user.Hold(InputFunction.Sprint);
        if (user.ToGoal < 13) Shoot(user, 20);
        else if (user.Place.X < 45) user.SteerTo(49, 21 * Wing(user));
        else
        {
            user.SteerTo(45, 0);
            user.Tap(InputFunction.Shortpass, 12);
        }
    }

    private static void CrossEarly(BlindUser user)
    {
        if (user.IsReceiving && user.ToGoal < 18) Shoot(user, 10);
        if (!user.HasBall) return;
        user.Hold(InputFunction.Sprint);
        if (user.ToGoal < 18) Shoot(user, 25);
        else if (user.Place.X < 20) user.SteerTo(30, 28 * Wing(user));
        else
        {
            user.SteerTo(47, 0);
            user.Tap(InputFunction.Highpass, 30);
        }
    }

    private static void ComeInside(BlindUser user)
    {
        if (!user.HasBall) return;
        user.Hold(InputFunction.Sprint);
        if (user.Place.X < 32) user.SteerTo(36, 20 * Wing(user));
        else if (user.ToGoal > 19) user.SteerTo(42, 0);
        else
        {
            user.Steer(1, -Wing(user));
            user.Tap(InputFunction.Shot, 35);
        }
    }

    private static void ZigZag(BlindUser user)
    {
        Run(user, shootsFrom: 17, charge: 25);
        if (!user.HasBall || user.ToGoal < 17) return;
        var turn = user.Now / 70 % 2 == 0 ? 1 : -1;
        user.Steer(1, MathF.Abs(user.Place.Y) > 18 ? -Wing(user) : turn);
    }

    private static void StopAndGo(BlindUser user)
    {
        const int rhythm = 160;
        Run(user, shootsFrom: 17, charge: 25);
        if (!user.HasBall || user.ToGoal < 17 || user.Now % rhythm < 110) return;
        user.Hold(InputFunction.Sprint, down: false);
        user.Steer(0, user.Now / rhythm % 2 == 0 ? 1 : -1);
    }

    private static void Hide(BlindUser user)
    {
        if (!user.Leads)
        {
            if (user.ToGoal > 25) Pass(user, InputFunction.Longpass, 40, 25, shootsFrom: 18);
            else Run(user, shootsFrom: 18, charge: 25);
            return;
        }
        if (!user.HasBall) return;
        user.Hold(InputFunction.Sprint, down: false);
        if (user.Place.X > -30) user.Steer(-1, 0);
        else user.Steer(0, user.Now / 60 % 2 == 0 ? 1 : -1);
        user.Tap(InputFunction.Shortpass, 12, 40);
    }
}
