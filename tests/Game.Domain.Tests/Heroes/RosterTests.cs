/*
 * Checks who belongs to the roster and the squad: heroes and places that a later start adds, the
 * filling of an empty place, the choice by power and boosts shared by weapon. The tests edit
 * records to make up a state, repeat the set-up commands or call HeroesModel, and compare the
 * resulting models. AddHero supplies one more unlocked hero where a test needs a second of a kind.
 */
using Engine.Reactive;
using Game.Domain.Boosts;
using Game.Domain.Heroes;
using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;
using Velmora.Numerics;

namespace Game.Domain.Tests.Heroes;

public class RosterTests : HeroesTestBase
{
    [Fact]
    public void A_later_start_adds_new_heroes_and_changes_none_but_their_looks()
    {
        // Without its record cy is like a hero who is new in the table, so the second run creates
        // a fresh, locked one. Ann keeps her record, but her skin comes from the table again.
        Game.Change(() => Game.Data.Heroes.Lookup.Remove(Cy.Guid));
        Ann.Data.BodySkinKey.Value = "old";
        Game.Execute(new CreateInitialHeroesCommand());

        var newcomer = HeroesModel.GetByKey("cy")!;
        Assert.NotSame(Cy, newcomer);
        Assert.Equal([true, true, false], HeroesModel.Values.Select(hero => hero.Data.IsOriginalJohn.Value));
        Assert.Equal([true, true, false], HeroesModel.Values.Select(hero => hero.IsUnlocked));
        Assert.Equal("skin", Ann.BodySkin);
    }

    [Fact]
    public void A_place_that_an_update_brings_does_not_get_someone_who_stands_elsewhere()
    {
        // Slot one would get ann by default, but she already stands in three, so it stays empty,
        // while bob is free and gets two. The slots created again come after the one that was
        // kept.
        Game.Change(() =>
        {
            Game.Data.SquadSlots.Lookup.Remove("one");
            Game.Data.SquadSlots.Lookup.Remove("two");
            Game.Data.SquadSlots.Get("three").HeroGuid.Value = Ann.Guid;
        });
        Game.Execute(new InitialConfigureSquadSlotsCommand());
        Assert.Equal([("three", Ann.Guid), ("one", null), ("two", Bob.Guid)], Game.Get<SquadSlotsModel>().Values.Select(slot => (slot.Key, slot.HeroGuid)));
    }

    [Fact]
    public void A_hero_that_was_won_takes_the_empty_place()
    {
        var squad = Game.Get<SquadSlotsModel>();
        // Slot three is empty from the start, but there is nobody to fill it while Cy is locked.
        Assert.False(squad.CanFillEmptySlots);
        Game.Execute(new UnlockHeroCommand("cy"));
        Assert.True(squad.CanFillEmptySlots);

        Game.Execute(new FillEmptySquadSlotsCommand());
        Assert.Equal("three", Cy.Slot?.Key);
        Assert.False(squad.CanFillEmptySlots);
    }

    [Fact]
    public void The_strongest_of_each_kind_comes_first()
    {
        // At level 1 the second bob has 510 power, the first 310 and Ann 110. One hero is taken
        // for each key and the result is sorted by power, not in the order asked for. Cy is locked
        // and left out.
        SetTier(Bob, 7);
        var second = AddHero("bob", tier: 9);
        Assert.Equal([second, Ann], HeroesModel.SelectByPowerAll(["ann", "cy", "bob"]));
        Assert.Null(HeroesModel.SelectByPower("cy"));
    }

    [Fact]
    public void A_boost_for_a_weapon_reaches_its_heroes_for_as_long_as_it_lasts()
    {
        using var item = Lifetime.Eternal.CreateNested();
        var isWorn = new Atom<bool>(true);
        var boosts = DirtyDataParser.Parse<HeroBoostsDef>("""{max_health: {add: "50"}, bonus_damage: {add: "0.2"}, reload_speed: {add: "1"}}""");
        // The condition reads an Atom, so the boost goes off and on with isWorn and needs no new
        // registration.
        HeroesModel.RegisterBoostsByWeapon(
            "SG", item.Lifetime, boosts, new FormulaContext<BigDouble>(item.Lifetime), BoostInfos.Item("hat"), _ => isWorn.Value);
        // The boost is tied to the weapon and not to the heroes present at registration, so a hero
        // created later gets the 50 too. Ann's weapon is another one, and she keeps 100.
        var later = AddHero("cy", tier: 5);
        Assert.Equal([100, 150, 150, 150], new[] { Ann, Bob, Cy, later }.Select(hero => hero.MaxHealth));
        Assert.Equal((12, 1), (BigDouble.Round(Bob.Damage), Bob.ReloadTime));

        isWorn.Value = false;
        Assert.Equal((100, 2), (Bob.MaxHealth, Bob.ReloadTime));
        isWorn.Value = true;
        Assert.Equal(150, later.PreviewMaxHealth);
        // The end of the lifetime removes the boost although isWorn is still true.
        item.Dispose();
        Assert.Equal(100, later.PreviewMaxHealth);
    }

    /// <summary>
    /// The guid is fixed, so a test can add one such hero. The record is written directly, which
    /// skips unlocking and its price.
    /// </summary>
    HeroModel AddHero(string key, int tier)
    {
        Game.Change(() =>
        {
            var record = Game.Data.Heroes.Lookup.Create("new");
            record.Key.Value = key;
            record.Tier.Value = tier;
            record.IsUnlocked.Value = true;
        });
        return HeroesModel.GetByGuid("new");
    }
}
