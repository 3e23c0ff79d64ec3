/*
 * Describes a quest with its goals and drops. Goals come in two sets, by property and by currency,
 * and Fault accepts the row if either has an entry.
 */
using Velmora.DirtyDataEditor;
using Velmora.DropSystem;
using Velmora.ExpressionParser;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class QuestDef : ICheckedRow
{
    [DDE("key")] public string key;
    [DDE("condition_expression", null)] public FormulaPredicate? conditionExpression;
    [DDE("property_goals", DDE.Empty), KeyOf(typeof(CoreConstants.QuestGoalProperties))] public Dictionary<string, BigDouble> propertyGoals;
    [DDE("currency_goals", DDE.Empty), KeyOf(typeof(CurrencyDef))] public Dictionary<string, BigDouble> currencyGoals;
    [DDE("drops", DDE.Empty)] public List<DropDef> drops;
    [DDE("restart_type", QuestRestartType.None)] public QuestRestartType restartType;
    [DDE("pass_key", null), KeyOf(typeof(RewardsPassDef))] public string? passKey;

    /// <summary>
    /// Counts entries, not amounts, so a goal of 0 still passes, while a condition_expression alone
    /// doesn't.
    /// </summary>
    public string? Fault => propertyGoals.Count + currencyGoals.Count > 0 ? null : $"The quest '{key}' has no goal";
}
