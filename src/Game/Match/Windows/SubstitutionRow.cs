namespace HV;

/// <summary>The two names of one substitution.</summary>
public sealed class SubstitutionRow : Component
{
    public Label off = null!, on = null!;
}
