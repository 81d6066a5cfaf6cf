/*
 * Draws single meshes and the batches of the user interface. Draw picks a program, sets values and
 * state, and hands the mesh to its twin. DrawUi uploads the quads once, then walks the batches:
 * flat ones go to DrawFlat, directly or split into runs, while neighbouring 3D things are gathered
 * by DrawMeshes and come back through a queue to Draw. The program and state caches must be told
 * to forget whenever other code has changed OpenGL behind them.
 */
using System.Runtime.InteropServices;

namespace Platform.Desktop;

public sealed partial class GlGpu
{
    private static readonly int SourceMode = PropertyNames.Id("_BlendSrcMode"), TargetMode = PropertyNames.Id("_BlendDstMode");

    private readonly DrawQueue uiMeshes = new();
    private Material? usual, plain;

    public unsafe void Draw(in DrawCall call)
    {
        // Bones go one of two ways: with PosesFigures the twin poses the vertices itself and the
        // program is chosen without bones; otherwise the matrices go to the shader. Only one of
        // the two is ever non-null.
        var (posed, driversBones) = PosesFigures ? (call.Bones, null) : ((Matrix4x4[]?)null, call.Bones);
        if (call.Mesh.Vertices.Length == 0 || programs.Use(call.Mat, call.Pass, driversBones != null) is not { } program) return;
        programs.Set(program, call.Mat, call.Block);
        if (driversBones != null) bones.Set(driversBones);
        var world = call.World;
        gl.UniformMatrix4(program.World, 1, false, (float*)&world);
        Apply(call.Mat, call.Pass, call.Block, call.Closed && Info.Software);
        state.SetClip(call.Clip);
        if (posed != null) Twin(call.Mesh).DrawPosed(call.Mesh, call.Sub, posed, skins);
        else Twin(call.Mesh).Draw(call.Mesh, call.Sub);
    }

    public void DrawUi(UiDrawList list, int firstBatch, int count)
    {
        quads.Fill(list.Vertices);
        for (var i = firstBatch; i < firstBatch + count; i++)
        {
            var batch = list.Batches[i];
            if (batch.Clip.Empty) continue;
            // Takes in several batches and returns the last one's index, so that the loop's own
            // step lands on the next: batches 3 to 5 return 5, and 6 follows.
            if (batch.Mesh != null) i = DrawMeshes(list, i, firstBatch + count);
            else if (batch.Mat == null && list.Blend == null && Info.Software) DrawRuns(batch, CollectionsMarshal.AsSpan(list.Vertices));
            else DrawFlat(batch, batch.Mat ?? (usual ??= new Material("UI/Default")), list.Blend, list.Pass);
        }
    }

    /// <summary>
    /// Splits a batch into runs of vertices, so that a software driver can use the PLAIN variant or
    /// replace pixels without blending where a run allows it. Each run starts where the previous
    /// one ended, which keeps the drawing order.
    /// </summary>
    private void DrawRuns(in UiBatch batch, ReadOnlySpan<UiVertex> vertices)
    {
        usual ??= new Material("UI/Default");
        if (plain == null) (plain = usual.Copy()).Keyword("PLAIN", true);
        var solid = batch.Tex is Texture2D { Solid: true };
        for (int at = batch.First, end = at + batch.Count; at < end;)
        {
            var run = UiRun.At(vertices, at, end, solid);
            DrawFlat(batch with { First = at, Count = run.Count }, run.Plain ? plain : usual, run.Solid ? Blend.Replace : null, 0);
            at = run.End;
        }
    }

    private unsafe void DrawFlat(in UiBatch batch, Material material, Blend? blend, int pass)
    {
        if (programs.Use(material, pass, false) is not { } program) return;
        programs.Set(program, material, null, batch.Tex);
        var world = Matrix4x4.Identity;
        if (program.World >= 0) gl.UniformMatrix4(program.World, 1, false, (float*)&world);
        state.SetDepth(false, false);
        state.SetCull(Cull.None);
        state.SetOnce(false);
        // A blend from the caller wins over the one in the shader's pass.
        state.SetBlend(blend ?? material.Shader.Passes[pass].Blend);
        state.SetClip(batch.Clip);
        quads.Draw(batch.First, batch.Count);
    }

