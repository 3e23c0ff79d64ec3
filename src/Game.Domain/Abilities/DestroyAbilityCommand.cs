/*
 * Removes an ability by taking its data out of the lookup in the game data; the model only serves
 * to find it. An unknown guid is logged and changes nothing.
 */
using Engine.Hosting;

namespace Game.Domain.Abilities;

public readonly record struct DestroyAbilityCommand(string AbilityGuid) : ICommand;

sealed class DestroyAbilityCommandHandler(AbilitiesModel abilities, GameData gameData) : ICommandHandler<DestroyAbilityCommand>, IWholeTablesCommandHandler
{
    public void Execute(CommandContext context, DestroyAbilityCommand command)
    {
        if (abilities.TryGetByGuid(command.AbilityGuid, out var ability))
            gameData.Abilities.Lookup.Remove(ability.Data);
        else
            Log.Error("No ability with guid - " + command.AbilityGuid);
    }
}
