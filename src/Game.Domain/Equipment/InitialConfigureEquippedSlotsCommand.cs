/*
 * Connects the equipped slot definitions with the saved slot records through the shared initial
 * configuration handler, and gives a record it sets up level 1.
 */
namespace Game.Domain.Equipment;

public readonly record struct InitialConfigureEquippedSlotsCommand : ICommand;

sealed class InitialConfigureEquippedSlotsCommandHandler(LookupCollection<EquippedSlotDef> defs, GameData gameData)
    : InitialConfigureCommandHandler<InitialConfigureEquippedSlotsCommand, EquippedSlotDef, EquippedSlotData>(defs, gameData.EquippedSlots.Lookup)
{
    protected override void SetUp(EquippedSlotDef def, EquippedSlotData record) => record.Level.Value = 1;
}
