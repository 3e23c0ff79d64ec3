/*
 * Checks how a hero's tier rises: what it costs, which rarity it stands for, where it ends and
 * when it is offered. The tests fill the purse with the base class helpers, send HeroTierUpCommand
 * and read tier, balances and errors. Prices come from the two rows of the base class's receipts
 * table.
 */
using Game.Domain.Heroes;
using Game.Domain.Tutorials;
using Velmora.GameProperties;

namespace Game.Domain.Tests.Heroes;

public class TierTests : HeroesTestBase
{
    [Fact]
    public void A_tier_is_paid_with_copies_and_coins_or_not_at_all()
    {
        // The first step takes 2 Gems and no coins. The second needs 3 Gems and 40 coins, so with
        // 39 it is refused as a whole and the 8 Gems stay.
        Give("Gems", 10);
        Give(CoreConstants.Currencies.MASTER_COINS, 39);
        Game.Execute(new HeroTierUpCommand(Ann.Guid));
        Assert.Equal((6, 8), (Ann.Tier, Balance("Gems")));

        Game.Execute(new HeroTierUpCommand(Ann.Guid));
        Assert.Equal((6, 8), (Ann.Tier, Balance("Gems")));
        Assert.Equal(HeroFuseAvailability.NotEnoughCurrency(CoreConstants.Currencies.MASTER_COINS, 40), Ann.FuseAvailability);
        Assert.Equal(["Not enough currency"], Game.Errors);

        Give(CoreConstants.Currencies.MASTER_COINS, 1);
        Game.Execute(new HeroTierUpCommand(Ann.Guid));
        Assert.Equal((7, 5, 0), (Ann.Tier, Balance("Gems"), Balance(CoreConstants.Currencies.MASTER_COINS)));
        // The record adds up the Gems of both steps, 2 + 3.
        Assert.Equal(5, Ann.Data.CurrencySpentOnTierUp["Gems"]);
        Assert.Equal(7, Game.Get<GamePropertiesModel>().Get(Domain.GameProperties.Ints.MaxHeroesTier));
    }

    /// <summary>
    /// The purse is empty, but tiers 3, 10 and 14 have no receipt and so rise for nothing. At 15
    /// the command refuses.
    /// </summary>
    [Theory]
    [InlineData(3, HeroRarity.Rare, HeroRarity.Rare, false)]
    [InlineData(10, HeroRarity.Mythical, HeroRarity.Rare, false)]
    [InlineData(14, HeroRarity.Supreme, HeroRarity.Legendary, false)]
    [InlineData(15, HeroRarity.SupremePlus, HeroRarity.Legendary, true)]
    public void The_tier_is_the_rarity_and_ends_at_15(int tier, HeroRarity rarity, HeroRarity announced, bool isTop)
    {
        SetTier(Ann, tier);
        Assert.Equal((rarity, announced, isTop), (Ann.Rarity, Ann.TempRarity, Ann.AtMaxTier));
        Game.Execute(new HeroTierUpCommand(Ann.Guid));
        Assert.Equal(isTop ? ["At max tier"] : [], Game.Errors);
        Assert.Equal(isTop ? tier : tier + 1, Ann.Tier);
    }

    [Fact]
    public void Tiers_open_with_their_tutorial()
    {
        // Two Gems already cover the step from tier 5, so the tutorial alone holds
        // IsTierUpAvailable back. HeroTierUpCommand does not wait for it, as the tests above show.
        var tutorial = Game.Get<TutorialsModel>().TierUp;
        Give("Gems", 2);
        Assert.False(tutorial.IsActive);
        Assert.False(Ann.IsTierUpAvailable);

        Game.Execute(new SetIntGamePropertyCommand(GameProperties.Ints.CampaignLevelNumber, 7));
        Assert.True(tutorial.IsActive);
        Assert.True(Ann.IsTierUpAvailable);
    }
}
