/*
 * Creates a single skill for a kind of enemy, tied to it by the unit's key. A key that UnitsModel
 * doesn't know creates nothing, without a log entry.
 */
using Game.Domain.Units;

namespace Game.Domain.Skills;

public readonly record struct CreateUnitSkillCommand(string UnitKey, string SkillKey) : ICommand;

sealed class CreateUnitSkillCommandHandler(UnitsModel units, SkillsModel skills) : ICommandHandler<CreateUnitSkillCommand>
{
    public void Execute(CommandContext context, CreateUnitSkillCommand command)
    {
        if (units.TryGet(command.UnitKey, out _))
            skills.Create("unit_skill_" + command.UnitKey, command.SkillKey);
    }
}
