/*
 * Turns the concrete classes of an assembly into registrations with the current application. The
 * two public methods choose the interfaces to look for and the callbacks to use; Bind finds the
 * classes, creates them through the resolver and passes each object on with the type arguments of
 * its interface. App.Current is read before the search starts, so it has to be in place by then.
 */
using System.Reflection;

namespace Velmora.Install;

/// <summary>Finds the command handlers and flow runners of an assembly, creates them and registers them with the application.</summary>
static class AppResolverExtensionForApp
{
    public static Task BindAllCommandHandlersInAssembly(this Resolver resolver, Assembly assembly) => resolver.Bind<ICommandHandlerBase>(
        assembly, typeof(ICommandHandler<>), typeof(ICommandHandler<,>), App.Current.RegisterCommandHandler, App.Current.RegisterCommandHandler);

    public static Task BindAllFlowRunnersInAssembly(this Resolver resolver, Assembly assembly) => resolver.Bind<IFlowRunnerBase>(
        assembly, typeof(IFlowRunner<>), typeof(IFlowRunner<,>), App.Current.RegisterFlowRunner, App.Current.RegisterFlowRunner);

    // A class that serves several types gets an object for each of them.
    static async Task Bind<TBase>(
        this Resolver resolver, Assembly assembly, Type plain, Type answering, Action<Type, TBase> register, Action<Type, Type, TBase> registerAnswering)
        where TBase : class
    {
        foreach (var type in resolver.ClassesToBind(assembly, typeof(TBase)))
            foreach (var served in type.GetInterfaces().Where(served => served.IsGenericType))
            {
                var arguments = served.GetGenericArguments();
                // A class that implements ICommandHandler<A> and ICommandHandler<B, C> is
                // registered once under A and once under B and C. Generic interfaces of other
                // kinds match neither branch and are passed over.
                if (served.GetGenericTypeDefinition() == plain)
                    register(arguments[0], (TBase)await resolver.CreateInstanceInternalAsync(type, lazyInject: false));
                else if (served.GetGenericTypeDefinition() == answering)
                    registerAnswering(arguments[0], arguments[1], (TBase)await resolver.CreateInstanceInternalAsync(type, lazyInject: false));
            }
    }
}
