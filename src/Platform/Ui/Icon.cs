namespace Platform;

/// <summary>A drawn sign, such as "back" or "trophy", in one colour.</summary>
public sealed class Icon : Image
{
    public string icon = "";

    public override void Build(UiMesh mesh) { }
}
