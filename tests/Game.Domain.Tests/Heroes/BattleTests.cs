/*
 * Follows heroes through a battle: damage, healing, energy, revival and the clean-up at the end.
 * The base class creates the heroes, and the constructor here then opens the battle with two
 * location commands, so each test starts with Ann and Bob in the session team. Tests address
 * heroes by guid and read the results from the hero models and the totals in HeroesModel.
 */
using Game.Domain.Boosts;
using Game.Domain.Heroes;
using Game.Domain.Locations;

namespace Game.Domain.Tests.Heroes;

// Everyone has 100 health, 30 defence that can take away half of a hit, and a barricade of 50.
public class BattleTests : HeroesTestBase
{
    public BattleTests()
    {
        Game.Execute(new InitialConfigureLocationsCommand());
        Game.Execute(new InitializeLocationHeroesCommand());
    }

    /// <summary>
    /// A covered hit goes to the barricade, an open one to the force field if there is any, and
    /// otherwise to health. What is left over is lost: 500 on a field of 10 leaves health at 100.
    /// Defence counts for health alone. It takes 30 off a hit of 70, but only half of a hit of 40,
    /// which leaves 20.
    /// </summary>
    [Theory]
    [InlineData(20, true, 0, 30, 0, 100)]
    [InlineData(500, true, 10, 0, 10, 100)]
    [InlineData(500, false, 10, 50, 0, 100)]
    [InlineData(70, false, 0, 50, 0, 60)]
    [InlineData(40, false, 0, 50, 0, 80)]
    [InlineData(500, false, 0, 50, 0, 0)]
    public void A_hit_goes_into_one_thing(int damage, bool isCovered, int forceField, int barricadeLeft, int forceFieldLeft, int healthLeft)
    {
        Game.Execute(new ApplyHeroForceFieldCommand(Ann.Guid, forceField));
        Game.Execute(new ApplyDamageToHeroCommand(Ann.Guid, damage, isCovered));
        Assert.Equal((barricadeLeft, forceFieldLeft, healthLeft), (Ann.BarricadeCurrentHealth, Ann.CurrentForceField, Ann.CurrentHealth));
        Assert.Equal((barricadeLeft == 0, healthLeft == 0), (Ann.IsBarricadeDestroyed, Ann.IsDead));
        Assert.Equal(barricadeLeft == 0 ? 1 : 0, HeroesModel.DestroyedBarricades);
        Assert.Equal(healthLeft < 50 ? 1 : 0, HeroesModel.LowerHalfHealthHeroes);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.5, 10)]
    public void A_share_of_too_much_healing_becomes_force_field(double share, int forceField)
    {
        // A boost lasts as long as its lifetime, so this one ends with the test. Health can take
        // 10 of the 30, and half of the other 20 gives a field of 10.
        using var buff = Engine.Reactive.Lifetime.Eternal.CreateNested();
        Ann.Boosts.RegisterAdditiveValue(buff.Lifetime, HeroParameter.HeroOverHealToForcePercent, share, default);
        Ann.CurrentHealth = 90;
        Game.Execute(new ApplyHealToHeroCommand(Ann.Guid, 30));
        Assert.Equal((100, forceField), (Ann.CurrentHealth, Ann.CurrentForceField));
    }

    [Fact]
    public void Abilities_stand_in_line_in_the_order_in_which_they_became_ready()
    {
        // Bob gets energy first, but Ann is the first to be full and so has number 1. Bob's 0.9 +
        // 0.5 is cut to 1, and more energy for Ann while she is full does not move her in the
        // line.
        Game.Execute(new GainEnergyHeroCommand(Bob.Guid, 0.9));
        Game.Execute(new GainEnergyHeroCommand(Ann.Guid, 1));
        Game.Execute(new GainEnergyHeroCommand(Bob.Guid, 0.5));
        Game.Execute(new GainEnergyHeroCommand(Ann.Guid, 0.5));
        Assert.Equal((1, 2), (Ann.AbilityReadyCounter, Bob.AbilityReadyCounter));
        Assert.Equal((1, true), (Bob.Energy, Bob.IsAbilityCharged));

        // Spending gives up the place, so the next full charge takes a new number behind Bob.
        Game.Execute(new SpendEnergyHeroCommand(Ann.Guid));
        Game.Execute(new GainEnergyHeroCommand(Ann.Guid, 2));
        Assert.Equal(3, Ann.AbilityReadyCounter);
    }

    [Fact]
    public void Everyone_leaves_the_battle_as_if_nothing_had_happened()
    {
        Assert.Equal([Ann, Bob], HeroesModel.CurrentSessionPlayerTeam);
        Assert.Equal(Bob, HeroesModel.Selected);
        // At level 1 each of the two counts 100 health and 10 damage.
        Assert.Equal(220, HeroesModel.SessionTeamPowerRating);

        Game.Execute(new ApplyDamageToHeroCommand(Bob.Guid, 500, IsCovered: false));
        Game.Execute(new ReviveHeroCommand(Bob.Guid, 0.3));
        Assert.Equal(30, Bob.CurrentHealth);
        // The barricade falls to 0, and a repair of 20 is enough to make it stand again.
        Game.Execute(new ApplyDamageToHeroCommand(Ann.Guid, 500, IsCovered: true));
        Game.Execute(new ApplyRepairToHeroCommand(Ann.Guid, 20));
        Assert.False(Ann.IsBarricadeDestroyed);

        // Bob is at 30 health and Ann's barricade at 20 here, so the full values below come from
        // the clean-up.
        Game.Execute(new CleanupLocationHeroesCommand());
        Assert.Equal((100, 50), (Bob.CurrentHealth, Ann.BarricadeCurrentHealth));
        Assert.Empty(HeroesModel.CurrentSessionPlayerTeam);
        Assert.Null(HeroesModel.Selected);
    }
}
