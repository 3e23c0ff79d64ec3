/*
 * Lets code that has only the entity reach its transform.
 */
namespace Game.ECS.Components.Common;

public struct TransformComponent
{
    public Transform transform;
}
