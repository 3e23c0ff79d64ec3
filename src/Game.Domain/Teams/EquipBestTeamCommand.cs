namespace Game.Domain.Teams;

/// <summary>Makes a team of the heroes of the highest tiers. Whoever is in it already keeps their place.</summary>
public readonly record struct EquipBestTeamCommand(string TeamKey) : ICommand;

sealed class EquipBestTeamCommandHandler(TeamsModel teams) : ICommandHandler<EquipBestTeamCommand>
{
    public void Execute(CommandContext context, EquipBestTeamCommand command)
    {
        if (!teams.TryGet(command.TeamKey, out var team))
            return;
        var places = new Dictionary<string, int>();
        foreach (var slot in team.Slots)
            if (slot.HeroGuid is { } guid)
                places.TryAdd(guid, slot.Order);
        var best = team.FindBest();
        // Places have levels: a hero who moved to another one could become weaker.
        var kept = best.Where(hero => places.ContainsKey(hero.Guid)).Select(hero => places[hero.Guid]).ToHashSet();
        var freed = team.Slots.Where(slot => !kept.Contains(slot.Order)).ToArray();
        foreach (var (slot, hero) in freed.Zip(best.Where(hero => !places.ContainsKey(hero.Guid))))
            context.Execute(new SelectTeamSlotHeroCommand(hero.Guid, team.Key, slot.Order));
    }
}
