namespace HV;

/// <summary>Lets animations click the button on this object.</summary>
public sealed class ButtonTrigger : Component
{
    public void Invoke() => Get<Button>()?.onClick.Invoke();
}
