using Engine.ViewBinding;
using Velmora.Numerics;
using Velmora.ViewBindings;

namespace Velmora.UI;

/// <summary>Declares the variables and events of a view. A preview is what the view shows when it is looked at without a state.</summary>
public static class AutoViewExtension
{
    /// <summary>Declares a big number.</summary>
    public static AutoViewVariableBinding Variable(
        this AutoView view, string name, Func<BigDouble> getter, BigDouble preview = default, AutoViewSyncMode sync = AutoViewSyncMode.Auto) =>
        Variable(view, name, getter, preview, new ViewVariableBigDouble(), sync);

    /// <summary>Declares a truth value.</summary>
    public static AutoViewVariableBinding Variable(
        this AutoView view, string name, Func<bool> getter, bool preview = false, AutoViewSyncMode sync = AutoViewSyncMode.Auto) =>
        Variable(view, name, getter, preview, new ViewVariableBool(), sync);

    /// <summary>Declares a whole number.</summary>
    public static AutoViewVariableBinding Variable(
        this AutoView view, string name, Func<int> getter, int preview = 0, AutoViewSyncMode sync = AutoViewSyncMode.Auto) =>
        Variable(view, name, getter, preview, new ViewVariableInt(), sync);

    /// <summary>Declares a number.</summary>
    public static AutoViewVariableBinding Variable(
        this AutoView view, string name, Func<float> getter, float preview = 0, AutoViewSyncMode sync = AutoViewSyncMode.Auto) =>
        Variable(view, name, getter, preview, new ViewVariableFloat(), sync);

    /// <summary>Declares a text.</summary>
    public static AutoViewVariableBinding Variable(
        this AutoView view, string name, Func<string> getter, string preview = "", AutoViewSyncMode sync = AutoViewSyncMode.Auto) =>
        Variable(view, name, getter, preview, new ViewVariableString(), sync);

    /// <summary>Declares the name of an enum's value.</summary>
    public static AutoViewVariableBinding Variable<TEnum>(
        this AutoView view, string name, Func<string> getter, TEnum preview, AutoViewSyncMode sync = AutoViewSyncMode.Auto) where TEnum : struct, Enum =>
        Variable(view, name, getter, preview.ToString(), new ViewVariableString(), sync);

    /// <summary>Declares an event that calls the state.</summary>
    public static AutoViewEventBinding Event(this AutoView view, string name, Action call) =>
        new AutoViewEventBindingVoid(new ViewEvent { Name = name, Owner = view }, call);

    /// <summary>Declares an event that calls the state with a bool, int, float or string.</summary>
    public static AutoViewEventBinding Event<T>(this AutoView view, string name, Action<T> call) =>
        new AutoViewEventBinding<T>(new ViewEvent<T> { Name = name, Owner = view }, call);

    /// <summary>Declares an event that the state raises. While the view shows the state, the state has the action that does so; afterwards it is given nothing.</summary>
    public static AutoViewEventBinding EventInvoker(this AutoView view, string name, Action<Action?> call) =>
        new AutoViewEventInvokerVoid(new ViewEvent { Name = name, Owner = view }, call);

    static AutoViewVariableBinding<T> Variable<T>(AutoView view, string name, Func<T> getter, T preview, ViewVariable<T> variable, AutoViewSyncMode sync)
    {
        (variable.Name, variable.Owner, variable.Fallback) = (name, view, preview);
        return new AutoViewVariableBinding<T>(variable, getter, sync);
    }
}
