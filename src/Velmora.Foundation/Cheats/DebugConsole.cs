using Engine.Reactive;

namespace Velmora.Cheats;

/// <summary>Everything that testers may press and change while the game runs. A player's game leaves it disabled, and then it stays empty.</summary>
public sealed class DebugConsole
{
    readonly List<DebugAction> actions = [];
    readonly List<DebugVariable> variables = [];

    /// <summary>Whether there is a console in this run.</summary>
    public bool IsEnabled { get; init; }

    /// <summary>What can be pressed, in the order of registration.</summary>
    public IReadOnlyList<DebugAction> Actions => actions;

    /// <summary>What can be changed, in the order of registration.</summary>
    public IReadOnlyList<DebugVariable> Variables => variables;

    /// <summary>Offers an action until the lifetime ends.</summary>
    public void Register(Lifetime lifetime, DebugAction action) => Register(lifetime, actions, action);

    /// <summary>Offers a value until the lifetime ends.</summary>
    public void Register(Lifetime lifetime, DebugVariable variable) => Register(lifetime, variables, variable);

    void Register<T>(Lifetime lifetime, List<T> list, T entry)
    {
        if (IsEnabled)
            lifetime.Bracket(() => list.Add(entry), () => list.Remove(entry));
    }
}

/// <summary>Something that testers may press.</summary>
public sealed record DebugAction(string Name, Action Run);

/// <summary>Something that testers may change.</summary>
public abstract record DebugVariable(string Name);

/// <summary>A value that testers may change. It always shows what the game holds, so a change that the game refuses is gone at once.</summary>
public sealed record DebugVariable<T>(string Name, Func<T> Getter, Action<T>? Setter) : DebugVariable(Name)
{
    /// <summary>The value now.</summary>
    public T Value
    {
        get => Getter();
        set => Setter?.Invoke(value);
    }
}
