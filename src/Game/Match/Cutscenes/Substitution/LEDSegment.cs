namespace HV;

/// <summary>One digit of seven segments.</summary>
public sealed class LEDSegment : Component
{
    /// <summary>The segments that are lit for each digit.</summary>
    private static readonly string[] Lit = ["012346", "12", "01345", "01235", "1256", "02356", "023456", "012", "0123456", "012356"];

    /// <summary>Top, upper right, lower right, bottom, lower left, middle, upper left.</summary>
    public SceneObject[] segments = [];

    /// <summary>What is no digit changes nothing.</summary>
    public void ShowNumber(int num)
    {
        if (num is < 0 or > 9) return;
        for (var i = 0; i < segments.Length; i++) segments[i].SetActive(Lit[num].Contains((char)('0' + i)));
    }

    public void HandleSegments(Action<SceneObject> action) => Array.ForEach(segments, action);
}
