using Engine.ViewBinding;

namespace Velmora.UI;

/// <summary>Keeps a part of a view in a registry while the view has a state. The first key says what the part is, the second one, which may change, which of them.</summary>
public abstract class RegistryBinding : Applicator, IAutoViewListener
{
    (string Primary, string? Secondary)? lastId;

    /// <summary>The first key.</summary>
    public string PrimaryKey { get; set; } = "";

    /// <summary>The second key, if there is one: a text, or a variable whose value the part follows.</summary>
    public ViewVariableString? SecondaryKey { get; set; }

    /// <summary>Whether the part may be found now. Usually it must be seen for that.</summary>
    protected virtual bool IsAvailable => IsLive;

    /// <inheritdoc/>
    public sealed override void Apply()
    {
        Deactivate();
        lastId = (PrimaryKey, SecondaryKey?.Value);
        FollowAvailability();
    }

    /// <summary>Takes the keys of the new state.</summary>
    public virtual void Activate() => Apply();

    /// <summary>Gives the keys back.</summary>
    public void Deactivate()
    {
        if (lastId is { } id)
            Unregister(id.Primary, id.Secondary);
        lastId = null;
    }

    /// <summary>Puts the part into the registry, if it is not there yet.</summary>
    protected abstract void Register(string primary, string? secondary);

    /// <summary>Takes the part out of the registry, if it is there.</summary>
    protected abstract void Unregister(string primary, string? secondary);

    /// <inheritdoc/>
    protected sealed override void OnEnabled() => FollowAvailability();

    /// <inheritdoc/>
    protected sealed override void OnDisabled() => FollowAvailability();

    /// <inheritdoc/>
    protected sealed override void OnDestroyed() => Deactivate();

    void FollowAvailability()
    {
        if (lastId is not { } id)
            return;
        if (IsAvailable)
            Register(id.Primary, id.Secondary);
        else
            Unregister(id.Primary, id.Secondary);
    }
}
