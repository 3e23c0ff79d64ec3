/*
 * Sets the saved flag of the milestone with the given key, which AdAchievementModel reads back, so
 * that AdAchievementSystem does not report it again.
 */
namespace Velmora.AdAchievements;

/// <summary>Notes that a milestone was reported.</summary>
public readonly record struct AdAchievementSendCommand(string AdAchievementKey) : ICommand;

[SkipInstallWithoutDependency(typeof(AdAchievementsModel))]
sealed class AdAchievementSendCommandHandler(UdAdAchievementsRepo repo) : ICommandHandler<AdAchievementSendCommand>
{
    public void Execute(CommandContext context, AdAchievementSendCommand command) => repo.Get(command.AdAchievementKey).WasSent.Value = true;
}
