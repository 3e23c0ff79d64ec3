using Game.Domain.Teams;

namespace Game.Domain.Heroes;

/// <summary>Lets heroes without a place take the empty ones. It is worth running only while <see cref="SquadSlotsModel.CanFillEmptySlots"/>.</summary>
public readonly record struct FillEmptySquadSlotsCommand : ICommand;

sealed class FillEmptySquadSlotsCommandHandler(SquadSlotsModel squadSlots, TeamsModel teams) : ICommandHandler<FillEmptySquadSlotsCommand>
{
    public void Execute(CommandContext context, FillEmptySquadSlotsCommand command)
    {
        var team = teams.CampaignTeam;
        var empty = team.Slots.Where(static slot => slot.IsFree).ToArray();
        foreach (var (hero, slot) in squadSlots.FindFreeHeroes().ToArray().Zip(empty))
            context.Execute(new SelectTeamSlotHeroCommand(hero.Guid, team.Key, slot.Order));
    }
}
