using Velmora.ExpressionParser;
using static Game.Domain.GameProperties.Ints;

namespace Game.Domain.Summons;

public sealed class SummonItemsModel : KeyedSingleInstanceModel<SummonItemDef, SummonItemData, SummonItemModel>
{
    // A longer wait is not shown to the player.
    const int LongestWait = 100;

    readonly GameData gameData;
    readonly FormulaContext<int> laterFormulas;
    readonly Computed<int> packsUntilWishes;
    int laterCount;

    public SummonItemsModel(Lifetime lifetime, LookupCollection<SummonItemDef> defs, GameData gameData, AppSharedFormulaContext formulas)
        : base(lifetime, defs, gameData.SummonItems.Lookup)
    {
        this.gameData = gameData;
        laterFormulas = new(lifetime, formulas);
        laterFormulas.RegisterVariable(OpenedSummonDrops.Name, () => laterCount);
        packsUntilWishes = new(lifetime, CountPacksUntilWishes);
    }

    /// <summary>How many packs have to be opened before one can bring any hero. Only then do wishes count.</summary>
    public int PacksUntilWishes => packsUntilWishes.Value;

    int CountPacksUntilWishes()
    {
        var opened = gameData.Summons.DropsCount.Value;
        for (laterCount = opened; laterCount < opened + LongestWait; laterCount++)
            if (Values.Any(item => item.DropDef is HeroDropDef { heroKey: null } && item.Def.availableCondition.Holds(laterFormulas)))
                return laterCount - opened;
        return 0;
    }
}
