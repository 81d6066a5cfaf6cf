namespace HV;

/// <summary>Shows a key or the gamepad's button for the same thing, by the device in use.</summary>
public sealed class DeviceKey : Component
{
    public SceneObject key = null!, button = null!;

    protected override void Update()
    {
        key.SetActive(!Input.PadUsed);
        button.SetActive(Input.PadUsed);
    }
}
