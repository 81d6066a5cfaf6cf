namespace HV;

/// <summary>Gives a window the look of master leagues or the usual one.</summary>
public sealed class MasterLeagueThemeHelper : Component
{
    private static readonly (string Normal, string Master)[] Surfaces =
    [
        ("panelTop", "mlPanelTop"), ("panelBottom", "mlPanelBottom"), ("header", "mlHeader"),
        ("buttonTop", "mlButtonTop"), ("buttonBottom", "mlButtonBottom"),
    ];

    private bool isMasterShown;

    public SceneObject[] normal = [], master = [];

    /// <summary>Switches the decorations, and recolours the usual panels, headers and buttons below this object.</summary>
    public void SetTheme(bool isMaster)
    {
        foreach (var decoration in normal) decoration.SetActive(!isMaster);
        foreach (var decoration in master) decoration.SetActive(isMaster);
        if (isMaster == isMasterShown) return;
        isMasterShown = isMaster;
        var images = Owner.GetAll<Image>();
        foreach (var surface in Surfaces)
        {
            var (from, to) = isMaster ? surface : (surface.Master, surface.Normal);
            Replace(images, Styles.ParseColor(from), Styles.ParseColor(to));
        }
    }

    private static void Replace(List<Image> images, Color from, Color to)
    {
        foreach (var image in images)
        {
            if (image.color == from) image.color = to;
            if (image is not CutRect surface) continue;
            if (surface.top == from) surface.top = to;
            if (surface.bottom == from) surface.bottom = to;
        }
    }
}
