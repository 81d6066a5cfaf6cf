namespace Common;

/// <summary>Base of a screen that lies behind all windows.</summary>
public abstract class ViewBase : Component, IMessageReceiver, IUpdate
{
    public virtual void OnOpen(object? parameter) { }
    public virtual void ReceiveMessage(GameMessage message) { }
    public virtual void OnUpdate(float deltaTime) { }
    public virtual void OnClose() { }
}
