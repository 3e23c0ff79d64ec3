using System.Reflection;
using Velmora.Install;

namespace Game.Domain.Modules;

/// <summary>Brings a module for each model of the rules, in the order of their names. A new model needs no entry anywhere.</summary>
public sealed class GameMainModule : ScriptableModule, ISubModuleProvider
{
    public IReadOnlyList<IScriptableModule> BuildSubModules() =>
    [
        .. typeof(GameMainModule).Assembly.GetTypes()
            .Where(IsWholeModel)
            .OrderBy(model => model.FullName, StringComparer.Ordinal)
            .Select(CreateModule),
    ];

    public override void Setup(ModuleSetup module) { }

    public override Task Install(Resolver resolver) => Task.CompletedTask;

    // The models of single rows are created by the model of their collection.
    static bool IsWholeModel(Type type) =>
        type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(Model)) && type.BaseType!.GetGenericArguments().Length != 2;

    static IScriptableModule CreateModule(Type model)
    {
        const bool LazyInject = true; // heroes, slots, items and weapons need each other
        var types = model.BaseType!.GetGenericArguments();
        var factory = types.Length == 0 ? nameof(ScriptableModuleFactory.Model) : nameof(ScriptableModuleFactory.KeyedModel);
        var method = typeof(ScriptableModuleFactory).GetMethod(factory, BindingFlags.Public | BindingFlags.Static)!;
        return (IScriptableModule)method.MakeGenericMethod([.. types, model]).Invoke(null, [LazyInject])!;
    }
}
