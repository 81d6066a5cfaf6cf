namespace HV;

/// <summary>Wipes from one scene to the next. It has no picture yet and closes.</summary>
public sealed class Win_Splash : WindowBase
{
    public override void OnUpdate(float deltaTime) => Close();
}
