using Engine.Ecs;

namespace Velmora.Modules.Ecs;

/// <summary>Takes the systems that run for the whole life of the application.</summary>
public interface IWorldRegistration
{
    /// <summary>Notes an action that fills a new group with systems. It runs when every module is installed.</summary>
    void RegisterInstaller(Action<SystemsGroup> install);
}

/// <summary>Keeps the noted actions, in order, until the start-up applies them.</summary>
public sealed class SystemsGroupRegistration : IWorldRegistration
{
    readonly List<Action<SystemsGroup>> actionInstallers = [];

    /// <summary>What was noted so far.</summary>
    public IReadOnlyList<Action<SystemsGroup>> ActionInstallers => actionInstallers;

    /// <inheritdoc/>
    public void RegisterInstaller(Action<SystemsGroup> install) => actionInstallers.Add(install);
}
