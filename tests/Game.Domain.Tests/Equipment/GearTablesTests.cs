/*
 * Compares the game's authored tables for gear, squad, bursts and boosts with each other, without
 * playing a game. The constructor finds the content folder and builds GameDef from the text assets
 * under Configs. Each test then holds rows against enums, other tables or the localized texts.
 */
using Engine.Assets;
using Game.Domain.Boosts;
using Game.Domain.Definitions;
using Game.Domain.Tests.Definitions;
using Velmora.Collections;

namespace Game.Domain.Tests.Equipment;

/// <summary>What the rules take for granted of the game's own tables.</summary>
[Trait("Checks", "Content")]
public class GearTablesTests
{
    readonly GameDef tables;

    public GearTablesTests()
    {
        var assets = new AssetStore(AssetStore.FindContent());
        tables = new GameDef(new FuncEnumerableCache<TextAsset>(path => assets.Load<TextAsset>(path), () => assets.Addresses("Configs")));
    }

    [Fact]
    public void Every_weapon_has_one_slot_for_each_part_of_the_body_and_every_hero_finds_something_for_it()
    {
        // Both sides run by weapon and then by slot, so the comparison fails on a missing pair and
        // also on one that is listed twice.
        var places = from weapon in Enum.GetValues<WeaponType>() from slot in Enum.GetValues<SlotType>() select (weapon, slot);
        Assert.Equal(places, tables.EquippedSlots.Items.Select(slot => (slot.weaponType, slot.slotType)).Order());

        // Weapon types become strings here because a hero names the weapon by its key.
        var items = tables.Items.Items.Select(item => (item.typeByHeroWeapon.ToString(), item.slotType)).ToHashSet();
        AuthoredRows.CheckAll("heroes", tables.Heroes.Items, hero => Assert.True(Array.TrueForAll(Enum.GetValues<SlotType>(), slot => items.Contains((hero.weaponKey, slot))), $"there are not items of all slots for {hero.weaponKey}"));
    }

    /// <summary>
    /// Pairs are compared in table order. A second team with slots would add pairs, and a squad
    /// slot that the campaign team lacks would leave one out.
    /// </summary>
    [Fact]
    public void The_campaign_team_alone_is_the_squad() =>
        Assert.Equal(
            tables.SquadSlots.Items.Select(slot => (CoreConstants.Teams.CAMPAIGN_TEAM, slot.key)),
            from team in tables.Teams.Items from slot in team.squadSlots select (team.key, slot));

    [Fact]
    public void A_burst_strengthens_the_hero_who_unlocks_it() => AuthoredRows.CheckAll("bursts", tables.Bursts.Items, static burst => Assert.Equal(burst.heroKey, burst.key));

    [Fact]
    public void Everything_that_is_worn_or_boosted_has_a_name()
    {
        AuthoredRows.CheckTexts("items", tables.Items.Items, static item => ["ITEM_NAME_" + item.key, BoostInfos.Item(item.key).LocalizationKey]);
        // The list grows with the enums, so a new parameter needs its STAT_ text at once. Except
        // also drops repeats, which reports a missing text once.
        var wanted = Enum.GetNames<HeroParameter>().Concat(Enum.GetNames<WeaponParameter>()).Select(parameter => "STAT_" + parameter)
            .Concat(new[] { BoostInfos.Initial, BoostInfos.Level, BoostInfos.Burst, BoostInfos.BossMultiplier, BoostInfos.LocationScaling }.Select(info => info.LocalizationKey));
        Faults.AssertNone(wanted.Except(AuthoredRows.Texts).Select(static text => $"The game shows a text '{text}', which is not in content/Localizations"));
    }
}
