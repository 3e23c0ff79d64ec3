using Game.Domain.Bursts;
using Game.Domain.Campaigns;
using Game.Domain.Currencies;
using Game.Domain.Equipment;
using Game.Domain.Heroes;
using Game.Domain.Items;
using Game.Domain.Locations;
using Game.Domain.Summons;
using Game.Domain.Teams;
using Game.Domain.Tutorials;
using Game.Domain.Weapons;
using Game.Domain.WishList;
using Velmora.Numerics;

namespace Game.Domain.Tests;

static class PlayedGameExtensions
{
    /// Makes the records with which every game begins.
    public static PlayedGame Begin(this PlayedGame game)
    {
        game.Execute(new InitialConfigureLocationsCommand());
        game.Execute(new InitialConfigureCurrenciesCommand());
        game.Execute(new InitialConfigureCampaignsCommand());
        game.Execute(new InitialConfigureWeaponsCommand());
        game.Execute(new InitialConfigureSummonsCommand());
        game.Execute(new InitialConfigureEquippedSlotsCommand());
        game.Execute(new CreateInitialHeroesCommand());
        game.Execute(new InitialConfigureSquadSlotsCommand());
        game.Execute(new InitialConfigureTeamsCommand());
        game.Execute(new InitialConfigureBurstsCommand());
        game.Execute(new InitialConfigureReceiptsCommand());
        game.Execute(new InitialConfigureSharedItemsCommand());
        game.Execute(new InitialConfigureWishListSlotsCommand());
        game.Execute(new InitialConfigureTutorialCommand());
        return game;
    }

    public static HeroModel Hero(this PlayedGame game, string key) => game.Get<HeroesModel>().GetByKey(key)!;

    /// Makes these the only heroes of the player.
    public static void Own(this PlayedGame game, params (string Key, int Tier)[] owned) => game.Change(() =>
    {
        foreach (var hero in game.Get<HeroesModel>().Values)
            hero.Data.IsUnlocked.Value = false;
        foreach (var (key, tier) in owned)
        {
            game.Hero(key).Data.IsUnlocked.Value = true;
            game.Hero(key).Data.Tier.Value = tier;
        }
    });

    public static void Earn(this PlayedGame game, string currencyKey, BigDouble amount) => game.Execute(new AddCheatCurrencyCommand(currencyKey, amount));

    public static BigDouble Balance(this PlayedGame game, string currencyKey) => game.Get<CurrenciesModel>().Get(currencyKey).Amount;
}
