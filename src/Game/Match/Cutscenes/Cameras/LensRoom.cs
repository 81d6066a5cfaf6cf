namespace HV;

/// <summary>Keeps men away from the lens of the cutscenes, or a collar would fill the picture.</summary>
internal sealed class LensRoom(Component camera)
{
    /// <summary>No part of a man comes nearer. His shoulders reach so far from his middle.</summary>
    private const float Least = 1.5f, Shoulders = .35f;

    private const float Height = 1.85f;

    /// <summary>Whoever stands within so many metres when the picture cuts is left out until it cuts again.</summary>
    private const float Foreground = 3.5f, CutMetres = 2;

    private readonly List<PlayerRender> leftOut = [];
    private List<PlayerRender> everybody = [];
    private Vector3? last;

    /// <summary>Call it in every frame, when the camera has its place.</summary>
    public void Clear()
    {
        var eye = camera.Transform.Position;
        if (last is not { } before || Vector3.Distance(before, eye) > CutMetres) Cut(eye);
        last = eye;
        foreach (var man in everybody)
            if (man.Alive() && IsWithin(Least + Shoulders, man, eye)) PushAway(eye, man.Transform);
    }

    public void Reset()
    {
        foreach (var man in leftOut)
            if (man.Alive()) man.ShowMesh();
        leftOut.Clear();
        everybody = [];
        last = null;
    }

    /// <summary>He is seen, and a part of him is so near.</summary>
    private static bool IsWithin(float metres, PlayerRender man, Vector3 eye)
    {
        if (!man.Owner.Active) return false;
        var foot = man.Transform.Position;
        return Vector3.Distance(eye, foot with { Y = Math.Clamp(eye.Y, foot.Y, foot.Y + Height) }) < metres && man.IsSeen;
    }

    private static void PushAway(Vector3 eye, Transform man)
    {
        var above = MathF.Max(eye.Y - man.Position.Y - Height, 0);
        var beside = MathF.Sqrt((Least + Shoulders) * (Least + Shoulders) - above * above);
        man.Position = eye.Flat() + Ground.Towards(eye, man.Position) * beside + Vector3.UnitY * man.Position.Y;
    }

    private void Cut(Vector3 eye)
    {
        Reset();
        // the winner of an award has his stage to himself
        everybody = [.. camera.Owner.GetInParents<TestSample>()?.Owner.GetAll<PlayerRender>() ?? []];
        foreach (var man in everybody)
        {
            if (!IsWithin(Foreground, man, eye)) continue;
            man.SwitchLod(high: false);
            man.HideMesh();
            leftOut.Add(man);
        }
    }
}
