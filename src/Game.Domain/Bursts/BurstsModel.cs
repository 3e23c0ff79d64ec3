using Game.Domain.Currencies;
using Game.Domain.Heroes;
using Game.Domain.Tutorials;
using Velmora.ExpressionParser;

namespace Game.Domain.Bursts;

public sealed class BurstsModel : KeyedSingleInstanceModel<BurstDef, BurstData, BurstModel>
{
    [Inject] readonly HeroesModel heroes;
    [Inject] readonly CurrenciesModel currencies;
    [Inject] readonly TutorialsModel tutorials;

    readonly Computed<bool> anyUpgradeDue;

    public BurstsModel(Lifetime lifetime, LookupCollection<BurstDef> defs, GameData gameData, AppSharedFormulaContext formulas)
        : base(lifetime, defs, gameData.Bursts.Lookup)
    {
        anyUpgradeDue = new(lifetime, () => heroes!.Squad.Any(IsUpgradeDueTo));
        formulas.RegisterVariable("burst_up_due", () => anyUpgradeDue.Value ? 1 : 0);
    }

    /// <summary>Whether a hero of the squad can learn more, and the player has enough for all of them and has been shown how.</summary>
    public bool IsUpgradeDueTo(HeroModel hero) => hero.InSquad && tutorials.Burst.IsCompletedOrActive
        && TryGet(hero.Key, out var burst) && burst.CanUpgrade && currencies.CanPay(burst.Price, heroes.Squad.Length);
}
