/*
 * Lets a sender hand over a GameMessage knowing only this interface.
 */
namespace Common;

public interface IMessageReceiver
{
    void ReceiveMessage(GameMessage message);
}
