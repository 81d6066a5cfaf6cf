namespace HV;

/// <summary>A player's six summed up abilities as a hexagon.</summary>
public sealed class GUIPlayerAttr6D : Graphic
{
    /// <summary>For each corner, clockwise from the upper left, one with the children "name" and "value".</summary>
    public List<SceneObject> corners = [];

    public Color ground = Color.Black, edge = Color.White;

    private int[] values = new int[6];

    public void UpdatePlayerInfo(ClubPlayer player)
    {
        var isKeeper = player.position is [UIPosition.GK, ..];
        values = player.GetHexagram(isKeeper).Shown();
        for (var i = 0; i < corners.Count; i++)
        {
            corners[i].Find("name")!.Get<Label>()!.text = StringLoader.Instance.GetString(AbilityGroups.Names(isKeeper)[i]);
            AbilityGroups.Write(corners[i].Find("value")!.Get<Label>()!, values[i]);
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

    private Vector2 Corner(int i, float share)
    {
        var angle = MathF.PI * (2 - i) / 3;
        return Rect.Rect.Center + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * (Rect.Rect.Height / 2 * share);
    }
}