    /// <summary>3D things that follow each other share their depths, so the parts of one figure hide each other rightly.</summary>
    private int DrawMeshes(UiDrawList list, int first, int end)
    {
        // Grows to the union of what the things may touch within their clips; clearing, copying
        // and smoothing are limited to it.
        var area = default(RectInt);
        var (last, alpha) = (first, list.Batches[first].Alpha);
        // A different alpha ends the group, because fading is done once for the group as a whole.
        for (; last < end && list.Batches[last] is { Mesh: { } renderer } batch && batch.Alpha == alpha; last++)
            area = area.With(Pixels(renderer).Intersect(batch.Clip));
        var meshes = CollectionsMarshal.AsSpan(list.Batches)[first..last];
        if (area.Empty) return last - 1;
        // The things are drawn at full strength over a kept copy of the background, which is then
        // mixed back with weight 1 - alpha: 0.7 for an alpha of 0.3. Fading each part alone would
        // let hidden parts show through.
        if (alpha < 1) ground.Keep(picture, area);
        // several samples would double the work of a processor that draws
        if (Info.Software) DrawWithEdges(meshes, area);
        else DrawFinely(meshes, area);
        if (alpha < 1)
        {
            ground.Return(area, 1 - alpha);
            programs.Forget();
        }
        return last - 1;
    }

    private void DrawWithEdges(ReadOnlySpan<UiBatch> meshes, RectInt area)
    {
        const int round = GlEdges.Reach;
        // Depths are cleared beyond the area too, since smoothing looks at neighbouring pixels and
        // would take old depths there for outlines.
        Clear(null, true, new RectInt(area.X - round, area.Y - round, area.Width + 2 * round, area.Height + 2 * round));
        DrawMeshes(meshes, 0, 0);
        edges.Smooth(picture, area);
        // Smoothing switches programs directly on OpenGL, so the remembered current program no
        // longer holds.
        programs.Forget();
    }

    private void DrawFinely(ReadOnlySpan<UiBatch> meshes, RectInt area)
    {
        fine.Begin(area);
        // Begin and End switch off the scissor test and change frame buffers without telling the
        // state cache, so it must forget after both.
        state.Forget();
        Clear(null, true, new RectInt(0, 0, area.Width, area.Height));
        DrawMeshes(meshes, area.X, area.Y);
        fine.End();
        state.Forget();
    }

    /// <param name="x">Where the drawn surface begins in the picture.</param>
    private void DrawMeshes(ReadOnlySpan<UiBatch> meshes, int x, int y)
    {
        uiMeshes.Clear();
        // Clips move with the surface's origin: a clip at X 300 in an area that starts at 280
        // becomes 20.
        foreach (var (_, _, _, _, clip, renderer, _) in meshes)
            if (!clip.Empty) uiMeshes.Add(renderer!, renderer!.World.Translation.Z + 20000, clip with { X = clip.X - x, Y = clip.Y - y });
        uiMeshes.Draw(this);
    }

    /// <summary>The pixels that a thing among widgets may touch.</summary>
    private static RectInt Pixels(Renderer renderer)
    {
        // Rounded outwards so that partly covered pixels count: from 10.2 to 20.5 gives x 10 and
        // width 11.
        var box = renderer.Bounds;
        int x = (int)MathF.Floor(box.Min.X), y = (int)MathF.Floor(box.Min.Y);
        return new RectInt(x, y, (int)MathF.Ceiling(box.Max.X) - x, (int)MathF.Ceiling(box.Max.Y) - y);
    }

    private void Apply(Material material, int pass, PropertyBlock? block, bool frontsOnly)
    {
        var how = material.Shader.Passes[pass];
        var faded = Fade.Of(material, block) < 1;
        // Factors from the material come before fading; 1 and 0 count as plain replacement.
        // Otherwise anything faded is blended over, whatever its pass says.
        if (how.BlendByMaterial && material.Values.TryGet(SourceMode, out var source) && material.Values.TryGet(TargetMode, out var target))
            state.SetBlend(source.Numbers.X == 1 && target.Numbers.X == 0 ? Blend.Replace : Blend.Over, (int)source.Numbers.X, (int)target.Numbers.X);
        else state.SetBlend(faded ? Blend.Over : how.Blend);
        // Faded things write no depth, so what is drawn behind them later still shows through.
        state.SetDepth(how.DepthTest, how.DepthWrite && !faded);
        state.SetCull(frontsOnly ? Cull.Back : how.Cull);
        state.SetOnce(how.Once);
    }

    private GlMesh Twin(Mesh mesh)
    {
        // The mesh holds only a key to its twin; one that finds nothing leads to a new twin.
        if (twins.Find(mesh.Twin) is GlMesh found) return found;
        var made = new GlMesh(gl);
        mesh.Twin = twins.Add(made);
        return made;
    }
}
