/*
 * Feeds a view variable from a getter through a Computed: Bind invalidates it and makes it the
 * variable's source, Unbind detaches and deactivates it, and ForceSync invalidates it while it
 * stays bound.
 */
using Engine.Reactive;
using Engine.ViewBinding;

namespace Velmora.UI;

/// <summary>Ties a variable of a view to the state that the view shows.</summary>
public abstract class AutoViewVariableBinding
{
    private protected AutoViewVariableBinding() { }

    internal abstract ViewVariable Variable { get; }

    internal abstract void Bind();

    internal abstract void Unbind();

    internal abstract void ForceSync();
}

sealed class AutoViewVariableBinding<T>(ViewVariable<T> variable, Func<T> getter, AutoViewSyncMode syncMode) : AutoViewVariableBinding
{
    readonly Computed<T> atom = new(Lifetime.Eternal, syncMode == AutoViewSyncMode.Auto ? getter : () =>
    {
        // What the getter reads here is not tracked, so a later change does not refresh the value;
        // Bind and ForceSync do.
        using var _ = Untracked.Scope();
        return getter();
    });

    internal override ViewVariable Variable => variable;

    internal override void Bind()
    {
        atom.Invalidate();
        variable.Source = atom;
    }

    internal override void Unbind()
    {
        variable.Source = null;
        atom.Deactivate();
    }

    internal override void ForceSync() => atom.Invalidate();
}
