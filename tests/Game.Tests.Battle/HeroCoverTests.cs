using System.Numerics;
using Game.Domain;
using Game.Domain.Boosts;
using Game.Domain.Heroes;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Weapons;
using Game.ECS.Requests.Heroes;
using Game.ECS.Systems.Input;

namespace Game.Tests.Battle;

public sealed class HeroCoverTests : QuietStreet
{
    TouchInputSystem Hand => Game.Get<TouchInputSystem>();

    ref WeaponAmmoComponent Ammo => ref Get<WeaponAmmoComponent>(Played);

    [Fact]
    public void A_hero_pulls_the_trigger_only_when_fully_risen_and_stays_down_a_moment_after_ducking()
    {
        Hand.OnTouchStart();
        Game.RunUntil(() => Has<WeaponTriggerMarker>(Played), seconds: 0.5f);
        Assert.Equal(1, Get<HeroComponent>(Played).aimingWeight);

        Hand.OnTouchDrop();
        Game.RunUntil(() => StateOf(Played) == "Cover.Idle", seconds: 0.2f);
        Assert.False(Has<WeaponTriggerMarker>(Played));

        Hand.OnTouchStart();
        Game.Run(0.25f);
        Assert.Equal("Cover.Idle", StateOf(Played));
        Game.Run(0.15f);
        Assert.Equal("Aiming", StateOf(Played));
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(0, true)]
    public void Half_a_magazine_is_reloaded_in_cover(int roundsAboveHalf, bool reloads)
    {
        var left = Ammo.currentAmmo = Ammo.maxAmmo / 2 + roundsAboveHalf;

        Game.Run(ModelOf(Played).ReloadTime - 0.1f);
        Assert.Equal((left, reloads), (Ammo.currentAmmo, ModelOf(Played).IsReloading));

        Game.Run(0.2f);
        Assert.Equal((reloads ? Ammo.maxAmmo : left, false), (ModelOf(Played).CurrentAmmo, ModelOf(Played).IsReloading));
    }

    [Theory]
    [InlineData(3, "Aiming")]
    [InlineData(0, "Cover.Reloading")]
    public void The_player_breaks_off_a_reload_unless_the_weapon_is_empty(int rounds, string state)
    {
        Ammo.currentAmmo = rounds;
        Game.Run(0.3f);

        Hand.OnTouchStart();
        Game.Run(0.3f);

        Assert.Equal((state, rounds), (StateOf(Played), Ammo.currentAmmo));
        Assert.Equal(rounds == 0, ModelOf(Played).IsReloading);
    }

    [Fact]
    public void A_lucky_hero_needs_no_reload()
    {
        Boost(Played, HeroParameter.HeroInstantReloadChance, 1);
        Ammo.currentAmmo = 0;

        Game.RunFrames(1);

        Assert.Equal(("Cover.Idle", Ammo.maxAmmo), (StateOf(Played), Ammo.currentAmmo));
    }

    [Theory]
    [InlineData(0.99, 39)]
    [InlineData(0.5, 30)]
    public void A_gift_of_rounds_never_takes_any_away(double share, int rounds)
    {
        Boost(Played, HeroParameter.HeroMaxAmmo, 40 - Ammo.maxAmmo);
        Game.RunFrames(1);
        Ammo.currentAmmo = 30;

        Publish(new HeroReloadOnDemandRequest(Played, share));

        Assert.Equal(rounds, Ammo.currentAmmo);
    }

    [Fact]
    public void A_double_tap_keeps_the_squad_down_until_the_player_presses_anew()
    {
        Hand.OnTouchStart();
        Hand.OnTouchDouble(Vector2.Zero);
        Game.Run(1);
        Assert.Equal("Cover.Idle", StateOf(Played));
        Assert.All(Game.Heroes.CurrentSessionPlayerTeam, hero => Assert.True(hero.IsInAutoCoverState));

        Hand.OnTouchDrop();
        Game.RunFrames(1);
        Hand.OnTouchStart();
        Game.RunUntil(() => !Has<HeroAutoCoverMarker>(Friend), seconds: 1);
        Assert.Equal("Aiming", StateOf(Played));
        Assert.All(Game.Heroes.CurrentSessionPlayerTeam, hero => Assert.False(hero.IsInAutoCoverState));
    }

    [Fact]
    public void A_hero_without_a_barricade_who_aims_unaided_takes_cover_and_leaves_it_when_the_player_says_so()
    {
        Game.Switch(GameProperties.Booleans.PlayerAutoAim, true);
        EnemyOf(Spawn(z: 4)).CurrentHealth = 1e9;
        foreach (var hero in Heroes)
            Game.Execute(new ApplyDamageToHeroCommand(ModelOf(hero).Guid, 1e9, IsCovered: true));
        Game.RunUntil(() => StateOf(Played) == "Aiming");

        Hand.OnTouchStart();
        Hand.OnTouchDouble(Vector2.Zero);
        Game.RunFrames(2);
        Hand.OnTouchDrop();
        Game.Run(1);
        Assert.All(Heroes, hero => Assert.True(Has<HeroAutoCoverMarker>(hero)));

        Hand.OnTouchStart();
        Game.Run(0.5f);
        Assert.Empty(All<HeroAutoCoverMarker>());
    }

    [Fact]
    public void A_move_from_the_wrong_state_is_refused_with_the_name_of_that_state()
    {
        Get<HeroComponent>(Played).stateMachine.Revive();

        Assert.Equal(["Cover.Idle"], Game.Errors);
        Game.Errors.Clear();
    }
}
