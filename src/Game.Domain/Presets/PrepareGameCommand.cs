/*
 * Brings a game to the point that a GamePreset describes by running other commands in a fixed
 * order. The handler jumps to the next mission first, then settles the packs, the heroes and the
 * goods, and each step works on the state that the earlier ones left. Tabs come last, because
 * ShowUnlock depends on conditions that those steps can fulfil.
 */
using Game.Domain.Campaigns;
using Game.Domain.Currencies;
using Game.Domain.Heroes;
using Game.Domain.Locations;
using Game.Domain.MainTabs;
using Game.Domain.Tutorials;
using Velmora.DropSystem;
using Velmora.GameProperties;

namespace Game.Domain.Presets;

/// <summary>Takes a new game as far as a preset says, by the commands that play would run.</summary>
public readonly record struct PrepareGameCommand(GamePreset Preset) : ICommand;

sealed class PrepareGameCommandHandler(GameData gameData, GameDef tables, LocationsModel locations, HeroesModel heroes, CurrenciesModel currencies, MainTabsModel tabs)
    : ICommandHandler<PrepareGameCommand>
{
    public void Execute(CommandContext context, PrepareGameCommand command)
    {
        var preset = command.Preset;
        var missions = locations.Values.Where(static location => location.CampaignKey != null).OrderBy(static mission => mission.LevelNumber).ToArray();
        // NextMission counts from 1, so 3 picks index 2, and int.MaxValue is cut down to the last
        // mission. A value below 1, or tables without campaign missions, would put the index out
        // of range.
        var next = missions[Math.Min(preset.NextMission, missions.Length) - 1];
        // The jump command has no parameter, so the number has to be in this property before it
        // runs.
        context.Execute(new SetIntGamePropertyCommand(GameProperties.Ints.JumpMissionNumber, next.LevelNumber));
        context.Execute(new JumpToMissionCheatCommand());
        context.Execute(new EncounterLocationSpawnerCommand(next.Key));
        context.Execute(new FinishCampaignIntroCommand(next.CampaignKey!));
        if (preset.SkipsTutorial)
            context.Execute(new SkipTutorialCommand());
        OpenPacks(context, preset.OpenedPacks);
        GiveHeroes(context, preset);
        GiveGoods(context, preset);
        context.Execute(new SyncGamePropertiesCommand());
        foreach (var tab in tabs.Values)
            if (tab.ShowUnlock)
                context.Execute(new UnlockMainTabCommand(tab.Key));
    }

    // The boosters of the missions paid for them.
    void OpenPacks(CommandContext context, int count)
    {
        context.Execute(new RemoveCheatCurrencyCommand(CoreConstants.Currencies.BOOSTERS, currencies.Get(CoreConstants.Currencies.BOOSTERS).Amount));
        gameData.Summons.DropsCount.Value = count;
    }

    void GiveHeroes(CommandContext context, GamePreset preset)
    {
        // Heroes already owned count towards the preset: with 4 wanted and 1 unlocked, three more
        // follow. Take yields nothing for zero or less.
        foreach (var hero in heroes.Values.Where(static hero => !hero.IsUnlocked).Take(preset.Heroes - heroes.UnlockedValues.Length))
            context.Execute(new UnlockHeroCommand(hero.Key));
        // The squad has to be filled before the loop below, which sets the level only for heroes
        // in it.
        context.Execute(new FillEmptySquadSlotsCommand());
        foreach (var hero in heroes.UnlockedValues)
        {
            context.Execute(new CompleteHeroPreviewCommand(hero.Guid));
            if (hero.InSquad)
                context.Execute(new SetHeroLevelCommand(hero.Guid, preset.Level));
            for (var i = 0; i < preset.TierUps; i++)
                context.Execute(new UpgradeHeroTierCommand(hero.Guid));
        }
    }

    void GiveGoods(CommandContext context, GamePreset preset)
    {
        if (preset.OfEachCurrency > 0)
            foreach (var currency in currencies.Values)
                context.Execute(new AddCheatCurrencyCommand(currency.Key, preset.OfEachCurrency));
        // Waiting drops are opened first, so that the loop below starts from the count of items
        // after that.
        OpenDrops(context);
        for (var i = gameData.ReceivedItems.ReceivedItemsByGuid.Count; i < preset.Items; i++)
        {
            // The remainder is taken before the addition, so rarities take turns from Common
            // upwards and start over.
            var rarity = ItemsRarity.Common + i % (int)ItemsRarity.Legendary;
            context.Execute(new AddDropCheatCommand(Drop.Int(CoreConstants.DropTypes.ITEM, RandomUtils.GetRandomElement(tables.Items.Items).key, (int)rarity)));
        }
        OpenDrops(context);
    }

    void OpenDrops(CommandContext context)
    {
        // Also opens drops that are queued while others open. The loop ends only because opening
        // takes a drop off the queue.
        while (!gameData.Drops.IsEmpty)
            context.Execute(new OpenDropCommand(gameData.Drops.First.Guid));
    }
}
