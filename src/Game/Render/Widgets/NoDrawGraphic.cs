namespace HV;

/// <summary>An area that pointers hit and nobody sees.</summary>
public sealed class NoDrawGraphic : Graphic
{
    public override void Build(UiMesh mesh) { }
}
