namespace HV;

/// <summary>Where tunable values come from.</summary>
public interface IABTestImpl
{
    void Init();
}
