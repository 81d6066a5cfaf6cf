/*
 * Lets a caller advance an object by deltaTime through this interface.
 */
namespace Common;

public interface IUpdate
{
    void OnUpdate(float deltaTime);
}
