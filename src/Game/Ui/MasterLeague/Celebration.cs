namespace HV;

/// <summary>Beams of its colour that turn around its middle, and once begun a burst of confetti.</summary>
public sealed class Celebration : Graphic
{
    private const int Beams = 14, Pieces = 140;
    private const float TurnsPerSecond = .015f, OpenSeconds = .4f, FallSeconds = 4.5f;

    /// <summary>In units of the canvas and seconds.</summary>
    private const float Throw = 1000, FallSpeed = 170, Drag = 3;

    private static readonly Color[] Paper = [Color.Parse("D7FA4D"), Color.Parse("FFC83D"), Color.White];

    /// <summary>Beams without confetti, from the first moment.</summary>
    public bool calm;

    private float? seconds;

    public void Begin() => seconds = 0;

    public override void Build(UiMesh mesh)
    {
        if (seconds is not { } time) return;
        AddBeams(mesh, time);
        if (!calm && time < FallSeconds) AddConfetti(mesh, time);
    }

    protected override void Awake()
    {
        base.Awake();
        if (calm) seconds = OpenSeconds;
    }

    protected override void Update()
    {
        if (!calm) seconds += Clock.Unscaled;
    }

    private static Vector2 Towards(float angle) => new(MathF.Cos(angle), MathF.Sin(angle));

    /// <summary>Beams of several lengths lie on each other, so that the light fades outwards.</summary>
    private void AddBeams(UiMesh mesh, float time)
    {
        const int layers = 12;
        const float step = MathF.Tau / Beams;
        var middle = Rect.Rect.Center;
        var reach = Rect.Rect.Width / 2 * MathF.Min(time / OpenSeconds, 1);
        for (var beam = 0; beam < Beams; beam++)
        {
            var angle = beam * step + time * TurnsPerSecond * MathF.Tau;
            for (var layer = 1; layer <= layers; layer++)
            {
                var length = reach * layer / layers;
                mesh.Shape([middle, middle + Towards(angle) * length, middle + Towards(angle + step / 2) * length], color.Faded(color.A / layers));
            }
        }
    }

    private void AddConfetti(UiMesh mesh, float time)
    {
        // the same draws in every frame give each piece its own flight
        var rng = new Rng(Pieces);
        var flown = 1 - MathF.Exp(-Drag * time);
        for (var i = 0; i < Pieces; i++)
        {
            var place = Rect.Rect.Center + Towards(rng.Range(0, MathF.Tau)) * (rng.Range(.2f, 1) * Throw * flown);
            place.Y -= rng.Range(.6f, 1.4f) * FallSpeed * time;
            var spin = rng.Range(3f, 9f) * time + i;
            var along = Towards(spin / 2) * 11;
            var across = Towards(spin / 2 + MathF.PI / 2) * (1 + 5 * MathF.Abs(MathF.Cos(spin)));
            var paper = Paper[i % Paper.Length].Faded(MathF.Min(FallSeconds - time, 1));
            mesh.Shape([place - along - across, place + along - across, place + along + across, place - along + across], paper);
        }
    }
}
