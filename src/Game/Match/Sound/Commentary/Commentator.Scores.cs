using EngineMessages;

namespace HV;

public sealed partial class Commentator
{
    private const int FramesBetweenLooks = 300;

    /// <summary>Of so many looks at the score one is spoken about.</summary>
    private const int Chance = 10;

    private int frameConter;
    private bool Player1stScore, Player2stScore;

    /// <summary>Once in the middle of each half the score may be told.</summary>
    private void MentionScore(long milliseconds, int[] score)
    {
        if (++frameConter < FramesBetweenLooks) return;
        frameConter = 0;
        switch (milliseconds)
        {
            case >= 1_201_000 and < 2_400_000 when !Player1stScore && Rng.Shared.Range(0, Chance) == 0:
                Player1stScore = true;
                TellScore(score);
                break;
            case >= 3_601_000 and < 4_800_000 when !Player2stScore && Rng.Shared.Range(0, Chance) == 0:
                Player2stScore = true;
                TellScore(score);
                break;
        }
    }

    /// <summary>Few scores have a line.</summary>
    private void TellScore(int[] score)
    {
        if (Enum.TryParse<CommentaryID>($"vfx_game_score_{score[0]}_{score[1]}", out var line)) PlaySound(line);
    }

    /// <summary>Once, at the whistle or when a shoot-out is decided.</summary>
    private void Conclude(IMatch match, float delay)
    {
        if (concluded) return;
        concluded = true;
        var lead = Math.Abs(match.Socres[0] - match.Socres[1]);
        if (lead == 0) Announce(CommentaryID.vfx_end_of_match_draw_01, 3, delay);
        else if (match.CurrentMatchPhase == MatchPhase.Penalties) Announce(CommentaryID.vfx_end_of_match_win_30, 1, delay);
        else if (lead == 1) Announce(CommentaryID.vfx_end_of_match_win_10, 2, delay);
        else if (lead <= 3) Announce(CommentaryID.vfx_end_of_match_win_01, 3, delay);
        else Announce(CommentaryID.vfx_end_of_match_win_20, 3, delay);
    }

    /// <summary>Extra time or a shoot-out follows the whistle.</summary>
    internal static bool GoesOn(CupMatchBase fixture, MatchPhase phase, IReadOnlyList<int> goals)
    {
        var home = goals[0] + fixture.HomeScoreOfTwoMatchs - fixture.homeScore;
        var away = goals[1] + fixture.AwayScoreOfTwoMatchs - fixture.awayScore;
        return phase switch
        {
            MatchPhase._1StExtraTime => true,
            MatchPhase._2NdHalf => home == away && (fixture.HasExtraTime || fixture.HasPenalties),
            _ => home == away && fixture.HasPenalties,
        };
    }
}
