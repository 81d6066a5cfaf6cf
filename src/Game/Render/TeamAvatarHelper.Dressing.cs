namespace HV;

public static partial class TeamAvatarHelper
{
    /// <summary>What a portrait shows of the body.</summary>
    private static PlayerTextureAtlasData?[] BustLayouts => [PlayerBodyLod1TextureAltasData, PlayerClothupLod1TextureAltasData, null, null];

    internal static PlayerTextureAtlasData[] HeadLayouts => [PlayerEyeLod1TextureAltasData, PlayerFaceLod1TextureAltasData];

    internal static PlayerTextureAtlasData[] BodyLayouts(ActionPlayerTextureSupplier supplier) =>
    [
        string.IsNullOrEmpty(supplier.appearancePathInfo.GlovePath) ? PlayerBodyLod1TextureAltasData : GlovedBody,
        PlayerClothupLod1TextureAltasData, PlayerClothdownLod1TextureAltasData, PlayerShoesLod1TextureAltasData,
    ];

    /// <summary>
    /// Dresses each model as the player of the same place, in a kit of his team. Figures of a match get their paint over the next frames,
    /// see <see cref="PaintQueue"/>; those for looks from near only have it at once.
    /// </summary>
    public static void Apply(IReadOnlyList<SceneObject> players, int teamAvatarId, IReadOnlyList<ClubPlayer> clubPlayers, bool hairAtlas,
        bool OnlyApplyHD = false, bool isPlyaerIcon = false, bool OnlyApplyLD = false) =>
        Apply(players, teamAvatarId, clubPlayers, (render, data) =>
        {
            if (OnlyApplyHD) ApplySinglePlayer(render, data.supplier!, hairAtlas, true, isPlyaerIcon);
            else PaintLater(render, data.supplier!, hairAtlas, OnlyApplyLD);
        });

    /// <summary>Dresses one figure of a match as a keeper or an outfield man, whatever the player's role is by now.</summary>
    public static void Apply(SceneObject model, int teamAvatarId, ClubPlayer player, bool isKeeper, bool OnlyApplyLD)
    {
        var look = GetPlayerAppearanceByClubPlayer(player, GetApproximateNumberColor(teamAvatarId));
        look.GlovePath = isKeeper ? GetGlovePathByName(ClubPlayerDataConfigs.GetConfigByClubPlayer(player, out _)?.glove) : "";
        var data = Describe(model, GetTeamKitPathInfo(teamAvatarId, player.Team!, isKeeper), look, player.IsFemale);
        PaintLater(model.Get<PlayerRender>()!, data.supplier!, hairAtlas: false, OnlyApplyLD);
    }

    /// <summary>Only for looks from near.</summary>
    public static void ApplyHD(IReadOnlyList<SceneObject> players, int teamAvatarId, IReadOnlyList<ClubPlayer> clubPlayers, bool hairAtlas) =>
        Apply(players, teamAvatarId, clubPlayers, hairAtlas, OnlyApplyHD: true);

    /// <summary>Only the head, for a portrait. Players without a team have one too.</summary>
    public static void ApplyPlayerIcon(IReadOnlyList<SceneObject> players, int teamAvatarId, IReadOnlyList<ClubPlayer> clubPlayers, bool hairAtlas)
    {
        for (var k = 0; k < players.Count; k++)
        {
            var render = players[k].Get<PlayerRender>()!;
            PlayerAppearanceTool2021.ApplyHeadInfo(render, HeadOf(clubPlayers[k]), MainPlayerTextureAltasData, BustLayouts, HeadLayouts, hairAtlas);
        }
    }

    /// <summary>The files that painting a head reads.</summary>
    internal static IEnumerable<string> FilesOfHead(ClubPlayer player) => HeadOf(player).HeadFiles();

    private static ActionPlayerTextureSupplier HeadOf(ClubPlayer player) =>
        new(default, GetPlayerAppearanceByClubPlayer(player, null), player.IsFemale);

    /// <summary>Describes kits and looks on the models and leaves the painting to the action.</summary>
    public static void Apply(IReadOnlyList<SceneObject> players, int teamAvatarId, IReadOnlyList<ClubPlayer> clubPlayers,
        Action<PlayerRender, AppearanceData> action)
    {
        var rows = TeamAvatartConfigChache.GetTeamAvatarConfig(teamAvatarId);
        var numbers = GetApproximateNumberColor(teamAvatarId);
        var (team, isHome) = (clubPlayers[0].Team!, IsHomeAvatarId(teamAvatarId));
        var keeper = ParsePlayerInfo(rows[0], team, true, isHome);
        var outfield = ParsePlayerInfo(rows[1], team, false, isHome);
        for (var k = 0; k < players.Count; k++)
        {
            var look = GetPlayerAppearanceByClubPlayer(clubPlayers[k], numbers);
            // the goalkeeper comes first; nobody else wears gloves
            if (k > 0) look.GlovePath = "";
            var data = Describe(players[k], clubPlayers[k].roleInTeam == UIRole.GK ? keeper : outfield, look, clubPlayers[k].IsFemale);
            var render = players[k].Get<PlayerRender>()!;
            action(render, data);
            render.ShowSideline(false);
        }
    }

    /// <summary>Paints one model.</summary>
    public static void ApplySinglePlayer(IPlayerRender playerRender, ActionPlayerTextureSupplier supplie, bool hairAtlas,
        bool OnlyApplyHD = false, bool isPlyaerIcon = false, bool OnlyApplyLD = false)
    {
        var far = MainPlayerTextureAltasData;
        var body = OnlyApplyHD && isPlyaerIcon ? BustLayouts : BodyLayouts(supplie);
        if (OnlyApplyHD) PlayerAppearanceTool2021.ApplyAllHDInfo(playerRender, supplie, far, body, HeadLayouts, hairAtlas);
        else if (OnlyApplyLD) PlayerAppearanceTool2021.ApplyLowDefinitionInfo(playerRender, supplie, far, body, HeadLayouts, hairAtlas);
        else PlayerAppearanceTool2021.ApplyAllInfo(playerRender, supplie, far, body, HeadLayouts, hairAtlas);
    }

    private static void PaintLater(PlayerRender render, ActionPlayerTextureSupplier supplier, bool hairAtlas, bool farOnly)
    {
        // the caller may choose the level of detail next, which depends on this
        if (supplier.IsFemale) render.MarkFemale();
        else render.ResetFemaleFlag();
        // a processor that draws in place of a card paints for looks from near only whom somebody looks at
        PaintQueue.Add(new PaintJob(render, supplier, hairAtlas, near: !farOnly && !Loop.Gpu.Info.Software));
    }

    private static AppearanceData Describe(SceneObject model, PlayerKitPathInfo kit, PlayerAppearancePathInfo look, bool isFemale)
    {
        var data = model.AddComponentNotExist<AppearanceData>();
        data.supplier ??= new ActionPlayerTextureSupplier(kit, look, isFemale);
        (data.supplier.kitPathInfo, data.supplier.appearancePathInfo, data.supplier.IsFemale) = (kit, look, isFemale);
        return data;
    }
}
