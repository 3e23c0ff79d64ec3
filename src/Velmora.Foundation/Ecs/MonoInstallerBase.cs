using Engine.Ecs;
using Engine.Scenes;

namespace Velmora.Ecs;

/// <summary>Runs a group of systems for as long as its object is active.</summary>
/// <remarks>Put it on the scene's first child: then its systems end while the other objects are still there.</remarks>
public abstract class MonoInstallerBase : Component
{
    SystemsGroup? systemsGroup;

    /// <summary>The place of the group among those of the world; the groups of modules begin at 10001.</summary>
    public int Order { get; set; }

    /// <summary>Adds the systems in the order in which they awake, run and end.</summary>
    protected abstract void Install(SystemsGroup group);

    /// <inheritdoc/>
    protected override void OnEnable()
    {
        // A scene may be opened only to be looked at, without the application that makes the systems.
        if (!World.Default.HasSystems())
            return;

        systemsGroup = World.Default.CreateGroup();
        Install(systemsGroup);
        World.Default.AddGroup(Order, systemsGroup);
    }

    /// <inheritdoc/>
    protected override void OnDisable()
    {
        systemsGroup?.World.RemoveGroup(systemsGroup);
        systemsGroup = null;
    }
}
