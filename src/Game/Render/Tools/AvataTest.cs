using Srv;

namespace HV;

/// <summary>A developers' tool on a player model: dresses it in every club's kit and names those that fail, or in one that is typed in.</summary>
public sealed class AvataTest : Component
{
    public const string Scene = "Scenes/AvataTest", KitFolder = "Assets/GameData/excels/teamAvatar";

    private const int FirstKit = 20_000, LastKit = 20_999, MenOfAKit = 10, Batch = 21, OfficialsFrom = 12;
    private const float StartSeconds = .8f, RestSeconds = 1.5f;

    /// <summary>The kit's id.</summary>
    public InputField team = null!;

    /// <summary>How many players; more than a team has means the officials.</summary>
    public InputField player = null!;

    public RawImage texture = null!;

    private TeamDataManager? TeamManager;
    private PlayerManager? playerManager;

    /// <summary>The run through all kits; none before it has begun.</summary>
    public Routine? Check { get; private set; }

    /// <summary>How many kits it has tried.</summary>
    public int Tried { get; private set; }

    private PlayerRender Model => Get<PlayerRender>()!;

    public void CheckAllAvatar()
    {
        TeamAvatarHelper.Load();
        var files = ContentFiles.In(KitFolder).Where(static file => file.EndsWith(".csv", StringComparison.Ordinal))
            .Where(static file => Path.GetFileName(file) is not (TeamAvatarHelper.HairColours or TeamAvatarHelper.HairShines));
        Check = Run(DoAction([.. files], Officials()));
    }

    /// <summary>Logs the kits that fail as errors, batch by batch, and rests between the batches.</summary>
    public IEnumerator DoAction(IReadOnlyList<string> files, IReadOnlyList<PlayerBoneHolder> officials)
    {
        List<string> failed = [];
        var counter = 1;
        foreach (var file in files)
        {
            if (Try(file, officials) is not { } passed) continue;
            Tried++;
            if (!passed) failed.Add(Path.GetFileName(file));
            if (++counter < Batch) continue;
            counter = 0;
            Report(failed);
            Halvorine.UnloadUnusedAssets();
            yield return new WaitSeconds(RestSeconds);
        }
        Report(failed);
    }

    public void Apply()
    {
        TeamAvatarHelper.Load();
        if (TeamManager == null || !int.TryParse(player.text, out var count) || !int.TryParse(team.text, out var kit)) return;
        HairTextureAtlas.Instance.ClearCache();
        if (count >= OfficialsFrom) DressOfficials(Officials(), kit);
        else if (count > 0 && TeamManager.LoadTeamDataById(HomeKit(kit)) is { } club) Dress(club, kit, count, hairAtlas: true);
        texture.texture = Model.bodyRenders[0].Own[0].Texture("_MainTex");
    }

    protected override void Start()
    {
        ResourcesManager.Instance.Initialize();
        Run(MonoHelper.delayAction(StartSeconds, Begin));
    }

    private void Begin()
    {
        if (!PlayerSetting.ProfileLoaded) new SceneObject("settings").Add<PlayerSetting>();
        GameData.Load(init: true);
        playerManager = new PlayerManager(new ClubPlayerDatabase(), new PlayerSettingWrapper(""), currnetYearGetter: null);
        TeamManager = new TeamDataManager(playerManager, new ClubTeamDatabase(), new PlayerSettingWrapper(""));
        Model.SwitchLod(high: true);
        CheckAllAvatar();
    }

    private static int HomeKit(int kit) => TeamAvatarHelper.IsAwayAvatarId(kit) ? kit - 1000 : kit;

    private static void Report(List<string> failed)
    {
        if (failed.Count > 0) Log.Error("Invalid Avatar: \n" + string.Concat(failed.Select(static file => file + "\n")));
        failed.Clear();
    }

    /// <summary>The one model plays all three.</summary>
    private PlayerBoneHolder[] Officials()
    {
        Owner.Name = "linesman";
        var bones = Get<PlayerBoneHolder>()!;
        return [bones, bones, bones];
    }

    /// <summary>Whether a kit can be painted; null for a file that is no club's home kit.</summary>
    private bool? Try(string file, IReadOnlyList<PlayerBoneHolder> officials)
    {
        if (!int.TryParse(Path.GetFileNameWithoutExtension(file), out var kit)) return false;
        if (kit is < FirstKit or > LastKit) return null;
        var passed = true;
        // a missing texture is only logged
        Log.Written += Listen;
        try
        {
            HairTextureAtlas.Instance.ClearCache();
            DressOfficials(officials, kit);
            if (TeamManager!.LoadTeamDataById(kit) is not { } club) return passed ? null : false;
            Dress(club, kit, MenOfAKit, hairAtlas: false);
        }
        catch (Exception e)
        {
            Log.Error($"Kit {kit} can't be painted", e);
        }
        finally
        {
            Log.Written -= Listen;
        }
        return passed;

        void Listen(LogLevel level, string text) => passed &= level != LogLevel.Error;
    }

    private void DressOfficials(IReadOnlyList<PlayerBoneHolder> officials, int kit)
    {
        TeamAvatarHelper.ApplyOfficials(officials, kit, kit);
        PaintQueue.Finish(Model);
    }

    private void Dress(TeamsData club, int kit, int count, bool hairAtlas) =>
        TeamAvatarHelper.Apply([.. Enumerable.Repeat(Owner, count)], kit, club.Players,
            (render, data) => TeamAvatarHelper.ApplySinglePlayer(render, data.supplier!, hairAtlas));
}
