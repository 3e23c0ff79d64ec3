using Velmora.Install;

namespace Velmora.Modules.UiDynamic;

/// <summary>Provides what the interface shows of the world.</summary>
public sealed class UiDynamicContextModule : IScriptableModule
{
    /// <inheritdoc/>
    public string Name => "UiDynamicContext";

    /// <inheritdoc/>
    public void Setup(ModuleSetup module) => module.Provides<UiDynamicContext>();

    /// <inheritdoc/>
    public Task Install(Resolver resolver)
    {
        resolver.Register<UiDynamicContext>().To(new UiDynamicContext());
        return Task.CompletedTask;
    }
}
