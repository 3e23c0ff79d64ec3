/*
 * Checks hero levels, which belong to the places in the squad and not to the heroes. The tests
 * cover who gets which level, what a step costs, when it is refused and what the preview shows.
 * They set balances and levels with the base class helpers, send the level commands and compare
 * models, balances, errors and events.
 */
using Game.Domain.Boosts;
using Game.Domain.Heroes;
using Velmora.GameProperties;

namespace Game.Domain.Tests.Heroes;

public class LevelTests : HeroesTestBase
{
    [Fact]
    public void The_place_in_the_squad_has_the_level_and_everyone_else_is_as_good_as_the_lowest()
    {
        SetLevel(Ann, 12);
        SetLevel(Bob, 7);
        // Cy has no place and gets 7, the lowest level among the occupied ones. The empty third
        // slot has no say in it.
        Assert.Equal((12, 7, 7), (Ann.Lvl, Bob.Lvl, Cy.Lvl));
        Assert.Equal((1200, 700), (Ann.MaxHealth, Cy.MaxHealth));

        // The place is kept in a variable because Ann.Slot no longer leads to it once Cy stands
        // there.
        var place = Ann.Slot!;
        Game.Change(() => place.Data.HeroGuid.Value = Cy.Guid);
        Assert.Equal((7, 12), (Ann.Lvl, Cy.Lvl));

        // With nobody in the squad there is no lowest level to borrow, and 1 is used.
        Game.Change(() => place.Data.HeroGuid.Value = Bob.Slot!.Data.HeroGuid.Value = null);
        Assert.Equal(1, Ann.Lvl);
    }

    [Fact]
    public void A_level_is_paid_and_the_first_of_its_kind_is_reported()
    {
        // The three steps cost 10, 10 and 20 Bucks, which leaves 25 of 65, and Ann's second step
        // takes the one Protein. Her third would need 30 Bucks, so it is refused and nothing is
        // taken.
        Give("Bucks", 65);
        Give("Protein", 1);
        Game.Execute(new LevelUpHeroCommand(Ann.Guid, SpendCurrency: true));
        Game.Execute(new LevelUpHeroCommand(Bob.Guid, SpendCurrency: true));
        Game.Execute(new LevelUpHeroCommand(Ann.Guid, SpendCurrency: true));
        Assert.Equal((3, 2), (Ann.Lvl, Bob.Lvl));
        Assert.Equal((25, 0), (Balance("Bucks"), Balance("Protein")));
        Assert.Equal(30, Ann.Slot!.Data.CurrencySpentOnEnhancement["Bucks"]);

        Game.Execute(new LevelUpHeroCommand(Ann.Guid, SpendCurrency: true));
        Assert.Equal((3, 25), (Ann.Lvl, Balance("Bucks")));
        Assert.Equal(["Not enough currency"], Game.Errors);

        // Bob reached 2 as well, but that level is reported just once. The events are read after a
        // frame has run.
        Game.Host.Frame();
        Assert.Equal(["first_level_up_reached_2", "first_level_up_reached_3"], Game.Events);
        Assert.Equal(3, Game.Get<GamePropertiesModel>().Get(Domain.GameProperties.Ints.HeroLevelUpCount));
    }

    /// <summary>
    /// Ann stays at 1, so Bob may rise from 20, a lead of 19, but not from 21. SpendCurrency: false
    /// does not waive the price check: without Bucks he stays at 1.
    /// </summary>
    [Theory]
    [InlineData(1, 0, HeroLevelUpAvailabilityType.NotEnoughCurrency)]
    [InlineData(1, 1e6, HeroLevelUpAvailabilityType.Available)]
    [InlineData(20, 1e6, HeroLevelUpAvailabilityType.Available)]
    [InlineData(21, 1e6, HeroLevelUpAvailabilityType.RequireLevelRange)]
    public void A_place_may_not_run_away_from_the_lowest_of_the_squad(int level, double balance, HeroLevelUpAvailabilityType expected)
    {
        Give("Bucks", balance);
        SetLevel(Bob, level);
        Assert.Equal(expected, Bob.Slot!.LevelUpAvailability.Type);
        Game.Execute(new LevelUpHeroCommand(Bob.Guid, SpendCurrency: false));
        Assert.Equal(expected == HeroLevelUpAvailabilityType.Available ? level + 1 : level, Bob.Lvl);
    }

    /// <summary>
    /// Both stand at 250 so that the distance between them cannot be the reason. Without money the
    /// answer is the price, 10 * 250 = 2500. With it the command refuses because of the top level
    /// and leaves the balance alone.
    /// </summary>
    [Fact]
    public void At_the_highest_level_the_price_still_counts_first()
    {
        SetLevel(Ann, 250);
        SetLevel(Bob, 250);
        Assert.Equal(HeroLevelUpAvailability.NotEnoughCurrency("Bucks", 2500), Bob.Slot!.LevelUpAvailability);
        Give("Bucks", 2500);
        Game.Execute(new LevelUpHeroCommand(Bob.Guid, SpendCurrency: true));
        Assert.Equal((250, 2500), (Bob.Lvl, Balance("Bucks")));
        Assert.Equal([$"Hero {Bob.Guid} is at max level"], Game.Errors);
    }

    /// <summary>
    /// The cheat takes its target from the level and tier last viewed, so it can also put a hero
    /// below the starting tier of 5. It does not count as a level-up.
    /// </summary>
    [Fact]
    public void A_tester_needs_the_price_too_but_keeps_it()
    {
        Game.Execute(new SetIntGamePropertyCommand(Domain.GameProperties.Ints.LevelLastViewed, 7));
        Game.Execute(new SetIntGamePropertyCommand(Domain.GameProperties.Ints.TierLastViewed, 4));
        Game.Execute(new SetLevelAndTierHeroByCheatCommand(Ann.Guid));
        Assert.Equal(1, Ann.Lvl);
        Assert.Equal(["Not enough currency"], Game.Errors);

        Give("Bucks", 1000);
        Game.Execute(new SetLevelAndTierHeroByCheatCommand(Ann.Guid));
        Assert.Equal((7, 4, 1000), (Ann.Lvl, Ann.Tier, Balance("Bucks")));
        Assert.Equal(0, Game.Get<GamePropertiesModel>().Get(Domain.GameProperties.Ints.HeroLevelUpCount));
    }

    /// <summary>
    /// Both increments work together: level 5 at tier 6 has m = 2, which gives 100 * 5 * 2 = 1000
    /// health and, with 50 damage, a rating of 1050. The damage row moves with the level alone.
    /// </summary>
    [Fact]
    public void The_preview_shows_what_the_next_step_brings()
    {
        SetLevel(Ann, 4);
        Ann.PreviewLvlIncrement = 1;
        Ann.PreviewTierIncrement = 1;
        Assert.Equal((400, 1000), (Ann.MaxHealth, Ann.PreviewMaxHealth));
        Assert.Equal((440, 1050), (Ann.PowerRating, Ann.PreviewPowerRating));
        Assert.Equal(HeroRarity.Epic, Ann.PreviewRarity);

        var row = Assert.Single(Ann.GetBoostsAttributes(Ann.Def.progression, parameter => parameter == HeroParameter.HeroDamage));
        Assert.Equal(("HeroDamage", 40, 50), (row.Parameter, row.CurrentValue, row.PreviewValue));
    }
}
