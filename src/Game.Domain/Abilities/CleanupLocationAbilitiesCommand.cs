/*
 * Walks through the abilities in the model and has each one reset itself through LeaveBattle, with
 * no filter by owner, skill or state.
 */
namespace Game.Domain.Abilities;

/// <summary>Resets all abilities after a battle.</summary>
public readonly record struct CleanupLocationAbilitiesCommand : ICommand;

sealed class CleanupLocationAbilitiesCommandHandler(AbilitiesModel abilities) : ICommandHandler<CleanupLocationAbilitiesCommand>
{
    public void Execute(CommandContext context, CleanupLocationAbilitiesCommand command)
    {
        foreach (var ability in abilities.Values)
            ability.LeaveBattle();
    }
}
