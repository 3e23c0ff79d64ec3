using Velmora.Install;

namespace Velmora.GameProperties;

/// <summary>Provides the named values of the saved game.</summary>
public sealed class GamePropertiesModule : IScriptableModule
{
    /// <inheritdoc/>
    public string Name => "Game Properties";

    /// <inheritdoc/>
    public void Setup(ModuleSetup module) => module.Provides<GamePropertiesModel>();

    /// <inheritdoc/>
    public Task Install(Resolver resolver) => resolver.Register<GamePropertiesModel>().ToAsync<GamePropertiesModel>();
}
