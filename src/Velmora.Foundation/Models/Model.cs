using Engine.Reactive;
using Velmora.UserData;

namespace Velmora;

/// <summary>One area of the live game as screens, flows, commands and systems read it. Everything a model computes or subscribes to ends with its lifetime.</summary>
public abstract class Model(Lifetime lifetime) : IHasLifetime
{
    /// <inheritdoc/>
    public virtual Lifetime Lifetime { get; } = lifetime;

    /// <summary>Runs once, when everything the model needs exists.</summary>
    public virtual void Initialize() { }

    /// <summary>Fails while models must not be read: during the install and while another model is being made.</summary>
    protected void EnsureAccessAllowed()
    {
        if (ModelSafety.TryGetAccessException(this, out var exception))
            throw exception;
    }
}

/// <summary>A model over a definition and a saved record. Neither ever changes: a replaced record gets a new model.</summary>
public abstract class Model<TDef, TData>(Lifetime lifetime, TDef def, TData data) : Model(lifetime)
    where TDef : class
    where TData : UdObject
{
    /// <summary>What the tables say.</summary>
    public TDef Def { get; } = def;

    /// <summary>What the saved game says.</summary>
    public TData Data { get; } = data;
}
