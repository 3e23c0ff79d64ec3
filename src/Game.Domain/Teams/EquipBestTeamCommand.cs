using Game.Domain.Heroes;

namespace Game.Domain.Teams;

/// <summary>Fills a team from its first place on with the heroes of the highest tiers.</summary>
public readonly record struct EquipBestTeamCommand(string TeamKey) : ICommand;

sealed class EquipBestTeamCommandHandler(TeamsModel teams, HeroesModel heroes) : ICommandHandler<EquipBestTeamCommand>
{
    public void Execute(CommandContext context, EquipBestTeamCommand command)
    {
        if (!teams.TryGet(command.TeamKey, out var team))
            return;
        // Heroes of the same tier keep their places, because places have levels.
        var places = new Dictionary<string, int>();
        foreach (var slot in team.Slots)
            if (slot.HeroGuid is { } guid)
                places.TryAdd(guid, slot.Order);
        var best = heroes.UnlockedValues.Where(team.IsValid)
            .OrderByDescending(static hero => hero.Tier)
            .ThenBy(hero => places.GetValueOrDefault(hero.Guid, int.MaxValue));
        foreach (var (slot, hero) in team.Slots.Zip(best))
            context.Execute(new SelectTeamSlotHeroCommand(hero.Guid, team.Key, slot.Order));
    }
}
