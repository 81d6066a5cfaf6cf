namespace HV;

/// <summary>A player's six summed up abilities as a hexagon.</summary>
public sealed class GUIPlayerAttr6D : Graphic
{
    private static readonly string[] Outfield = ["SPD", "SHO", "PAS", "DRI", "DEF", "PHY"], Keeper = ["SPD", "POS", "DIV", "HAN", "KIC", "REF"];

    /// <summary>For each corner, clockwise from the upper left, one with the children "name" and "value".</summary>
    public List<SceneObject> corners = [];

    public Color ground = Color.Black, edge = Color.White;

    private int[] values = new int[6];

    public void UpdatePlayerInfo(ClubPlayer player)
    {
        var isKeeper = player.position is [UIPosition.GK, ..];
        var sum = player.GetHexagram(isKeeper);
        int[] groups = [sum.Speed, sum.ShootOrDefensivesPositioning, sum.PassingOrBallControl, sum.dribblingOrReaction, sum.defanceOrKickOff, sum.physicalOrVision];
        values = [.. groups.Select(Player.GetUIAbilityValue)];
        for (var i = 0; i < corners.Count; i++)
        {
            corners[i].Find("name")!.Get<Label>()!.text = StringLoader.Instance.GetString((isKeeper ? Keeper : Outfield)[i]);
            var shown = corners[i].Find("value")!.Get<Label>()!;
            (shown.text, shown.color) = ($"{values[i]}", ColourOf(values[i]));
        }
    }

    public override void Build(UiMesh mesh)
    {
        Vector2[] frame = [.. values.Select((_, i) => Corner(i, 1))], shape = [.. values.Select((value, i) => Corner(i, value / 100f))];
        mesh.Shape(frame, ground);
        mesh.Line(frame, 2, edge, closed: true);
        // a shape with a dent is no convex one: slice by slice
        for (var i = 0; i < shape.Length; i++) mesh.Shape([Rect.Rect.Center, shape[i], shape[(i + 1) % shape.Length]], color with { A = .4f });
        mesh.Line(shape, 3, color, closed: true);
    }

    private static Color ColourOf(int value) => Color.Parse(value switch { >= 81 => "3EFFB9", >= 71 => "65FA4D", >= 61 => "D7FA4D", _ => "D33356" });

    private Vector2 Corner(int i, float share)
    {
        var angle = MathF.PI * (2 - i) / 3;
        return Rect.Rect.Center + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * (Rect.Rect.Height / 2 * share);
    }
}
