using System.Diagnostics.CodeAnalysis;

namespace Velmora;

/// <summary>The phases in which models must not be read. Hold an entered phase with "using".</summary>
public readonly struct ModelSafety : IDisposable
{
    static readonly Stack<ModelSafety> Phases = new();

    readonly string reason;
    readonly Type? otherModel;

    ModelSafety(string reason, Type? otherModel = null)
    {
        (this.reason, this.otherModel) = (reason, otherModel);
        Phases.Push(this);
    }

    /// <summary>Modules are being installed.</summary>
    public static ModelSafety EnterModulesInstallPhase() => new("during modules install phase");

    /// <summary>A model is being constructed.</summary>
    public static ModelSafety EnterModelCtor(Type createdType) => new("during execution of ctor of another model", createdType);

    /// <summary>A model is being disposed.</summary>
    public static ModelSafety EnterModelDispose(Type disposedType) => new("during execution of Dispose of another model", disposedType);

    /// <summary>Whether a phase refuses access to this model now, and the error that says so.</summary>
    public static bool TryGetAccessException(Model accessedModel, [NotNullWhen(true)] out ModelAccessNotAllowedException? exception)
    {
        exception = Phases.TryPeek(out var phase)
            ? new ModelAccessNotAllowedException($"{accessedModel.GetType().Name} cannot be accessed {phase}")
            : null;
        return exception != null;
    }

    /// <summary>Forgets phases that an earlier application left open.</summary>
    public static void Setup() => Phases.Clear();

    /// <inheritdoc/>
    public override string ToString() => otherModel == null ? reason : $"{reason} ({otherModel.Name})";

    /// <summary>Leaves the phase that was entered last.</summary>
    public void Dispose() => Phases.Pop();
}

/// <summary>Nothing in this game uses it. A model was read while it must not be.</summary>
public sealed class ModelAccessNotAllowedException(string message) : Exception(message);
