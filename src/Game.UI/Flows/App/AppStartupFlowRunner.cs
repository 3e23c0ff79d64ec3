/*
 * Runs the launch as one fixed sequence. It first registers the values that analytics, formulas
 * and game properties read, then awaits the cleanup and revalidation flows one by one, and only
 * after them prepares a scene and brings up the root loading screen. The registered values are
 * functions over the injected models, so they are computed when called and not frozen at launch.
 * Execute ends by requesting an app update, which carries on from there.
 */
using Engine.Hosting;
using Engine.Reactive;
using Engine.Tasks;
using Game.Domain.Campaigns;
using Game.Domain.Data;
using Game.Domain.Definitions;
using Game.Domain.Equipment;
using Game.Domain.Flows;
using Game.Domain.Heroes;
using Game.Domain.Locations;
using Game.UI.Flows.Revalidation;
using Game.UI.Flows.Scenes;
using Velmora.Analytics;
using Velmora.Diagnostics;
using Velmora.ExpressionParser;
using Velmora.GameProperties;

namespace Game.UI.Flows.App;

/// <summary>Brings the saved game in line with the tables of this version, once a launch. The first update then chooses the first scene.</summary>
sealed class AppStartupFlowRunner(
    GameHost host,
    Lifetime lifetime,
    IAnalyticsRegistration analytics,
    AppSharedFormulaContext formulas,
    GameData gameData,
    GamePropertiesModel properties,
    SquadSlotsModel squadSlots,
    HeroesModel heroes,
    CampaignsModel campaigns,
    LocationsModel locations,
    EquippedSlotsModel equippedSlots) : IFlowRunner<AppStartupFlow>
{
    public async Task Execute(FlowContext context, AppStartupFlow flow)
    {
        // Passed as a function, so the playtime is read when the argument is evaluated, not once
        // at launch.
        analytics.RegisterGlobalArgument(() => new AnalyticsArg("playtime", gameData.UserStats.PlaytimeMinutes.Value));
        // Formulas get a number instead of a bool: no purchases give 0, one or more give 1.
        formulas.RegisterVariable("paid_user", () => gameData.Purchases.TotalPurchasesCount() > 0 ? 1 : 0);
        host.Screen.TargetFrameRate = 60;
        RegisterGameProperties();
        // Each flow is awaited before the next begins, so a later one sees the records that the
        // earlier ones left. If one throws, the rest of the startup is skipped, including the
        // update request at the end.
        await context.InitiateFlow(new CleanupGameSessionFlow());
        await context.InitiateFlow(new CreateMissingRecordsFlow());
        await context.InitiateFlow(new RevalidateHeroesSkillsFlow());
        await context.InitiateFlow(new RevalidateUnitsSkillsFlow());
        await context.InitiateFlow(new RevalidateSkillAbilitiesFlow());
        await context.InitiateFlow(new RevalidateItemsFlow());
        context.Execute(new UpdateHeroMapPositionCommand());
        // A new player goes straight into their first battle.
        if (locations.Get(CoreConstants.Locations.START_LOCATION) is { EnterAtStartup: true } first)
            SceneChange.MakeAhead(host, context, first);
        context.Execute(new IncrementGamePropertyIntCommand(GameProperties.Ints.SessionsCount, 1));
        await Wait.NextFrame();
        using (DebugTimer.Create("app_startup_flow", "load_startup_scene"))
            host.Scenes.Load(host.Assets, CoreConstants.Scenes.EMPTY);
        // Without a current chapter there is no street to show, and the startup simply goes on.
        if (campaigns.Current is { } chapter)
            ChapterStreet.Show(chapter);
        // The preloader fades into the screen that the first scene loads behind.
        await context.RootNavigator.NewRootLoadingScreen();
        if (!string.IsNullOrEmpty(flow.Deeplink))
            await context.InitiateFlow(new AppDeeplinkFlow(flow.Deeplink));
        // Comes last, so no update is requested here before the saved data is revalidated and the
        // loading screen is up.
        context.RequestAppUpdateFlow();
    }

    // Copies of what the game computes, for conditions in the tables.
    void RegisterGameProperties()
    {
        properties.RegisterAutoSyncedProperty(lifetime, GameProperties.Ints.TowerLevelNumber, () => gameData.EndlessTowers.Level.Value);
        // While the current chapter is missing, the property is given its own stored value and so
        // keeps it: a stored 12 stays 12. Otherwise it is the level number of the chapter's
        // current entry, or 0 if there is no chapter or no entry.
        properties.RegisterAutoSyncedProperty(lifetime, GameProperties.Ints.CampaignLevelNumber, FindCampaignLevel);
        properties.RegisterAutoSyncedProperty(lifetime, GameProperties.Float.AverageItemsLevel, () => equippedSlots.AverageItemsLevel);
        properties.RegisterAutoSyncedProperty(lifetime, GameProperties.Ints.OpenedSummonDrops, () => gameData.Summons.DropsCount.Value);
        properties.RegisterAutoSyncedProperty(lifetime, GameProperties.Ints.MaxReachedHeroTier, () => properties.Get(GameProperties.Ints.MaxReachedHeroTier));
        // The three role counts share one helper: a team of two Damage heroes and one Tank gives
        // 2, 1 and 0.
        properties.RegisterAutoSyncedProperty(lifetime, GameProperties.Ints.TeamDamageRoleCount, () => CountInSession(HeroRole.Damage));
        properties.RegisterAutoSyncedProperty(lifetime, GameProperties.Ints.TeamTankRoleCount, () => CountInSession(HeroRole.Tank));
        properties.RegisterAutoSyncedProperty(lifetime, GameProperties.Ints.TeamSupportRoleCount, () => CountInSession(HeroRole.Support));
        properties.RegisterAutoSyncedProperty(lifetime, GameProperties.Ints.SquadMinimumLvl, () => squadSlots.MinimumLvl);
    }

    // The number opens tabs and ends lessons, so a chapter that only stands in for the player's missing one does not count.
    int FindCampaignLevel() =>
        campaigns.IsCurrentMissing ? properties.Get(GameProperties.Ints.CampaignLevelNumber) : campaigns.Current?.Current?.LevelNumber ?? 0;

    /// <summary>
    /// Counts the team of the current session only, not all heroes owned; an empty team gives 0.
    /// </summary>
    int CountInSession(HeroRole role) => heroes.CurrentSessionPlayerTeam.Count(hero => hero.Role == role);
}
