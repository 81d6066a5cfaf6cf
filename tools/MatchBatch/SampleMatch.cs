using System.Globalization;
using System.Text;

namespace MatchBatch;

/// <summary>Builds match configurations as the game sends them, for two teams of given ratings.</summary>
internal static class SampleMatch
{
    // 4-4-2: what each slot plays, where it stands, how tall its man is and which attributes count for him.
    // Both teams have the same men, or the taller ones would win more often.
    private static readonly (string Role, float X, float Y, float Height, PlayerProperty[] Counts)[] Slots =
    [
        ("GK", -1, 0, 1.89f, [PlayerProperty.PhysicalReaction, PlayerProperty.PhysicalAgility]),
        ("LB", -0.7f, 0.8f, 1.77f, Back),
        ("CB", -0.8f, 0.27f, 1.87f, Back),
        ("CB", -0.8f, -0.27f, 1.87f, Back),
        ("RB", -0.7f, -0.8f, 1.77f, Back),
        ("LM", 0, 0.8f, 1.77f, Middle),
        ("CM", -0.1f, 0.27f, 1.8f, Middle),
        ("CM", -0.1f, -0.27f, 1.8f, Middle),
        ("RM", 0, -0.8f, 1.77f, Middle),
        ("CF", 0.6f, 0.25f, 1.84f, Front),
        ("CF", 0.8f, -0.25f, 1.84f, Front),
    ];

    private static PlayerProperty[] Back =>
    [
        PlayerProperty.TechnicalStandingtackle, PlayerProperty.MentalDefensivepositioning, PlayerProperty.PhysicalBalance,
        PlayerProperty.PhysicalReaction, PlayerProperty.PhysicalVelocity, PlayerProperty.TechnicalShortpass,
    ];

    private static PlayerProperty[] Middle =>
    [
        PlayerProperty.TechnicalShortpass, PlayerProperty.TechnicalHighpass, PlayerProperty.MentalVision, PlayerProperty.TechnicalBallcontrol,
        PlayerProperty.PhysicalStamina, PlayerProperty.TechnicalDribble, PlayerProperty.PhysicalReaction,
    ];

    private static PlayerProperty[] Front =>
    [
        PlayerProperty.TechnicalShot, PlayerProperty.PhysicalShotpower, PlayerProperty.TechnicalVolley, PlayerProperty.TechnicalBallcontrol,
        PlayerProperty.TechnicalDribble, PlayerProperty.PhysicalVelocity, PlayerProperty.PhysicalAcceleration, PlayerProperty.PhysicalReaction,
    ];

    public static MatchConfig Config(float minutes, int home, int away, bool computerOnly = true, string more = "", bool knockOut = false)
    {
        var config = new MatchConfig
        {
            HasExtraTime = knockOut,
            HasPenalties = knockOut,
            ConfigString = string.Create(CultureInfo.InvariantCulture, $"""
                "ai_keyboard" "{(computerOnly ? "true" : "false")}"
                "match_duration" "{minutes / 90}"
                "ballRadius" "0.13"
                "ai_new_mark_support" "true"
                "match_difficulty" "0.6"
                "fatigue_factor_inv" "0.00003"
                "fatigue_stamina_factor" "1"
                {more}
                """),
        };
        config.PlayerCount.AddRange([11, 11]);
        config.TeamData.Add(Team(0, home));
        config.TeamData.Add(Team(1, away));
        return config;
    }

    /// <summary>A user has the first side, against a computer of this difficulty; each number gives another match.</summary>
    public static MatchConfig WithUser(float minutes, int home, int away, float difficulty, ulong number) => Config(minutes, home, away, computerOnly: false,
        string.Create(CultureInfo.InvariantCulture, $"\"match_difficulty\" \"{difficulty}\"\n\"x\" \"{number}\""));

    private static TeamData Team(int team, int rating)
    {
        var data = new TeamData { Teamid = team, FormationXml = Formation() };
        for (var i = 0; i < 18; i++) data.Players.Add(Player(3000 + team * 100 + i, i < 11 ? i : (i - 11) * 2 % 11, rating));
        return data;
    }

    private static string Formation()
    {
        var text = new StringBuilder();
        for (var i = 0; i < Slots.Length; i++)
            text.Append(CultureInfo.InvariantCulture,
                $"<p{i + 1}>\n<position>{Slots[i].X:f2},{Slots[i].Y:f2}</position>\n<role>{Slots[i].Role}</role>\n</p{i + 1}>\n");
        return text.ToString();
    }

    private static PlayerData Player(int id, int slot, int rating)
    {
        var player = new PlayerData { Playerid = id, BaseStat = rating / 100f, Age = 25, Height = Slots[slot].Height };
        foreach (var key in Enum.GetValues<PlayerProperty>())
            if ((int)key is not (8 or 13 or 16 or 17 or 18 or 20))
                player.Properties[(int)key] = Curve(Slots[slot].Counts.Contains(key) ? rating : rating - 15);
        return player;
    }

    /// <summary>The game's curve from an attribute of 0 to 100 to the engine's 0 to 1.</summary>
    private static float Curve(int attribute) =>
        (float)(0.5 + 0.5 * Math.Sin((Math.Clamp(attribute, 0, 100) / 100.0 - 0.5) * Math.PI));
}
