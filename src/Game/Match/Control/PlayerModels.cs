namespace HV;

/// <summary>Dresses the models of a match.</summary>
internal static class PlayerModels
{
    extension(InGamePlayer player)
    {
        /// <summary>His model while he is on the pitch.</summary>
        public PlayerBoneHolder? playerBoneHolder
        {
            get => (PlayerBoneHolder?)player.Model;
            set => player.Model = value;
        }
    }

    /// <summary>Each model as the player of the same place, in the kit of a team, as he is seen during play.</summary>
    public static void Dress(IReadOnlyList<SceneObject> models, int jersey, IReadOnlyList<ClubPlayer> players)
    {
        TeamAvatarHelper.Apply(models, jersey, players, hairAtlas: true, OnlyApplyLD: Halvorine.IsLowMemoryDevice());
        foreach (var model in models) model.Get<PlayerRender>()!.SwitchLod(high: false);
    }

    /// <summary>Chooses kits that can be told apart for a fixture that has none yet.</summary>
    public static void ChooseKits(CupMatchBase match)
    {
        if (match.HomeJersey != 0 && match.AwayJersey != 0) return;
        var (home, away) = (match.homeTeam, match.awayTeam);
        (match.HomeJersey, match.AwayJersey) = TeamAvatarHelper.FixHomeAwayClothColor([home.HomeJersey, home.AwayJersey], [away.HomeJersey, away.AwayJersey]);
    }
}
