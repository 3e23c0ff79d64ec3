/*
 * Plays real battles on a practice range, frame by frame, and judges the weapons by the events and
 * components they leave behind. Each test builds its own range and disposes of it at the end. The
 * first two pick a hero through the selection flow, add an enemy and allow shooting; one then has
 * a bot hold the mouse, the other leaves the shooting to a friend. The last only counts the
 * barrels that a mission sets up.
 */
using Game.ECS.Components.Destructibles;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Weapons;
using Game.ECS.Events.Units;
using Game.ECS.Events.Weapons;
using Game.Tests.Battle.Abilities;
using Game.UI.Flows.Battle;
using Velmora;

namespace Game.Tests.Battle;

public sealed class PlayedWeaponTests
{
    [Theory]
    [InlineData("HeroAssaultJohn", false)]
    [InlineData("Hero_Girl_17", false)]
    [InlineData("Hero_Lolly_Quin", false)]
    [InlineData("Hero_Marta", false)]
    [InlineData("Hero_Fuse", false)]
    [InlineData("Hero_Veil", true)]
    public void Each_kind_of_weapon_hits_while_the_mouse_is_held_or_asks_to_let_it_go_and_hits_then(string hero, bool firesOnRelease)
    {
        using var range = new PracticeRange(hero);
        range.Game.World.InitiateFlow(new SelectHeroFlow(range.Model.Guid));
        range.Game.Run(1);
        Assert.True(range.Has<HeroSelectedMarker>(range.Hero));
        range.Add(z: 2);
        range.AllowShooting(true);
        var hits = range.Watch<UnitDamagedEvent>();
        // The bot would otherwise let go by itself at full charge, and the request to let go could
        // not be told from a weapon that needs none. The mouse thus stays down until Release.
        var bot = new Bot(range.Game) { CastsSkills = false, LetsGoWhenCharged = false };

        var isToldToLetGo = false;
        for (var frame = 0; frame < 240; frame++)
        {
            bot.Act();
            range.Game.RunFrames(1);
            isToldToLetGo |= IsToldToLetGo();
        }
        // A weapon that fires on release must show (false, true) after 240 held frames: no hit,
        // but the request. The others must show (true, false).
        Assert.Equal((!firesOnRelease, firesOnRelease), (hits.Any(hit => hit.HeroDealerId == range.Hero), isToldToLetGo));
        Assert.True(range.Game.CalmsDown(frames: 60));
        Assert.Equal(firesOnRelease, IsToldToLetGo());

        bot.Release();
        range.Game.RunFrames(2);
        Assert.False(IsToldToLetGo());
        range.Game.Run(0.5f);
        Assert.Contains(hits, hit => hit.HeroDealerId == range.Hero);
        Assert.Empty(range.Game.Errors);

        bool IsToldToLetGo() => range.Game.Shown().Any(static element => element.Name == "let_go");
    }

    [Fact]
    public void A_friend_with_a_long_rifle_charges_every_shot_to_the_full()
    {
        using var range = new PracticeRange("Hero_Veil");
        range.Game.World.InitiateFlow(new SelectHeroFlow(range.ModelOf(range.Friends[0]).Guid));
        range.Game.Run(1);
        range.Add(z: 2);
        range.AllowShooting(true);
        var (sniper, rounds) = (range.Hero, range.Watch<WeaponRoundEvent>());

        var frames = new List<(float Charge, int Ammo)>();
        range.Game.RunUntil(() => rounds.Count(round => round.WeaponEntityId == sniper) == 3, beforeEachFrame: () =>
            frames.Add((range.Get<WeaponComponent>(sniper).charge, range.Get<WeaponAmmoComponent>(sniper).currentAmmo)));

        // Each step pairs a frame with the next, so a drop in ammo marks a shot and First holds
        // the charge just before it: (0.9, 5), (1, 5), (0, 4) yields one shot with charge 1.
        var shots = frames.Zip(frames.Skip(1)).Where(step => step.Second.Ammo < step.First.Ammo);
        Assert.Equal([1, 1, 1], shots.Select(shot => shot.First.Charge));
    }

    [Theory]
    [InlineData(3, 3, 0)]
    [InlineData(9, 5, 1)]
    public void A_mission_gets_its_barrels_as_far_as_the_street_has_places(int wanted, int placed, int errors)
    {
        using var range = new PracticeRange(prepare: range => range.Game.Location.Def.destructibleExplosivesCount = wanted);
        Assert.Equal((placed, errors), (range.All<ExplosiveComponent>().Length, range.Game.Errors.Count));
        // The expected error has been counted, so it must not remain in the log when the range is
        // disposed of.
        range.Game.Errors.Clear();
    }
}
