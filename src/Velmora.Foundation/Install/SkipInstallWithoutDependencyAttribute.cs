namespace Velmora;

/// <summary>Leaves a handler, runner, widget state or system out of the game when no module provides the service that it is for.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class SkipInstallWithoutDependencyAttribute(Type type) : Attribute
{
    /// <summary>The service without which the class is pointless.</summary>
    public Type Type { get; } = type;
}
