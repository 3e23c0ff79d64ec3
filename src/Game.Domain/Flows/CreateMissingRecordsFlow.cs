/*
 * Issues one command after another to bring the saved game in line with the definition tables, and
 * returns a completed task. Most steps configure the records of one table; the revalidating steps
 * follow the tables they check. The list is written out by hand, so a new table takes part only
 * when its command is added here, after the tables it refers to. An exception from a command
 * leaves the later ones unissued.
 */
using Game.Domain.AdOffers;
using Game.Domain.Buffs;
using Game.Domain.Bursts;
using Game.Domain.Campaigns;
using Game.Domain.Currencies;
using Game.Domain.Cutscenes;
using Game.Domain.Destructibles;
using Game.Domain.EndlessTowers;
using Game.Domain.Equipment;
using Game.Domain.Heroes;
using Game.Domain.Items;
using Game.Domain.Locations;
using Game.Domain.MainTabs;
using Game.Domain.Navigation;
using Game.Domain.ProgressTracks;
using Game.Domain.Projectiles;
using Game.Domain.Quests;
using Game.Domain.RewardsPasses;
using Game.Domain.SpecialOrders;
using Game.Domain.Store;
using Game.Domain.Summons;
using Game.Domain.Teams;
using Game.Domain.TimeRewards;
using Game.Domain.Tutorials;
using Game.Domain.Units;
using Game.Domain.Weapons;
using Game.Domain.WishList;
using Velmora.AdAchievements;

namespace Game.Domain.Flows;

/// <summary>Gives the saved game a record for every row of the tables, and fits teams and wishes to them.</summary>
public readonly record struct CreateMissingRecordsFlow : IFlow;

/// <summary>
/// The method is not async: an exception from a command reaches the caller directly, not through
/// the returned task.
/// </summary>
sealed class CreateMissingRecordsFlowRunner : IFlowRunner<CreateMissingRecordsFlow>
{
    // Heroes come before the places that name them.
    public Task Execute(FlowContext context, CreateMissingRecordsFlow flow)
    {
        context.Execute(new InitialConfigureLocationsCommand());
        context.Execute(new InitialConfigureCurrenciesCommand());
        context.Execute(new InitialConfigureCampaignsCommand());
        context.Execute(new InitialConfigureBuffsCommand());
        context.Execute(new InitialConfigureUnitSpawnsCommand());
        context.Execute(new InitialConfigureUnitsCommand());
        context.Execute(new InitialConfigureWeaponsCommand());
        context.Execute(new InitialConfigureProjectilesCommand());
        context.Execute(new InitialConfigureProgressTracksCommand());
        context.Execute(new InitialConfigureCutscenesCommand());
        context.Execute(new InitialConfigureSummonItemsCommand());
        context.Execute(new InitialConfigureSummonsCommand());
        // Equipped slots are set up with level 1, the level from which UpgradeItemSlotCommand
        // counts upwards.
        context.Execute(new InitialConfigureEquippedSlotsCommand());
        // Creates a record only for hero keys that have none, but writes the skins of the
        // definition to old and new records alike, so changed skins in the tables reach existing
        // saves at this step.
        context.Execute(new CreateInitialHeroesCommand());
        context.Execute(new InitialConfigureSquadSlotsCommand());
        context.Execute(new InitialConfigureTeamsCommand());
        context.Execute(new InitialConfigureBurstsCommand());
        context.Execute(new UpdatePerformanceGraphStateCommand());
        // Revalidation needs both the heroes and the teams, so it stays behind the commands that
        // set them up.
        context.Execute(new RevalidateTeamsCommand());
        context.Execute(new InitialConfigureReceiptsCommand());
        context.Execute(new InitialConfigureMainTabsCommand());
        context.Execute(new InitialConfigureTimeRewardsCommand());
        context.Execute(new InitialConfigureSharedItemsCommand());
        context.Execute(new InitialConfigureDestructibleCommand());
        context.Execute(new InitialConfigureSpecialOrdersCommand());
        context.Execute(new InitialConfigureEndlessTowersCommand());
        context.Execute(new InitialConfigureWishListSlotsCommand());
        context.Execute(new InitialConfigureStoreItemsCommand());
        context.Execute(new InitialConfigureStoreCurrencyItemsCommand());
        context.Execute(new InitialConfigureStoreGiftsCommand());
        context.Execute(new InitialConfigureQuestsCommand());
        context.Execute(new InitialConfigureRewardPassesCommand());
        context.Execute(new InitialConfigureTutorialCommand());
        // Summons are checked only after the summon items, the summons and the wish list slots
        // have had their configuration commands.
        context.Execute(new RevalidateSummonsCommand());
        context.Execute(new InitialConfigureAdOffersCommand());
        context.Execute(new InitialConfigureAdAchievementsCommand());
        return Task.CompletedTask;
    }
}
