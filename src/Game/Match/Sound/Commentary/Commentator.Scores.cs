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

    private void Conclude(IMatch match)
    {
        var lead = Math.Abs(match.Socres[0] - match.Socres[1]);
        if (lead == 0) Say(CommentaryID.vfx_end_of_match_draw_01, 3);
        else if (match.CurrentMatchPhase == MatchPhase.Penalties) PlaySound(CommentaryID.vfx_end_of_match_win_30);
        else if (lead == 1) Say(CommentaryID.vfx_end_of_match_win_10, 2);
        else if (lead <= 3) Say(CommentaryID.vfx_end_of_match_win_01, 3);
        else Say(CommentaryID.vfx_end_of_match_win_20, 3);
    }
}
