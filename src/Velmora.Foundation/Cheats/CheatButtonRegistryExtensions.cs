using Engine.Ecs;
using Velmora.DropSystem;

namespace Velmora.Cheats;

/// <summary>Buttons that run commands.</summary>
public static class CheatButtonRegistryExtensions
{
    /// <summary>Offers a button that runs a command, made anew at every press.</summary>
    public static void RegisterCommand<TCommand>(this ICheatButtonsRegistry registry, string name, Func<TCommand> factory) where TCommand : struct, ICommand =>
        registry.RegisterAction(name, () => World.Default.Execute(factory()));

    /// <summary>Offers a button that gives a reward, made anew at every press.</summary>
    public static void RegisterDrop(this ICheatButtonsRegistry registry, string name, Func<Drop> dropFactory) =>
        registry.RegisterCommand(name, () => new AddDropCheatCommand(dropFactory()));
}
