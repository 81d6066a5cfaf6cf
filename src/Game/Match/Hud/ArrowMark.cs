namespace HV;

/// <summary>An arrow head that points backwards, towards -z.</summary>
public sealed class ArrowMark : GroundMark
{
    public float length = 1, width = 1;

    /// <summary>A second head follows the first.</summary>
    public bool twice;

    protected override void Draw()
    {
        Head(0);
        if (twice) Head(length * .9f);
    }

    private void Head(float back) =>
        Band([new(-width / 2, 0, -back), new(0, 0, -back - length)], [new(width / 2, 0, -back), new(0, 0, -back - length)]);
}
