using Engine.Reactive;

namespace Velmora.Cheats;

/// <summary>Takes the actions that testers may press. Without a debug console nothing happens.</summary>
public interface ICheatButtonsRegistry
{
    /// <summary>Offers an action for the rest of the run.</summary>
    void RegisterAction(string name, Action action);
}

sealed class DebugConsoleCheatButtonsRegistry(Lifetime lifetime, DebugConsole console) : ICheatButtonsRegistry
{
    public void RegisterAction(string name, Action action) => console.Register(lifetime, new DebugAction(name, action));
}
