using Game.Domain.Heroes;
using Game.Domain.Tutorials;
using Velmora.ExpressionParser;

namespace Game.Domain.Bursts;

public sealed class BurstsModel : KeyedSingleInstanceModel<BurstDef, BurstData, BurstModel>
{
    [Inject] readonly HeroesModel heroes;
    [Inject] readonly TutorialsModel tutorials;

    readonly Computed<bool> anyUpgradeAvailable;

    public BurstsModel(Lifetime lifetime, LookupCollection<BurstDef> defs, GameData gameData, AppSharedFormulaContext formulas)
        : base(lifetime, defs, gameData.Bursts.Lookup)
    {
        anyUpgradeAvailable = new(lifetime, () => heroes!.Squad.Any(IsUpgradeAvailableTo));
        formulas.RegisterVariable("burst_up_available", () => AnyUpgradeAvailable ? 1 : 0);
    }

    public bool AnyUpgradeAvailable => anyUpgradeAvailable.Value;

    /// <summary>Whether a hero is in the squad, and the player can raise their burst now and has been shown how.</summary>
    public bool IsUpgradeAvailableTo(HeroModel hero) =>
        hero.InSquad && tutorials.Burst.IsCompletedOrActive && TryGet(hero.Key, out var burst) && burst.CanUpgrade;
}
