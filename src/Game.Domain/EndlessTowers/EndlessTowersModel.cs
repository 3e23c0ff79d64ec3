/*
 * Gives access to the towers by key, finds the selected one and tells whether the feature is open.
 */
using Game.Domain.Tutorials;
using Velmora.ExpressionParser;

namespace Game.Domain.EndlessTowers;

public sealed class EndlessTowersModel : KeyedSingleInstanceModel<EndlessTowerDef, EndlessTowerData, EndlessTowerModel>
{
    [Inject] readonly TutorialsModel tutorials;

    /// <summary>
    /// Registers the variable in the shared context, so that formulas outside the towers can ask
    /// whether the feature is open; 1 means yes.
    /// </summary>
    public EndlessTowersModel(Lifetime lifetime, LookupCollection<EndlessTowerDef> defs, GameData gameData, AppSharedFormulaContext formulas)
        : base(lifetime, defs, gameData.EndlessTowers.EndlessTowerByKey) =>
        formulas.RegisterVariable("endless_towers_unlocked", () => IsFeatureUnlocked ? 1 : 0);

    /// <summary>The tower of the next climb.</summary>
    public EndlessTowerModel? Current => TryFind(static tower => tower.IsSelected, out var selected) ? selected : null;

    /// <summary>
    /// The feature opens as soon as the base defence tutorial is active, before it is completed.
    /// </summary>
    public bool IsFeatureUnlocked => tutorials.BaseDefence.IsCompletedOrActive;
}
