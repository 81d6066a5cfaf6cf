/*
 * Stores and restores a match in open play as flat lists of floats in a MatchProgress. Write adds
 * three values per man and nine for the ball, and notes who has it and how. TryRestore tests the
 * lists first, then places men and ball, lets play go on and hands the ball over through Give.
 * Rows of men are found again by their index in Databaseids, which Progress.Write fills side by
 * side, so match.Men has to run in that same order.
 */
using System.Numerics;

namespace Football;

/// <summary>The part of a stored match that only counts while the ball is in play: where everybody was, and what the ball did.</summary>
internal static class OpenPlay
{
    private const int ManValues = 3, BallValues = 9;

    public static void Write(Match match, MatchProgress progress)
    {
        foreach (var man in match.Men) progress.MenInPlay.Add([man.Position.X, man.Position.Y, man.Heading]);
        foreach (var part in new[] { match.Ball.Position, match.Ball.Velocity, match.Ball.Spin }) progress.BallInPlay.Add([part.X, part.Y, part.Z]);
        var flight = match.Flight;
        // With nobody to name the id is -1, and TryRestore gives up unless it finds a man with
        // that id.
        progress.BallPlayer = (match.Holder ?? match.Owner ?? match.LastToucher)?.Profile.Id ?? -1;
        // Holder is tested before Owner, so hands win if both are set.
        progress.BallControl = match.Holder is not null ? BallControl.Hands
            : match.Owner is not null ? BallControl.Feet
            : flight is { Open: true, Kind: KickKind.Shot } ? BallControl.Shot : BallControl.Kicked;
        if (flight is { Open: true, Deflected: false }) progress.BallRestart = flight.Restart;
    }

    /// <summary>False when the record has no ball in play, or is damaged.</summary>
    public static bool TryRestore(Match match, MatchProgress progress)
    {
        // A record written at a restart has empty lists and fails here; 22 men need 66 values.
        if (progress.BallInPlay.Count != BallValues || progress.MenInPlay.Count != progress.Databaseids.Count * ManValues) return false;
        if (!progress.BallInPlay.Concat(progress.MenInPlay).All(float.IsFinite)) return false;
        // The last test, so a refused record leaves the match untouched.
        if (Find(match, progress.BallPlayer) is not { } last) return false;
        for (var i = 0; i < progress.Databaseids.Count; i++)
        {
            var place = new Vector2(progress.MenInPlay[i * ManValues], progress.MenInPlay[i * ManValues + 1]);
            // Man 2 reads values 6 and 7 as his place and 8 as his heading; one no longer on the
            // pitch is skipped.
            Find(match, progress.Databaseids[i])?.Put(Pitch.Inside(place, -Pitch.GoalDepth), progress.MenInPlay[i * ManValues + 2]);
        }
        (match.Ball.Position, match.Ball.Velocity, match.Ball.Spin) = (Part(progress, 0), Part(progress, 1), Part(progress, 2));
        // The ball must be in place by now, since PlayOn and Give both start from its ground
        // position.
        match.Restarts.PlayOn(last, match.Ball.Ground);
        match.NewPath();
        Give(match, last, progress);
        return true;
    }

    private static void Give(Match match, Man last, MatchProgress progress)
    {
        switch (progress.BallControl)
        {
            case BallControl.Feet: match.Touches.Take(last); return;
            case BallControl.Hands: match.Keepers.Hold(last); return;
        }
        match.LastToucher = last;
        // A loose ball needs a flight; its target lies one second ahead, so from (10, 0) at (8, 2)
        // m/s it is (18, 2).
        match.Flight = new Flight
        {
            Kicker = last,
            Kind = progress.BallControl == BallControl.Shot ? KickKind.Shot : KickKind.Short,
            Since = match.Now,
            Restart = progress.BallRestart,
            From = match.Ball.Ground,
            Target = match.Ball.Ground + match.Ball.GroundVelocity,
        };
        match.User.OnPossession(last.Side);
        match.Saves.GoOn();
    }

    private static Man? Find(Match match, int id) => Array.Find(match.Men, man => !man.Off && man.Profile.Id == id);

    private static Vector3 Part(MatchProgress progress, int part) =>
        new(progress.BallInPlay[part * 3], progress.BallInPlay[part * 3 + 1], progress.BallInPlay[part * 3 + 2]);
}
