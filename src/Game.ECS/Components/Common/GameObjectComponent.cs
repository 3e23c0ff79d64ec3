/*
 * Lets code that has only the entity reach its scene object.
 */
namespace Game.ECS.Components.Common;

public struct GameObjectComponent
{
    public SceneObject gameObject;
}
