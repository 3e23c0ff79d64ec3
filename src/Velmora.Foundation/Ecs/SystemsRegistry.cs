/*
 * Keeps the systems of one world by their exact runtime class: a second object of the same class
 * throws, and so does asking for a class not registered, even if a subclass is.
 */
using Engine.Ecs;

namespace Velmora.Ecs;

/// <summary>The one object of each system class in a world.</summary>
sealed class SystemsRegistry(World world)
{
    readonly Dictionary<Type, SystemBase> systems = [];

    public void RegisterSystem(SystemBase systemBase)
    {
        ArgumentNullException.ThrowIfNull(systemBase);
        systems.Add(systemBase.GetType(), systemBase);
    }

    public SystemBase GetExistingSystem(Type type) => systems.TryGetValue(type, out var system)
        ? system
        : throw new InvalidOperationException($"System of type '{type.Name}' not exist in world '{world}'");
}
