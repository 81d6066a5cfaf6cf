namespace HV;

/// <summary>Keeps a ready-made shadow on the ground, where the light throws it.</summary>
public sealed class PlaneShadow : Component
{
    public Vector3 lightDir { get; set; }
    public float lenY { get; set; }
    public bool bPlayer { get; set; }

    /// <param name="isPlayer">A player's shadow lies at his feet and turns away from the light once; others follow what flies above them.</param>
    public void Init(float light_x, float light_y, float light_z, bool isPlayer)
    {
        (lightDir, lenY, bPlayer) = (new(light_x, light_y, light_z), light_y, isPlayer);
        if (!isPlayer) return;
        var away = new Vector3(-light_x, 0, -light_z);
        Transform.LocalPosition += away;
        Transform.LocalRotation = Turn.FromTo(-Vector3.UnitX, away) * Transform.LocalRotation;
    }

    protected override void Update()
    {
        if (bPlayer || lenY == 0 || Transform.Parent?.Position is not { Y: > 0 } above) return;
        Transform.Position = above - lightDir * (above.Y / lenY);
    }
}
