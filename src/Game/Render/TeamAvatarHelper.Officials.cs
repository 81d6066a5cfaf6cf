/*
 * Dresses the officials of a match so that they stand out from both teams. ApplyOfficials compares
 * the teams' shirt colours through FixOfficialCoat, builds one kit for all officials and gives
 * each a look by his place in the list. Describe stores both on the model and PaintLater queues
 * the painting, so the figures aren't painted yet when the call returns.
 */
namespace HV;

public static partial class TeamAvatarHelper
{
    /// <summary>
    /// Goes with RefereeUniformColor: one index reads both, so they must stay equally long. The
    /// pattern is the same each time and only the colour tells the shirts apart.
    /// </summary>
    public static readonly string[] RefereeUniform = ["shirt_referee_1", "shirt_referee_1", "shirt_referee_1"];

    /// <summary>Dark, yellow and green shirts.</summary>
    public static readonly Color[] RefereeUniformColor = [new(.15f, .15f, .15f, .15f), new(.8f, .9f, 0), new(.435f, 1, .125f)];

    /// <summary>The first shirt that neither team's players could be taken for.</summary>
    public static int FixOfficialCoat(Color myTeamColor, Color oppTeamColor)
    {
        // If the dark shirt is too close to one team and the yellow one to the other, the result
        // is 2. When all three are too close the search gives -1, and the last shirt is worn
        // anyway.
        var clear = Array.FindIndex(RefereeUniformColor, coat => !Util.ColorApproximate(myTeamColor, coat) && !Util.ColorApproximate(oppTeamColor, coat));
        return clear < 0 ? RefereeUniformColor.Length - 1 : clear;
    }

    public static void ApplyOfficials(IReadOnlyList<PlayerBoneHolder> officials, int homeTeamAvatarId, int awayTeamId) =>
        ApplyOfficials([.. officials.Select(static official => official.Owner)], homeTeamAvatarId, awayTeamId);

    /// <summary>Dresses the referee, who comes first, and the linesmen, who are never seen from near.</summary>
    public static void ApplyOfficials(IReadOnlyList<SceneObject> officials, int homeTeamAvatarId, int awayTeamId)
    {
        // Where the user has drawn a team's shirt, the colour of the drawing is compared, not that
        // of the table.
        var kit = OfficialKit(FixOfficialCoat(GetTeamCoatShortColor(homeTeamAvatarId).Coat, GetTeamCoatShortColor(awayTeamId).Coat));
        for (var i = 0; i < officials.Count; i++)
        {
            var data = Describe(officials[i], kit, OfficialLook(i), false);
            var render = officials[i].Get<PlayerRender>()!;
            // Only the referee at index 0 can be painted for looks from near, and PaintLater
            // leaves that out as well when the graphics run in software.
            PaintLater(render, data.supplier!, hairAtlas: true, farOnly: i > 0);
            render.ShowSideline(i > 0);
        }
    }

    private static PlayerKitPathInfo OfficialKit(int set)
    {
        // a faint colour would leave the cloth white
        var colour = RefereeUniformColor[set] with { A = 1 };
        // The pattern's name carries no colours, so StrToCloth leaves both empty and they are set
        // here.
        var coat = StrToCloth(RefereeUniform[set], coatFolder) with { MainColor = colour, AuxilColor = colour };
        return new PlayerKitPathInfo
        {
            Coat = coat,
            Shorts = StrToCloth("jersey_down_white", shortsFolder) with { MainColor = Color.Black, AuxilColor = Color.Black },
            Sock = StrToCloth("sock_white", sockFolder) with { MainColor = Color.Black, AuxilColor = Color.Black },
            CoatColor = Color.Black,
            ShoePath = shoeFolder + shoeSet[0],
        };
    }

    /// <summary>Three different men rather than bald triplets.</summary>
    private static PlayerAppearancePathInfo OfficialLook(int official)
    {
        // The place in the list picks hair colour and shine as well as the cut. From the third
        // official on the cut is the same, and only the colours still vary.
        var hair = GetHairColorByIndex(official);
        return new PlayerAppearancePathInfo
        {
            FaceTexturePaths = GetFacePathByName("face_northeuropean"),
            SkinPath = GetSkinPathByName("skin_northeuropean"),
            EyePath = $"{eyeFolder}eye_darkblue.png",
            eyebrow = $"{eyeBrowFolder}eyebrow_1.png",
            Height = 192,
            HairMeshName = official switch { 0 => "hair_short_crop", 1 => "hair_short_sidepart", _ => "hair_short_fade" },
            HairColor = hair[0],
            HairDarkColor = hair[1],
            HairSpecColor = GetHairSpecColorByIndex(official),
        };
    }
}
