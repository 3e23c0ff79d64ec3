/*
 * Plays one game against two offer rows and drives the offers by commands, reading the outcome
 * from the offer models. The timed offer is refused, shown, hidden and shown again, and each step
 * builds on the state left by the step before. The other offer gets its rewards straight from a
 * command.
 */
using Game.Domain.AdOffers;
using Velmora.DropSystem;

namespace Game.Domain.Tests.AdOffers;

public sealed class AdOfferTests : IDisposable
{
    const string Random = CoreConstants.AdOffers.RANDOM_CURRENCY;
    const string WinScreen = CoreConstants.AdOffers.WIN_SCREEN;

    readonly PlayedGame game = new PlayedGame(("ad_offers",
        """
        ---
        key: "RandomCurrency"
        show_time_seconds: 120
        cooldown_time_seconds: 600
        currency_offers: [{currency: "Gems", currency_amount: "Gems_collected_once * 3"}, {currency: "Boosters", currency_amount: "1", condition_expression: "FALSE"}]
        ---
        key: "WinScreen"
        """)).Begin();

    readonly AdOffersModel offers;

    public AdOfferTests() => offers = game.Get<AdOffersModel>();

    public void Dispose() => game.Dispose();

    [Fact]
    public void An_offer_comes_with_something_in_it_and_goes_with_it()
    {
        var offer = offers.Get(Random);
        Assert.Equal((false, 20), (offer.IsActive, offer.HideTimer));
        game.Advertising.IsRewardedAvailable = false;
        game.Execute(new ShowTimedAdOfferCommand(Random));
        Assert.False(offer.IsActive);

        game.Advertising.IsRewardedAvailable = true;
        game.Execute(new ShowTimedAdOfferCommand(Random));
        Assert.Equal((true, 120, 0), (offer.IsActive, offer.ShowTimer, offer.HideTimer));
        // Neither row entry counts yet: the Gems amount is 0 * 3 = 0 and the Boosters condition is
        // FALSE. The single reward is then in Bucks, which the row does not name.
        Assert.Equal("Bucks", Assert.Single(offer.Rewards).ItemKey);

        game.Execute(new HideTimedAdOfferCommand(Random));
        Assert.Equal((false, 0, 600), (offer.IsActive, offer.ShowTimer, offer.HideTimer));

        game.Earn("Gems", 1);
        // With one gem collected the formula gives 1 * 3 = 3. The command fills the offer anew
        // although HideTimer stood at 600 just before.
        game.Execute(new ShowTimedAdOfferCommand(Random));
        Assert.Equal("[Drop: type=currency, key=Gems, bigDoubleAmount=3]", Assert.Single(offer.Rewards).ToString());
    }

    [Fact]
    public void After_a_mission_the_offer_holds_what_the_mission_brought()
    {
        Drop[] drops = [Drop.BigDouble("currency", "Bucks", 100), Drop.Int("item", "any_head", 1)];
        game.Execute(new ConfigureAdOfferRewardCommand(WinScreen, drops));
        Assert.Equal(drops, offers.Get(WinScreen).Rewards);
        Assert.True(offers.Get(WinScreen).IsActive);
    }
}
