namespace HV;

/// <summary>
/// The expression of a near head, each share from 0 to 100. A clip sets it in every frame;
/// once no clip does, the face relaxes by itself.
/// </summary>
public sealed class Mood : Component
{
    /// <summary>How many blend shapes it uses.</summary>
    internal const int Shapes = 4;

    private const float Full = 100, ChangeSeconds = .25f;
    private const int Joy = 0, Anger = 1, Grief = 2, Blink = 3;

    private readonly float[] wanted = new float[Shapes], shown = new float[Shapes];
    private SkinnedRenderer[] heads = [];

    public float joy { get => wanted[Joy]; set => wanted[Joy] = value; }
    public float anger { get => wanted[Anger]; set => wanted[Anger] = value; }
    public float grief { get => wanted[Grief]; set => wanted[Grief] = value; }

    /// <summary>How far the lids are shut.</summary>
    public float blink { get => wanted[Blink]; set => wanted[Blink] = value; }

    /// <summary>A blank face at once.</summary>
    public void Clear()
    {
        Array.Clear(wanted);
        for (var shape = 0; shape < shown.Length; shape++) Show(shape, 0);
    }

    protected override void Awake() =>
        heads = [.. Owner.GetAll<SkinnedRenderer>().Where(static part => part.Owner.Name.StartsWith("head_", StringComparison.Ordinal))];

    protected override void OnDisable() => Clear();

    protected override void LateUpdate()
    {
        for (var shape = 0; shape < shown.Length; shape++)
        {
            var most = shape == Blink ? Full : Full * Clock.Delta / ChangeSeconds;
            if (wanted[shape] != shown[shape]) Show(shape, Math.Clamp(wanted[shape], shown[shape] - most, shown[shape] + most));
        }
        Array.Clear(wanted);
    }

    private void Show(int shape, float weight)
    {
        shown[shape] = weight;
        foreach (var head in heads) head.SetBlend(PlayerRender.HeadShapes + shape, weight);
    }
}
