/*
 * Registers buttons, switches, drops and commands with the debug console's registries when the
 * module is installed. Nothing is cheated at that time: the registries receive delegates, which
 * read the world when they are called. Hero buttons pick models through Owned or LastViewed and
 * send one command for each through ExecuteForEach, while the damage buttons go through entity
 * filters and publish requests. Drops are built from the game's definitions and currencies and,
 * when there are many, wrapped into one loot box.
 */
using Engine.Ecs;
using Game.Domain.Bursts;
using Game.Domain.Campaigns;
using Game.Domain.Currencies;
using Game.Domain.Definitions;
using Game.Domain.EndlessTowers;
using Game.Domain.Equipment;
using Game.Domain.Heroes;
using Game.Domain.Locations;
using Game.Domain.Quests;
using Game.Domain.SpecialOrders;
using Game.Domain.Tutorials;
using Game.ECS.Components.Common;
using Game.ECS.Components.Heroes;
using Game.ECS.Requests.Heroes;
using Velmora.Cheats;
using Velmora.DropSystem;
using Velmora.Install;
using Velmora.Numerics;
using static Game.Domain.CoreConstants;
using static Game.Domain.GameProperties;

namespace Game.UI.Modules;

/// <summary>Fills the debug console with the game's own cheats.</summary>
public sealed class DebugCheatsModule : ScriptableModule
{
    const string CheatBox = "cheat_box";
    /// <summary>
    /// A share of maximum health, not an amount: a hero with 200 maximum health takes 20.
    /// </summary>
    const float SmallHit = 0.1f;

    /// <summary>
    /// Read anew at each use, so no button holds on to a world that has since been replaced as the
    /// default.
    /// </summary>
    static World World => World.Default;

    /// <summary>
    /// Heroes the player has unlocked. The query starts again each time it is enumerated, so it
    /// follows the model.
    /// </summary>
    static IEnumerable<HeroModel> Owned => World.Get<HeroesModel>().UnlockedValues;

    /// <summary>
    /// Narrows Owned, so a locked hero that was viewed last isn't in it and its buttons do nothing.
    /// </summary>
    static IEnumerable<HeroModel> LastViewed => Owned.Where(static hero => hero.IsLastViewed);

    public override void Setup(ModuleSetup module) { }

    public override async Task Install(Resolver resolver)
    {
        // The one registry serves hero buttons, drops and commands; the switches have a registry
        // of their own.
        var buttons = await resolver.Get<ICheatButtonsRegistry>();
        RegisterHeroButtons(buttons);
        RegisterSwitches(await resolver.Get<ICheatGamePropertiesRegistry>());
        RegisterDrops(buttons);
        RegisterCommands(buttons);
    }

    static void RegisterHeroButtons(ICheatButtonsRegistry buttons)
    {
        buttons.RegisterAction("Level up all heroes", static () => LevelUp(Owned));
        buttons.RegisterAction("Upgrade all heroes tier", static () => UpgradeTier(Owned));
        buttons.RegisterAction("Level up last viewed", static () => LevelUp(LastViewed));
        buttons.RegisterAction("Upgrade tier last viewed", static () => UpgradeTier(LastViewed));
        // Starts from all hero models instead of LastViewed, so copies can also be given for a
        // hero that is still locked.
        buttons.RegisterAction("Add Hero Copies last viewed", static () => ExecuteForEach(
            World.Get<HeroesModel>().Values.Where(static hero => hero.IsLastViewed), static hero => new AddCheatCurrencyCommand(hero.CopyCurrencyKey, 1)));
        // The command carries just the guid; the level and tier to set aren't chosen by this
        // button.
        buttons.RegisterAction("Set Level And Tier Last Viewed Hero", static () => ExecuteForEach(
            LastViewed, static hero => new SetLevelAndTierHeroByCheatCommand(hero.Guid)));
        // Locked bursts and those at their top level are left out, so one press raises each of the
        // others once.
        buttons.RegisterAction("Upgrade All Bursts", static () => ExecuteForEach(
            World.Get<BurstsModel>().Values.Where(static burst => burst is { IsUnlocked: true, AtMaxLvl: false }), static burst => new UpgradeBurstCommand(burst.Key)));
        buttons.RegisterAction("Restore heroes energy", static () => ExecuteForEach(Owned, static hero => new GainEnergyHeroCommand(hero.Guid, 1)));
        buttons.RegisterAction("Damage all heroes", static () => Damage(World.Filter, SmallHit));
        // The marker narrows the filter before Damage adds its own conditions, so a selected hero
        // that is dead isn't hit.
        buttons.RegisterAction("Damage selected hero", static () => Damage(World.Filter.With<HeroSelectedMarker>(), SmallHit));
        // A share of 1 asks for the whole maximum health, however little the hero has left.
        buttons.RegisterAction("Kill selected hero", static () => Damage(World.Filter.With<HeroSelectedMarker>(), 1));
        buttons.RegisterAction("Upgrade All Item Slots", static () => ExecuteForEach(
            World.Get<EquippedSlotsModel>().Values.Where(static slot => !slot.AtMaxPossibleLevel), static slot => new UpgradeItemSlotByCheatCommand(slot.Key)));
    }

