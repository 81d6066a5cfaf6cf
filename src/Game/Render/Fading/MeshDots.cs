namespace HV;

/// <summary>Marks the central vertices of a mesh in their alpha while anybody who wears it fades. The other channels hold light and shine.</summary>
internal sealed class MeshDots(Mesh mesh)
{
    private bool[] central = [];
    private Color32[]? plain;
    private int fades;

    public void Show()
    {
        if (fades++ > 0) return;
        if (central.Length != mesh.Vertices.Length) central = Centralities.Of(mesh);
        plain = mesh.Colors;
        var white = new Color32(255, 255, 255, 255);
        mesh.Colors = [.. central.Select((isCentral, i) => (plain is { Length: > 0 } ? plain[i] : white) with { A = (byte)(isCentral ? 255 : 0) })];
        mesh.Changed();
    }

    public void Hide()
    {
        if (--fades > 0) return;
        mesh.Colors = plain;
        mesh.Changed();
    }
}
