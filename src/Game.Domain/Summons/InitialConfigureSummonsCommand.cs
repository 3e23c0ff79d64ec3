/*
 * Sets up the saved records of the summons through the shared base handler, and gives each record
 * it is handed as many wish slots as its row's maxSizeWishSlots.
 */
namespace Game.Domain.Summons;

public readonly record struct InitialConfigureSummonsCommand : ICommand;

sealed class InitialConfigureSummonsCommandHandler(LookupCollection<SummonDef> defs, GameData gameData)
    : InitialConfigureCommandHandler<InitialConfigureSummonsCommand, SummonDef, SummonData>(defs, gameData.Summons.SummonsByKey)
{
    protected override void SetUp(SummonDef def, SummonData record) => record.WishSlots.Resize(def.maxSizeWishSlots, static slot => slot.Order);
}
