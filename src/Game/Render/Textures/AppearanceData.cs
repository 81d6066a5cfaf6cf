namespace HV;

/// <summary>Keeps what a model was dressed from, so that it can be painted again.</summary>
public sealed class AppearanceData : Component
{
    public ActionPlayerTextureSupplier? supplier;
}
