/*
 * Builds the PlayerData that describes one player to the engine. SetPlayerConfig fills the general
 * fields from the club player and the match player, then walks the pairs that Abilities lists and
 * stores each value under its property's number. Every ability passes through
 * ConvertPlayerAbility, a state buff, the offset and a clamp, in that order.
 */
using EngineMessages;

namespace HV;

/// <summary>Tells the engine what a player can do.</summary>
internal static class PlayerConfig
{
    private const float WomenVelocity = .9f, WomenShotPower = .8f;

    /// <param name="ratingOffset">What the easiest levels give the user's players.</param>
    public static PlayerData SetPlayerConfig(InGamePlayer player, float ratingOffset, float power)
    {
        var clubPlayer = player.clubPlayer;
        // The rating becomes a share of 1 and is capped there: 85 with an offset of .2 gives 1,
        // not 1.05.
        var data = new PlayerData
        {
            Playerid = player.databaseId,
            BaseStat = Math.Min(clubPlayer.Rating() / 100f + ratingOffset, 1),
            Age = clubPlayer.age,
            Height = clubPlayer.height / 100f,
            Role = (int)FormationTool.ConvertUIPositionToAIRole(clubPlayer.position[0]),
            Fatigue = player.BeforeGameFatigues,
            Gender = clubPlayer.IsFemale ? Gender.Female : Gender.Male,
        };
        foreach (var (property, value) in Abilities(clubPlayer)) data.Properties[(int)property] = Clamped(property, value);
        return data;

        float Clamped(PlayerProperty property, int ability)
        {
            var stamina = property == PlayerProperty.PhysicalStamina;
            // Acceleration keeps a factor of 1, so the player's state leaves it unchanged.
            var buff = property == PlayerProperty.PhysicalAcceleration ? 1 : clubPlayer.GetStateBuff(stamina);
            // The offset is added after the buff and is not scaled by it. With offset .1, curve
            // value .9 and buff 1.2 the sum is 1.18: stamina keeps it, others are cut to 1.
            return Math.Clamp(ratingOffset + ConvertPlayerAbility(ability, power) * buff, 0, stamina ? 2 : 1);
        }
    }

    /// <summary>From 0 to 100 onto a curve from 0 to 1 that is steepest in the middle.</summary>
    public static float ConvertPlayerAbility(int ability, float power)
    {
        if (ABTest.MatchConfigIndex > 0) return ability / 100f;
        // With power 1, 25 gives about .15, 50 gives .5 and 75 about .85; a higher power lowers
        // everything between the ends.
        return MathF.Pow(.5f + .5f * MathF.Sin((ability / 100f - .5f) * MathF.PI), power);
    }

    private static (PlayerProperty, int)[] Abilities(ClubPlayer p) =>
    [
        (PlayerProperty.PhysicalBalance, p.balance),
        (PlayerProperty.PhysicalReaction, p.reaction),
        (PlayerProperty.PhysicalAcceleration, p.acceleration),
        (PlayerProperty.PhysicalVelocity, Share(p.velocity, p.IsFemale ? WomenVelocity : 1)),
        (PlayerProperty.PhysicalStamina, p.stamina),
        (PlayerProperty.PhysicalAgility, p.agility),
        (PlayerProperty.PhysicalShotpower, Share(p.shotpower, p.IsFemale ? WomenShotPower : 1)),
        (PlayerProperty.TechnicalStandingtackle, p.standingtackle),
        (PlayerProperty.TechnicalBallcontrol, p.ballcontrol),
        (PlayerProperty.TechnicalDribble, p.dribble),
        (PlayerProperty.TechnicalShortpass, p.shortpass),
        (PlayerProperty.TechnicalHighpass, p.highpass),
        (PlayerProperty.TechnicalShot, p.shot),
        (PlayerProperty.TechnicalVolley, p.volley),
        (PlayerProperty.MentalDefensivepositioning, p.mental_defensivepositioning),
        (PlayerProperty.MentalVision, p.mental_vision),
    ];

    /// <summary>
    /// Adding .5 before the cast rounds to the nearest whole: 74 at .9 is 66.6 and becomes 67.
    /// </summary>
    private static int Share(int ability, float part) => (int)(.5f + ability * part);
}
