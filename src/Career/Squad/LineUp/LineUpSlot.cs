namespace HV;

/// <summary>One place of a line-up.</summary>
/// <param name="PlayerId">-1 for a free place.</param>
public readonly record struct LineUpSlot(int PlayerId, UIRole Role)
{
    public const int Free = -1;
}
