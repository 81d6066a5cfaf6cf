using System.Runtime.CompilerServices;

namespace HV;

/// <summary>Lets a model shrink to dots and vanish, or the other way round: <see cref="Start"/>, any number of transitions, <see cref="End"/>.</summary>
public sealed class VertexFadeEffect
{
    private const string Offset = "_VertexAlphaOffset";
    private const int Zero = 0, One = 1, SourceAlpha = 5, OneMinusSourceAlpha = 10;

    private static readonly ConditionalWeakTable<Mesh, MeshDots> _centralitiesCache = [];

    private readonly List<Material> _materials = [];
    private readonly List<MeshDots> _meshs = [];
    private List<SkinnedRenderer> bodies = [];
    private bool _reverse;

    /// <param name="reverse">He appears.</param>
    public void Start(SceneObject go, bool reverse)
    {
        End();
        _reverse = reverse;
        bodies = go.GetAll<SkinnedRenderer>(inactive: false);
        foreach (var body in bodies)
        {
            Take(body);
            if (body.mesh != null) _meshs.Add(_centralitiesCache.GetValue(body.mesh, static mesh => new MeshDots(mesh)));
        }
        if ((go.Get<PlayerRender>()?.hairs ?? go.Get<PlayerRenderers>()?.hairs) is { } hair) Take(hair);
        foreach (var dots in _meshs) dots.Show();
        UpdateTransition(0);
        SetBlend(SourceAlpha, OneMinusSourceAlpha);
    }

    /// <param name="percent">From 0 to 1.</param>
    public void UpdateTransition(float percent)
    {
        var shown = _reverse ? percent : 1 - percent;
        foreach (var material in _materials) material.Set(Offset, 2 * shown - 1);
        foreach (var body in bodies) body.Block.Set("_ShadowShare", shown);
    }

    /// <summary>Who has faded out stays gone until he fades in.</summary>
    public void End()
    {
        UpdateTransition(1);
        SetBlend(One, Zero);
        foreach (var dots in _meshs) dots.Hide();
        _materials.Clear();
        _meshs.Clear();
        bodies = [];
    }

    /// <summary>Shadows are among a body's own materials too, but all figures share them.</summary>
    private void Take(Renderer renderer) => _materials.AddRange(renderer.Own.Where(static material => material.Shader.Has(Offset)));

    private void SetBlend(int source, int target)
    {
        foreach (var material in _materials)
        {
            material.Set("_BlendSrcMode", source);
            material.Set("_BlendDstMode", target);
        }
    }
}
