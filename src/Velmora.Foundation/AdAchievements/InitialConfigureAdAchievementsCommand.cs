/*
 * Hands the milestone definitions and the repository's lookup to the shared base handler, and is
 * installed only along with AdAchievementsModel.
 */
using Velmora.Collections;

namespace Velmora.AdAchievements;

/// <summary>Gives every milestone its saved record.</summary>
public readonly record struct InitialConfigureAdAchievementsCommand : ICommand;

[SkipInstallWithoutDependency(typeof(AdAchievementsModel))]
sealed class InitialConfigureAdAchievementsCommandHandler(LookupCollection<AdAchievementDef> defs, UdAdAchievementsRepo repo)
    : InitialConfigureCommandHandler<InitialConfigureAdAchievementsCommand, AdAchievementDef, AdAchievementData>(defs, repo.Lookup);
