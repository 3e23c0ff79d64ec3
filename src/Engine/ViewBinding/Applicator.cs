using Engine.Hosting;
using Engine.Reactive;

namespace Engine.ViewBinding;

/// <summary>Brings variables to an element, again whenever one that it read has changed.</summary>
public abstract class Applicator : BindingBehaviour
{
    // Always has the same value, so the view that reads it is not rendered anew after it ran.
    Computed<bool>? applied;

    /// <inheritdoc/>
    public override void Setup(Lifetime lifetime) => applied = new Computed<bool>(lifetime, TryApply);

    /// <inheritdoc/>
    public override void LinkToRender() => _ = applied!.Value;

    /// <inheritdoc/>
    protected internal override void OnRenewed() => applied?.Invalidate();

    /// <summary>Reads the variables and does something with them.</summary>
    public abstract void Apply();

    /// <inheritdoc/>
    public override string ToString() => $"{GetType().Name} of {Element}";

    bool TryApply()
    {
        try
        {
            Apply();
        }
        catch (Exception exception)
        {
            // One wrong value should not stop the other bindings of the view.
            Log.Exception(exception, $"{this} failed");
        }
        return true;
    }
}
