using System.Reflection;

namespace Velmora.Install;

/// <summary>Decides which classes are left out because the service that they are for is missing.</summary>
static class AppResolverExtensions
{
    public static bool HasSkipAttribute(Type type) => type.IsDefined(typeof(SkipInstallWithoutDependencyAttribute));

    public static bool ShouldSkip(this Resolver resolver, Type type) => ShouldSkip(type, resolver.HasProviderFor);

    public static bool ShouldSkip(this ModuleSetup module, Type type) => ShouldSkip(type, module.HasProviderFor);

    /// <summary>The classes of a kind that an assembly has, without those that are left out.</summary>
    public static IEnumerable<Type> ClassesToBind(this Resolver resolver, Assembly assembly, Type kind) =>
        assembly.GetTypes().Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(kind) && !resolver.ShouldSkip(type));

    static bool ShouldSkip(Type type, Predicate<Type> hasProviderFor) =>
        type.GetCustomAttributes<SkipInstallWithoutDependencyAttribute>().Any(attribute => !hasProviderFor(attribute.Type));
}
