namespace HV;

/// <summary>A board, one unit wide and high before scaling, that is seen only once the board service has a picture for it.</summary>
public sealed class BoardPlacement : Component
{
    protected override void Start() => OutsideServices.Boards.Serve(Owner.Name, Show);

    private void Show(Texture picture)
    {
        if (!this.Alive()) return;
        var material = new Material("Unlit/Texture");
        material.Set("_MainTex", picture);
        var face = Owner.AddComponentNotExist<MeshRenderer>();
        face.mesh ??= Square();
        face.shared = [material];
    }

    /// <summary>It stands on the origin and is read from -z.</summary>
    private static Mesh Square()
    {
        var mesh = new Mesh
        {
            Vertices = [new(-.5f, 0, 0), new(-.5f, 1, 0), new(.5f, 1, 0), new(.5f, 0, 0)],
            Uv = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
            Subs = [[0, 1, 2, 0, 2, 3]],
        };
        mesh.Changed();
        return mesh;
    }
}
