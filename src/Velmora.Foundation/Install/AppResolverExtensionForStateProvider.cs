using System.Reflection;
using Engine.Widgets;

namespace Velmora.Install;

/// <summary>Finds the widget states of an assembly and tells the state provider how they are made.</summary>
static class AppResolverExtensionForStateProvider
{
    public static async Task BindAllWidgetStatesInAssembly(this Resolver resolver, Assembly assembly, StateProvider stateProvider)
    {
        foreach (var type in resolver.ClassesToBind(assembly, typeof(State)))
            if (FindWidget(type) is { } widget)
                stateProvider.Register(widget, await resolver.CreateFactoryInternalAsync<State>(type));
    }

    // The widget stands in the base class: ViewState<ItemWidget>.
    static Type? FindWidget(Type state)
    {
        for (var type = state; type != null; type = type.BaseType)
            if (type.IsGenericType && type.GetGenericTypeDefinition() is var kind && (kind == typeof(ViewState<>) || kind == typeof(HigherOrderState<>)))
                return type.GetGenericArguments()[0];
        return null;
    }
}