    /// <summary>
    /// Exposes existing game properties to the console under their own definitions, so unlike the
    /// buttons they need no label or action here.
    /// </summary>
    static void RegisterSwitches(ICheatGamePropertiesRegistry switches)
    {
        switches.Register(Booleans.VisualizeAccuracy);
        switches.Register(Booleans.DisableShooting);
        switches.Register(Booleans.PlayerImmortality);
        switches.Register(Booleans.ShotZeroStats);
        switches.Register(Booleans.PlayerAutoAim);
        switches.Register(Booleans.PlayerAutoCast);
        switches.Register(Booleans.UseAimLock);
        switches.Register(Booleans.BotsAutoAim);
        switches.Register(Booleans.UseSegmentsStaticBatching);
        switches.Register(Booleans.SkipHeroFirstPreview);
        switches.Register(Booleans.AllQuestGoalsAutoComplete);
        switches.Register(Ints.TierLastViewed);
        switches.Register(Ints.LevelLastViewed);
        switches.Register(Ints.JumpMissionNumber);
        switches.Register(Float.LevelPowerAddition);
        switches.Register(Float.DamageToHeroesMultiplier);
        switches.Register(Float.DamageToUnitsMultiplier);
    }

    /// <summary>
    /// Each entry hands over a factory, so the list of heroes, items or currencies is put together
    /// when the factory is called and not during installation.
    /// </summary>
    static void RegisterDrops(ICheatButtonsRegistry buttons)
    {
        buttons.RegisterDrop("Give all Heroes", MakeAllHeroesDrop);
        buttons.RegisterDrop("Give all Items", MakeAllItemsDrop);
        buttons.RegisterDrop("Add all currencies 10", static () => MakeAllCurrenciesDrop(10));
        buttons.RegisterDrop("Add all currencies 100", static () => MakeAllCurrenciesDrop(100));
        buttons.RegisterDrop("Add all currencies 1M", static () => MakeAllCurrenciesDrop(1_000_000));
        buttons.RegisterDrop("Add Boosters 1", static () => MakeCurrencyDrop(Currencies.BOOSTERS, 1));
    }

    /// <summary>
    /// Like the drops, each command is created by a factory, so it is made fresh for each call.
    /// </summary>
    static void RegisterCommands(ICheatButtonsRegistry buttons)
    {
        buttons.RegisterCommand("Reset locations generation", static () => new ResetLocationsGenerationCheatCommand());
        buttons.RegisterCommand("Unlock all special order bosses", static () => new UnlockAllSpecialOrdersCheatCommand());
        buttons.RegisterCommand("Move to next Mission", static () => new MoveNextLocationCheatCommand());
        buttons.RegisterCommand("Move to next Campaign", static () => new MoveNextCampaignCheatCommand());
        buttons.RegisterCommand("Move to next Endless Tower", static () => new MoveNextEndlessTowerCommand(1));
        buttons.RegisterCommand("Move to next Endless Tower 100", static () => new MoveNextEndlessTowerCommand(100));
        buttons.RegisterCommand("Jump to mission", static () => new JumpToMissionCheatCommand());
        buttons.RegisterCommand("Skip Tutorial", static () => new SkipTutorialCommand());
        buttons.RegisterCommand("Complete all quests", static () => new CompleteAllQuestsCheatCommand());
        buttons.RegisterCommand("Remove 3 boss tickets", static () => new RemoveCheatCurrencyCommand(Currencies.BOSS_TICKET, 3));
    }

