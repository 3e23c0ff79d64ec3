using Velmora.Ecs;
using Velmora.Install;
using Velmora.Modules.Ecs;

namespace Velmora.AdAchievements;

/// <summary>Counts advertisements and reports the milestones that players reach with them. Others show the advertisements.</summary>
public sealed class AdAchievementsModule : ScriptableModule, ISubModuleProvider
{
    /// <inheritdoc/>
    public IReadOnlyList<IScriptableModule> BuildSubModules() =>
        [ScriptableModuleFactory.KeyedModel<AdAchievementDef, AdAchievementData, AdAchievementModel, AdAchievementsModel>()];

    /// <inheritdoc/>
    public override void Setup(ModuleSetup module) { }

    /// <inheritdoc/>
    public override async Task Install(Resolver resolver) =>
        (await resolver.Get<IWorldRegistration>()).RegisterInstaller(static group => group.AddExistingSystem<AdAchievementSystem>());
}
