using System.Numerics;

namespace ContentBuilder.People;

/// <summary>A strip of hair three vertices wide, arched over its middle, with one column of the strand texture.</summary>
public sealed class Ribbon(HairMesh mesh, int column, bool mirrored = false)
{
    private int previous = -1;

    public void Add(Vector3 middle, Vector3 side, Vector3 along, float width, float bulge, float v, float light)
    {
        var outwards = Vector3.Normalize(middle - new Vector3(0, 20, -5));
        var up = Vector3.Normalize(Vector3.Cross(along, side));
        if (Vector3.Dot(up, outwards) < 0) up = -up;
        // mostly the head's own roundness: ribbons must not glitter one by one
        var normal = Vector3.Normalize(outwards * .75f + up * .35f);
        Vector2 Texel(float across) => HairTexture.Texel(column, mirrored ? 1 - across : across, v);
        var half = width * .5f;
        var first = mesh.Add(middle - side * half, Vector3.Normalize(normal - side * .25f), along, Texel(0), light * .95f, 1);
        mesh.Add(middle + up * (half * bulge * 2), normal, along, Texel(.5f), light, 1);
        mesh.Add(middle + side * half, Vector3.Normalize(normal + side * .25f), along, Texel(1), light * .95f, 1);
        if (previous >= 0)
        {
            mesh.Surface.Quad(previous, previous + 1, first + 1, first);
            mesh.Surface.Quad(previous + 1, previous + 2, first + 2, first + 1);
        }
        previous = first;
    }
}