    /// <summary>
    /// Sends one level-up per hero, without spending currency. Heroes whose level-up isn't
    /// available are passed over, so repeated presses are needed for several levels.
    /// </summary>
    static void LevelUp(IEnumerable<HeroModel> heroes) =>
        ExecuteForEach(heroes.Where(static hero => hero.IsLevelUpAvailable), static hero => new LevelUpHeroCommand(hero.Guid, SpendCurrency: false));

    /// <summary>
    /// Sends one tier upgrade per hero. The check for the top tier is the one condition here;
    /// copies and currency aren't looked at.
    /// </summary>
    static void UpgradeTier(IEnumerable<HeroModel> heroes) =>
        ExecuteForEach(heroes.Where(static hero => !hero.AtMaxTier), static hero => new UpgradeHeroTierCommand(hero.Guid));

    /// <summary>
    /// Copies the matching models into an array before the first command runs. The filters are lazy
    /// and commands change the very state they test, so without the copy the set could shift, or
    /// the enumeration break, halfway. An empty set sends nothing.
    /// </summary>
    static void ExecuteForEach<TModel, TCommand>(IEnumerable<TModel> models, Func<TModel, TCommand> createCommand) where TCommand : struct, ICommand
    {
        foreach (var model in models.ToArray())
            World.Execute(createCommand(model));
    }

    /// <summary>
    /// Adds the hero condition and leaves out the dead, so callers pass just what narrows the
    /// choice further.
    /// </summary>
    static void Damage(FilterBuilder among, float shareOfHealth)
    {
        foreach (var hero in among.With<HeroComponent>().Without<HeroDeadMarker>().Build())
        {
            // Taken from maximum health, so each press asks for the same damage: at 0.1, a hero
            // with 500 maximum health is asked for 50 every time.
            var damage = World.Store<HeroComponent>().Get(hero).model.MaxHealth * shareOfHealth;
            var position = World.Store<TransformComponent>().Get(hero).transform.Position;
            // Publishes a request instead of changing health here, so the hit is left to whatever
            // handles hero damage. Both other entities are invalid, as no unit stands behind the
            // hit, and cover is set not to stop it.
            World.Requests<HeroDamageRequest>().Publish(new(hero, Entity.Invalid, Entity.Invalid, damage, 0, position, DamageThroughCover: true));
        }
    }

    static Drop MakeCurrencyDrop(string currencyKey, BigDouble amount) => Drop.BigDouble(DropTypes.CURRENCY, currencyKey, amount);

    /// <summary>
    /// Hero copies are left out, because they are currencies as well and would otherwise come with
    /// every press; a button of their own gives them. The same amount goes to each remaining
    /// currency.
    /// </summary>
    static Drop MakeAllCurrenciesDrop(BigDouble amount) => Box(
        from currency in World.Get<CurrenciesModel>().Values
        where currency.Category != CurrencyCategory.HeroCopy
        select MakeCurrencyDrop(currency.Key, amount));

    /// <summary>
    /// Takes the definitions and not the player's models, so heroes already owned are in the box
    /// too, each with the number 1.
    /// </summary>
    static Drop MakeAllHeroesDrop() => Box(World.Get<GameDef>().Heroes.Items.Select(static hero => Drop.Int(DropTypes.HERO, hero.key, 1)));

    /// <summary>
    /// Pairs every item with every rarity but None: 4 rarities and 50 items would give 200 drops.
    /// The number in an item's drop is its rarity, not a count as one might expect from the
    /// currency drops.
    /// </summary>
    static Drop MakeAllItemsDrop() => Box(
        from rarity in Enum.GetValues<ItemsRarity>()
        where rarity != ItemsRarity.None
        from item in World.Get<GameDef>().Items.Items
        select Drop.Int(DropTypes.ITEM, item.key, (int)rarity));

    /// <summary>
    /// Turns many drops into the single one that RegisterDrop's factory returns. The spread runs
    /// the query here, so the box holds a finished list.
    /// </summary>
    static Drop Box(IEnumerable<Drop> drops) => Drop.LootBox(CheatBox, CheatBox, [.. drops]);
}
