using Engine.Hosting;

namespace Game.Domain.Skills;

/// <summary>Removes a skill. Its abilities stay until somebody clears up those that have none.</summary>
public readonly record struct DestroySkillCommand(string SkillGuid) : ICommand;

sealed class DestroyHeroAbilityCommandHandler(SkillsModel skills, GameData gameData) : ICommandHandler<DestroySkillCommand>
{
    public void Execute(CommandContext context, DestroySkillCommand command)
    {
        if (skills.TryGetByGuid(command.SkillGuid, out var skill))
            gameData.Skills.Lookup.Remove(skill.Data);
        else
            Log.Error("Invalid skill guid - " + command.SkillGuid);
    }
}
