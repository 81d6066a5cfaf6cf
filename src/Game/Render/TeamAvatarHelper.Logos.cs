/*
 * Shows a team's sign in a window: its flag, else its badge, else a small shirt in its kit.
 * Whichever is shown turns the others off, since an entry may have shown another team before.
 * Badge and shirt are children of the flag's object and are found again by name, so a later call
 * reuses them instead of adding more. ShirtOf chooses the kit for the shirt and ApplyClubUniform
 * paints it.
 */
using LRUCache;
using Schema.Rules;

namespace HV;

public static partial class TeamAvatarHelper
{
    private const string ShirtPath = "Assets/GameData/UI/GUI/ui_jersey", BadgePath = "Assets/GameData/UI/badge/badge_";
    private const string ShirtName = "uiJersey", BadgeName = "badge_", FrameName = "select_flag2";
    private const float ShirtHeight = 85, BadgeHeight = 200, WideFlag = 1.3f, ShirtGrowth = 1.4f, FrameMargin = 10;

    private static readonly LRUCache<int, SceneObject> BadgeCache = new(35);

    /// <summary>Shows a team's flag or badge; one that has neither gets a small shirt of its kit.</summary>
    /// <param name="rect">The room for it.</param>
    /// <param name="oppTeam">The shirt is to differ from that of this team.</param>
    /// <param name="match">The shirt is the one worn there.</param>
    public static void MakeTeamLogo(Image flag, TeamsData team, bool isHome, RectF rect, int oppTeam = -1, CupMatchBase? match = null)
    {
        // The badge of another team may still be showing here; LoadBadge turns the right one on
        // again.
        foreach (var badge in flag.Owner.Children)
            if (badge.Name.StartsWith(BadgeName, StringComparison.Ordinal)) badge.SetActive(false);
        if (team.flag.MakeImage(sprite => ShowFlag(flag, sprite, rect)) || LoadBadge(flag, team, rect)) return;

        HideFrame(flag);
        flag.Enabled = false;
        var room = flag.Owner.Parent?.Get<Image>()?.Rect.Size.Y ?? 0;
        // The shirt may grow to 1.4 times its room but stays 10 below the parent image's height,
        // and it never gets smaller than the room. A room of 50 in a parent of 65 gives min(55,
        // 70) = 55; without a parent image -10 loses to 50.
        var height = MathF.Max(rect.Height, MathF.Min(room - FrameMargin, rect.Height * ShirtGrowth));
        ShowShirt(flag.Owner, ShirtOf(team.id, isHome, oppTeam, match), team, false, height);
    }

    /// <summary>Shows the shirt of a kit.</summary>
    public static void MakeTeamLogo(SceneObject root, int teamId, TeamsData team, bool isGK, RectF rect) => ShowShirt(root, teamId, team, isGK, rect.Height);

    /// <summary>False when the team has no badge.</summary>
    public static bool LoadBadge(Image flag, TeamsData team, RectF rect)
    {
        var name = BadgeName + team.id;
        if (flag.Owner.Find(name) is not { } badge)
        {
            if (!ResourcesManager.Instance.IsFileExist($"{BadgePath}{team.id}.prefab")) return false;
            // The cache holds templates only. What is shown is a clone under the flag, so hiding
            // or scaling it leaves the template as it was.
            if ((BadgeCache[team.id] ?? ResourcesManager.Instance.LoadPrefab(BadgePath + team.id)) is not { } template) return false;
            BadgeCache[team.id] = template;
            badge = template.Clone(flag.Owner);
            badge.Name = name;
            // A room 50 high gives a scale of 50 / 200 = .25.
            badge.Transform.LocalScale = new Vector3(rect.Height / BadgeHeight);
        }
        badge.SetActive(true);
        flag.Enabled = false;
        flag.Owner.Find(ShirtName)?.SetActive(false);
        return true;
    }

    /// <summary>Paints a shirt that is shown in a window.</summary>
    public static void ApplyClubUniform(PaintedShirt shirt, int teamAvatarId, TeamsData teamsData,
        string? name = null, bool noBackLogo = false, bool isGK = false)
    {
        var kit = GetTeamKitPathInfo(teamAvatarId, teamsData, isGK);
        if (name != null) kit.PlayerName = name;
        if (noBackLogo) kit.KitFrontBackLogoPath = "";
        shirt.Wear(kit);
    }

    private static void ShowFlag(Image flag, Sprite? sprite, RectF rect)
    {
        // This runs as a callback, so the flag may be gone by then; in that case, or without a
        // sprite, nothing on show is changed.
        if (sprite == null || !flag.Alive()) return;
        if (sprite.Name != Const.NationIcons) HideFrame(flag);
        flag.Enabled = true;
        flag.sprite = sprite;
        var aspect = sprite.Rect.Width / sprite.Rect.Height;
        // Wide sprites are fitted to the room's width and others to its height. In a room of 60 by
        // 60, a sprite of 150 by 100 has the aspect 1.5 and gets 60 by 40, while a square one
        // fills the room.
        var height = aspect > WideFlag ? rect.Width / aspect : rect.Height;
        flag.Rect.SizeDelta = new Vector2(aspect * height, height);
        flag.Owner.Find(ShirtName)?.SetActive(false);
    }

    private static void HideFrame(Image flag)
    {
        // Only a parent image with the frame's own sprite is hidden; any other picture there
        // stays.
        if (flag.Owner.Parent?.Get<Image>() is { sprite.Name: FrameName } frame) frame.Enabled = false;
    }

    private static void ShowShirt(SceneObject root, int kit, TeamsData team, bool isGK, float height)
    {
        if (root.Find(ShirtName) is not { } shirt)
        {
            shirt = ResourcesManager.Instance.LoadPrefab(ShirtPath)!.Clone(root);
            shirt.Name = ShirtName;
        }
        shirt.Transform.LocalScale = new Vector3(height / ShirtHeight);
        // in the middle, wherever the pivot lies
        shirt.Transform.LocalPosition = new Vector3(root.Rect.Rect.Center, 0) + Vector3.One;
        shirt.SetActive(true);
        ApplyClubUniform(shirt.Get<PaintedShirt>()!, kit, team, isGK: isGK);
    }

    private static int ShirtOf(int team, bool isHome, int oppTeam, CupMatchBase? match)
    {
        // The kits fixed for a match come first, whatever the opponent wears.
        if (match != null) return isHome ? match.HomeJersey : match.AwayJersey;
        var (first, second) = (KitIds.Home(team), KitIds.Away(team));
        if (oppTeam < 0) return isHome ? first : second;
        var (home, away) = (KitIds.Home(oppTeam), KitIds.Away(oppTeam));
        // The home side's kits go in first, whichever side is asked for. Calls for the two
        // opponents therefore pass the same lists and take different halves of one result, so
        // their shirts fit together.
        return isHome ? FixTeamMyOppClothColor([first, second], [away, home]).Home : FixTeamMyOppClothColor([home, away], [second, first]).Away;
    }
}
