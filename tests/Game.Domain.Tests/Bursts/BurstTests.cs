/*
 * Checks the levels of a burst: when one can be bought, what it costs and what it gives the hero.
 * All tests use a single row for John, whose formulas take n as the burst level. Levels and tiers
 * are set up directly in the data or by helpers, then UpgradeBurstCommand is run and its effect or
 * its error message is compared.
 */
using Game.Domain.Boosts;
using Game.Domain.Bursts;
using Game.Domain.Heroes;
using Velmora.GameProperties;

namespace Game.Domain.Tests.Bursts;

public sealed class BurstTests : IDisposable
{
    const string Key = CoreConstants.Heroes.John;

    readonly PlayedGame game = new PlayedGame(
        ("bursts",
            """
            ---
            key: "HeroAssaultJohn"
            hero_key: "HeroAssaultJohn"
            unlock_tier: 7
            price: {Steroids: "10 * n", Protein: "5 + n"}
            hero: {resist: {add: "n / 100"}, damage: {mul: "1 + n"}}
            """)).Begin();

    readonly HeroModel hero;
    readonly BurstModel burst;

    public BurstTests()
    {
        hero = game.Hero(Key);
        burst = game.Get<BurstsModel>().Get(Key);
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_burst_strengthens_its_hero_once_the_tier_is_reached()
    {
        game.Earn("Protein", 100);
        // A level written into the data does not open the burst: without tier 7 the upgrade is
        // still refused.
        game.Change(() => burst.Data.Lvl.Value = 1);
        var damage = hero.Damage;
        game.Execute(new UpgradeBurstCommand(Key));
        Assert.Equal(["Burst is locked"], game.Errors);

        game.Own((Key, 7));
        // At level 0 the factor 1 + n is 1, so the damage read next is that of the tier alone.
        // Level 1 then makes it 1 + 1 = 2 times as much.
        game.Change(() => burst.Data.Lvl.Value = 0);
        var damageAtTier = hero.Damage;
        Assert.True(damageAtTier > damage);

        game.Execute(new UpgradeBurstCommand(Key));
        Assert.Equal((1, damageAtTier * 2), (burst.Lvl, hero.Damage));
        Assert.Equal(0.01, hero.Resist, 0.001);
        // The refused attempt above is not counted.
        Assert.Equal(1, game.Get<GamePropertiesModel>().Get(Domain.GameProperties.Ints.BurstUpgradeCount));
    }

    [Fact]
    public void Whoever_lacks_one_of_two_currencies_pays_nothing()
    {
        game.Own((Key, 7));
        game.Earn("Protein", 100);
        game.Execute(new UpgradeBurstCommand(Key));
        // The price uses the level before the upgrade: at level 0 it is 10 * 0 = 0 Steroids and 5
        // + 0 = 5 Protein. That is why the first upgrade works without Steroids.
        Assert.Equal((1, 95), (burst.Lvl, game.Balance("Protein")));

        // Level 1 costs 10 Steroids and 6 Protein. The Protein is there, but none of it may be
        // taken when the Steroids are missing.
        game.Execute(new UpgradeBurstCommand(Key));
        Assert.Equal((1, 95), (burst.Lvl, game.Balance("Protein")));
        Assert.Equal(["Not enough currency Steroids"], game.Errors);
        Assert.False(burst.CanUpgrade);
    }

    [Fact]
    public void Level_40_is_the_last()
    {
        game.Own((Key, 7));
        game.Earn("Protein", 1000);
        game.Earn("Steroids", 1000);
        game.Change(() => burst.Data.Lvl.Value = 39);
        Assert.True(burst.CanUpgrade);
        game.Execute(new UpgradeBurstCommand(Key));
        // The last upgrade cost 390 Steroids and 44 Protein, so there is enough left for another;
        // only the level limit stops this one.
        game.Execute(new UpgradeBurstCommand(Key));
        Assert.Equal((40, false), (burst.Lvl, burst.CanUpgrade));
        Assert.Empty(burst.Price);
        Assert.Equal(["Burst at max lvl"], game.Errors);
    }

    [Fact]
    public void The_preview_shows_the_next_level_beside_the_present_one()
    {
        game.Change(() => burst.Data.Lvl.Value = 3);
        burst.PreviewLvlIncrement = 1;
        var line = Assert.Single(burst.GetBoostsAttributes(burst.Def.hero, parameter => parameter == HeroParameter.HeroDamage));
        // Damage is 1 + 3 = 4 now and 1 + 4 = 5 at the next level. John has not been given tier 7
        // here, so the preview does not wait for the unlock.
        Assert.Equal(("HeroDamage", 4, 5), (line.Parameter, line.CurrentValue, line.PreviewValue));
        Assert.Equal(0.04, burst.PreviewBoosts.GetValue(HeroParameter.HeroResistPercent).ToDoubleUnsafe(), 1e-6);
    }
}
