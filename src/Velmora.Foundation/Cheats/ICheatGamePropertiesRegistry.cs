using Engine.Ecs;
using Engine.Reactive;
using Velmora.GameProperties;

namespace Velmora.Cheats;

/// <summary>Takes the values that testers may change. Without a debug console nothing happens.</summary>
public interface ICheatGamePropertiesRegistry
{
    /// <summary>Offers a switch of the saved game.</summary>
    void Register(BoolGamePropertyName name);

    /// <summary>Offers a whole number of the saved game.</summary>
    void Register(IntGamePropertyName name);

    /// <summary>Offers a number of the saved game.</summary>
    void Register(FloatGamePropertyName name);

    /// <summary>Offers any bool, int or float. Without a setter it is only shown.</summary>
    void Register<T>(string name, Func<T> getter, Action<T>? setter) where T : struct;
}

sealed class DebugConsoleCheatGamePropertiesRegistry(Lifetime lifetime, World world, GamePropertiesModel properties, DebugConsole console)
    : ICheatGamePropertiesRegistry
{
    public void Register(BoolGamePropertyName name) =>
        Register(name.Name, () => properties.Get(name), value => world.Execute(new SetBoolGamePropertyCommand(name, value)));

    public void Register(IntGamePropertyName name) =>
        Register(name.Name, () => properties.Get(name), value => world.Execute(new SetIntGamePropertyCommand(name, value)));

    public void Register(FloatGamePropertyName name) =>
        Register(name.Name, () => properties.Get(name), value => world.Execute(new SetFloatGamePropertyCommand(name, value)));

    public void Register<T>(string name, Func<T> getter, Action<T>? setter) where T : struct =>
        console.Register(lifetime, new DebugVariable<T>(name, getter, setter));
}
