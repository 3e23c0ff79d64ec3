namespace Game.Domain.Heroes;

public readonly record struct InitialConfigureSquadSlotsCommand : ICommand;

sealed class InitialConfigureSquadSlotsCommandHandler(LookupCollection<SquadSlotDef> defs, GameData gameData, HeroesModel heroes)
    : InitialConfigureCommandHandler<InitialConfigureSquadSlotsCommand, SquadSlotDef, SquadSlotData>(defs, gameData.SquadSlots.Lookup)
{
    protected override void SetUp(SquadSlotDef def, SquadSlotData record)
    {
        record.Lvl.Value = 1;
        // The place may be new to an old game, whose hero stands elsewhere by now.
        if (def.defaultHero != null && heroes.GetByKey(def.defaultHero) is { InSquad: false } hero)
            record.HeroGuid.Value = hero.Guid;
    }
}
