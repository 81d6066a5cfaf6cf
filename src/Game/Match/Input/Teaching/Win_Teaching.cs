namespace HV;

/// <summary>Explains the game. It has no pages yet and closes.</summary>
public sealed class Win_Teaching : WindowBase
{
    public override void OnUpdate(float deltaTime) => Close();
}
