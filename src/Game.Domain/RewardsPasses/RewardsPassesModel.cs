using Velmora.ExpressionParser;

namespace Game.Domain.RewardsPasses;

public sealed class RewardsPassesModel : KeyedSingleInstanceModel<RewardsPassDef, RewardPassData, RewardsPassModel>
{
    public RewardsPassesModel(Lifetime lifetime, LookupCollection<RewardsPassDef> defs, GameData gameData, AppSharedFormulaContext formulas)
        : base(lifetime, defs, gameData.RewardsPasses.Lookup)
    {
        // Formulas remember what they did not find, so the names are there before a new game has its records.
        foreach (var (key, _) in defs)
            formulas.RegisterVariable($"{key}_completed_once", () => TryGet(key, out var pass) && pass.CompletedOnce ? 1 : 0);
    }
}
