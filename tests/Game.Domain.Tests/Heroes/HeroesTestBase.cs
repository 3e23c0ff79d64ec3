/*
 * Builds a small game from the tables written here, for the hero tests to derive from. The
 * constructor loads the tables, runs the first set-up commands in a fixed order and then looks up
 * the three heroes. xUnit creates the class anew for each test case, so cases do not share a game,
 * and Dispose ends it. The helpers at the end change balances, levels and tiers without paying a
 * price.
 */
using Game.Domain.Currencies;
using Game.Domain.Heroes;
using Game.Domain.Teams;
using Game.Domain.Tutorials;
using Game.Domain.Weapons;
using Velmora.Numerics;

namespace Game.Domain.Tests.Heroes;

/// <summary>A new game with three heroes whose numbers are easy to work out: ann and bob are the player's from the start and stand in the squad, cy is not.</summary>
public abstract class HeroesTestBase : IDisposable
{
    /// <summary>
    /// At tier 5 the modifier m is 5 + 5 - 9 = 1, and each further tier adds 1. Health is 100 *
    /// level * m, while damage is 10 * level and ignores the tier. The power formula names its
    /// other inputs but multiplies them by 0, which leaves health + damage.
    /// </summary>
    const string Common = """
        base_max_ammo: 30
        base_reload_time: 2
        base_barricade_health: 50
        max_defence_percent: 0.5
        aiming_transition_time: 0.2
        extra_critical_damage_from_stealth_percent: 50
        tier_to_modifier: "t + i_t - 9"
        tier_to_max_level: "250"
        power_rating: "health + damage + 0 * (defence + m + n + t + i_t + additional_summon_weight)"
        summon_weight: "1 + additional_summon_weight"
        progression: {max_health: {add: "100 * n * m"}, damage: {add: "10 * n"}, defence: {add: "30"}}
        price: {}
        initial_tier: 5
        prefab: "body"
        body_skin: "skin"
        weapon_skin: "gun"
        barricade_prefab: "wall"
        copy_currency: "Gems"
        """;

    /// <summary>
    /// Each --- begins a new row, so the shared lines can be put into all three. Cy has no
    /// is_default and therefore starts locked.
    /// </summary>
    static readonly string Heroes = string.Join('\n',
        "---", "key: \"ann\"", Common, "weapon_key: \"AR\"", "is_default: true",
        "---", "key: \"bob\"", Common, "weapon_key: \"SG\"", "is_default: true",
        "---", "key: \"cy\"", Common, "weapon_key: \"SG\"");

    /// <summary>
    /// Copies are paid in Gems, the copy_currency above. The step from 5 to 6 costs 2, and the one
    /// from 6 to 7 costs 3 and 40 coins.
    /// </summary>
    const string Receipts = """
        ---
        key: "five"
        tier: 5
        copies: 2
        ---
        key: "six"
        tier: 6
        copies: 3
        master_coins: 40
        """;

    /// <summary>
    /// Here n is the present level: the step from 1 to 2 costs 10 Bucks and no Protein, the next
    /// one 20 and 1. Slot three has no default hero and starts empty.
    /// </summary>
    const string SquadSlots = """
        ---
        key: "one"
        price: {Bucks: "10 * n", Protein: "n - 1"}
        max_level: 250
        default_hero: "ann"
        ---
        key: "two"
        price: {Bucks: "10 * n"}
        max_level: 250
        default_hero: "bob"
        ---
        key: "three"
        max_level: 250
        """;

    const string Teams = """
        ---
        key: "Campaign_Team"
        max_size: 3
        squad_slots: ["one", "two", "three"]
        """;

    internal HeroesTestBase()
    {
        Game = new PlayedGame(("heroes", Heroes), ("receipts", Receipts), ("squad_slots", SquadSlots), ("teams", Teams));
        Game.Execute(new InitialConfigureCurrenciesCommand());
        Game.Execute(new InitialConfigureWeaponsCommand());
        Game.Execute(new InitialConfigureTutorialCommand());
        // Heroes must exist before the squad slots are set up, because a slot stores the guid of
        // its default hero.
        Game.Execute(new CreateInitialHeroesCommand());
        Game.Execute(new InitialConfigureSquadSlotsCommand());
        Game.Execute(new InitialConfigureTeamsCommand());
        Game.Execute(new InitialConfigureReceiptsCommand());
        // These models are fetched once, so a test that removes a hero's record has to look the
        // hero up again.
        Ann = HeroesModel.GetByKey("ann")!;
        Bob = HeroesModel.GetByKey("bob")!;
        Cy = HeroesModel.GetByKey("cy")!;
    }

    private protected PlayedGame Game { get; }

    protected HeroesModel HeroesModel => Game.Get<HeroesModel>();

    protected HeroModel Ann { get; }

    protected HeroModel Bob { get; }

    protected HeroModel Cy { get; }

    public void Dispose() => Game.Dispose();

    protected void Give(string currency, BigDouble amount) => Game.Execute(new AddCheatCurrencyCommand(currency, amount));

    protected BigDouble Balance(string currency) => Game.Get<CurrenciesModel>().Get(currency).Amount;

    /// <summary>
    /// The squad slot keeps the level, so the hero must stand in one. Cy has none at the start, and
    /// this would throw.
    /// </summary>
    protected void SetLevel(HeroModel hero, int level) => Game.Change(() => hero.Slot!.Data.Lvl.Value = level);

    protected void SetTier(HeroModel hero, int tier) => Game.Change(() => hero.Data.Tier.Value = tier);
}
