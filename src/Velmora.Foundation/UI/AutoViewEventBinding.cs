using Engine.ViewBinding;

namespace Velmora.UI;

/// <summary>Ties an event of a view to the state that the view shows.</summary>
public abstract class AutoViewEventBinding
{
    private protected AutoViewEventBinding() { }

    internal abstract ViewEventBase Event { get; }

    internal abstract void Bind();

    internal abstract void Unbind();
}

/// <summary>Nothing in this game uses it. From the view to the state, with a value.</summary>
sealed class AutoViewEventBinding<T>(ViewEvent<T> evt, Action<T> call) : AutoViewEventBinding
{
    internal override ViewEventBase Event => evt;

    internal override void Bind() => evt.AddListener(call);

    internal override void Unbind() => evt.RemoveListener(call);
}

/// <summary>From the view to the state.</summary>
sealed class AutoViewEventBindingVoid(ViewEvent evt, Action call) : AutoViewEventBinding
{
    internal override ViewEventBase Event => evt;

    internal override void Bind() => evt.AddListener(call);

    internal override void Unbind() => evt.RemoveListener(call);
}

/// <summary>From the state to the view: the state is given the means to raise the event, and loses it again.</summary>
sealed class AutoViewEventInvokerVoid(ViewEvent evt, Action<Action?> callback) : AutoViewEventBinding
{
    readonly Action raise = evt.Invoke;

    internal override ViewEventBase Event => evt;

    internal override void Bind() => callback(raise);

    internal override void Unbind() => callback(null);
}
