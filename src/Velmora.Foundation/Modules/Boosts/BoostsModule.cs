/*
 * Registers a switch for testers and connects it to the static
 * BoostValue.ShowNothingBoostsInDetails for as long as the lifetime lasts.
 */
using Engine.Reactive;
using Velmora.Boosts;
using Velmora.Cheats;
using Velmora.GameProperties;
using Velmora.Install;

namespace Velmora.Modules.Boosts;

/// <summary>Lets testers see the boosts that add nothing.</summary>
public sealed class BoostsModule : IScriptableModule
{
    /// <inheritdoc/>
    public string Name => "Boosts";

    /// <inheritdoc/>
    public void Setup(ModuleSetup module) { }

    /// <inheritdoc/>
    public async Task Install(Resolver resolver)
    {
        var property = AppGameProperties.Booleans.ShowNothingBoostsInDetails;
        var properties = await resolver.Get<GamePropertiesModel>();
        var cheats = await resolver.Get<ICheatGamePropertiesRegistry>();
        var lifetime = await resolver.Get<Lifetime>();
        cheats.Register(property);
        // Stores a function, not the present value, so each call reads the property anew and
        // follows a tester's change. The null at the end keeps the static field from holding on to
        // an old properties model.
        lifetime.Bracket(
            () => BoostValue.ShowNothingBoostsInDetails = () => properties.Get(property),
            () => BoostValue.ShowNothingBoostsInDetails = null);
    }
}
