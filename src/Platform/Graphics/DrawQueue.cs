using System.Runtime.InteropServices;

namespace Platform;

/// <summary>Collects what renderers show and draws it in the right order. Reused, it allocates nothing.</summary>
public sealed class DrawQueue
{
    private readonly List<DrawCall> calls = [];
    private readonly List<(ulong Key, int Call)> order = [];

    public void Clear()
    {
        calls.Clear();
        order.Clear();
    }

    /// <param name="distance">From the eye, along the view.</param>
    public void Add(Renderer renderer, float distance, RectInt? clip = null)
    {
        renderer.Seen = true;
        if (renderer.Shape is not { } mesh) return;
        var materials = renderer.Materials;
        var (drawn, world, pose) = (mesh, renderer.World, renderer.Pose);
        for (var i = 0; i < materials.Length; i++)
        {
            var material = materials[i];
            var faded = Fade.Of(material, renderer.Block);
            if (faded == 0) continue;
            // one material more than the mesh has parts draws it whole once again
            var sub = i < mesh.Subs.Length ? i : -1;
            if (i == mesh.Subs.Length && renderer.Rough is { Shape: { } rough } other) (drawn, world, pose) = (rough, other.World, other.Pose);
            for (var pass = 0; pass < material.Shader.Passes.Count; pass++)
            {
                order.Add((Key(Queue(material, pass, faded), renderer.sortOrder, distance), calls.Count));
                calls.Add(new DrawCall(drawn, sub, material, pass, world, pose, renderer.Block, clip) { Closed = renderer.Closed });
            }
        }
    }

    public void Draw(IGpu gpu)
    {
        order.Sort(static (a, b) => a.Key != b.Key ? a.Key.CompareTo(b.Key) : a.Call.CompareTo(b.Call));
        var all = CollectionsMarshal.AsSpan(calls);
        foreach (var (_, call) in order) gpu.Draw(all[call]);
    }

    private static int Queue(Material material, int pass, float faded) =>
        faded < 1 ? Math.Max(3000, material.Queue) : pass == 0 ? material.Queue : Math.Max(material.Queue, material.Shader.Passes[pass].Queue);

    // solid things from front to back, so that hidden pixels cost nothing; blended ones from back to front
    private static ulong Key(int queue, int sortOrder, float distance)
    {
        var far = (ulong)(uint)BitConverter.SingleToInt32Bits(MathF.Max(0, distance));
        var rank = (ulong)(ushort)(Math.Clamp(sortOrder, -32000, 32000) + 32768);
        var place = queue <= 2500 ? far << 16 | rank : rank << 32 | (uint.MaxValue - far);
        return (ulong)(ushort)Math.Clamp(queue, 0, ushort.MaxValue) << 48 | place;
    }
}
