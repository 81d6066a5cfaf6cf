namespace HV;

/// <summary>Keeps men away from the lens of the cutscenes, or a collar would fill the picture.</summary>
internal sealed class LensRoom(Component camera)
{
    /// <summary>No part of a man comes nearer. His shoulders reach so far from his middle, and his elbows when he has his hands on his hips.</summary>
    private const float Least = 1.5f, Shoulders = .35f, Elbows = .5f;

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
        // whoever would walk in so near that he fills the picture's height is left out before he is seen
        var filling = MathF.Max(Foreground, Height / 2 * camera.Get<Camera>()!.Projection.M22);
        foreach (var man in everybody)
        {
            if (!man.Alive() || !man.Owner.Active || Distance(eye, man) is var metres && metres > filling || !man.IsSeen) continue;
            if (!camera.Get<NearModels>()!.IsInPicture(man, Elbows)) LeaveOut(man);
            else if (metres < Least + Shoulders) PushAway(eye, man.Transform);
        }
    }

    public void Reset()
    {
        foreach (var man in leftOut)
            if (man.Alive()) man.ShowMesh();
        leftOut.Clear();
        everybody = [];
        last = null;
    }

    private static float Distance(Vector3 eye, PlayerRender man)
    {
        var foot = man.Transform.Position;
        return Vector3.Distance(eye, foot with { Y = Math.Clamp(eye.Y, foot.Y, foot.Y + Height) });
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
            if (man.Owner.Active && Distance(eye, man) <= Foreground && man.IsSeen) LeaveOut(man);
    }

    private void LeaveOut(PlayerRender man)
    {
        man.SwitchLod(high: false);
        man.HideMesh();
        leftOut.Add(man);
    }
}
