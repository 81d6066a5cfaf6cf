namespace HV;

/// <summary>Shows a key or the gamepad's button for the same thing, by the device in use. Who uses the mouse clicks the thing itself.</summary>
public sealed class DeviceKey : Component
{
    public SceneObject key = null!, button = null!;

    private LayoutElement room = null!;

    protected override void Awake() => room = Owner.AddComponentNotExist<LayoutElement>();

    protected override void Update()
    {
        var device = DeviceWatch.LastUsed;
        key.SetActive(device == InputDevice.Keyboard);
        button.SetActive(device == InputDevice.Gamepad);
        room.ignore = device == InputDevice.Pointer;
    }
}
