/*
 * Holds the rows of rewards and gives formulas a variable for each: a row with the key "daily"
 * yields daily_completed_once, which is 1 after its first completion and 0 before.
 */
using Velmora.ExpressionParser;

namespace Game.Domain.RewardsPasses;

public sealed class RewardsPassesModel : KeyedSingleInstanceModel<RewardsPassDef, RewardPassData, RewardsPassModel>
{
    public RewardsPassesModel(Lifetime lifetime, LookupCollection<RewardsPassDef> defs, GameData gameData, AppSharedFormulaContext formulas)
        : base(lifetime, defs, gameData.RewardsPasses.Lookup)
    {
        ProcessEach(lifetime, pass => formulas.RegisterVariable($"{pass.Key}_completed_once", () => pass.CompletedOnce ? 1 : 0));
    }
}
