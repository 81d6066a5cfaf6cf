namespace Platform;

/// <summary>Poses all animated objects.</summary>
internal static class Animators
{
    private static readonly List<Animator> All = [];
    private static Animator[] step = [];

    public static void Add(Animator animator) => All.Add(animator);
    public static void Remove(Animator animator) => All.Remove(animator);

    public static void Step(float delta)
    {
        // clips may switch animators on and off
        var count = All.Count;
        if (step.Length < count) step = new Animator[count * 2];
        All.CopyTo(step);
        for (var i = 0; i < count; i++)
        {
            if (!step[i].IsOn) continue;
            try
            {
                step[i].Step(delta);
            }
            catch (Exception e)
            {
                Faults.Report(step[i], "animation", e);
            }
        }
        Array.Clear(step, 0, count);
    }
}
