using System.Numerics;
using Engine.Hosting;
using Game.Domain;
using Game.Domain.Abilities;
using Game.Domain.Events;
using Game.Domain.Heroes;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Effects;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Weapons;
using Game.ECS.Events;
using Game.ECS.Events.Abilities;
using Game.ECS.Events.Units;
using Game.ECS.Requests.Abilities;
using static Game.Domain.Abilities.AbilityCastAvailability;

namespace Game.Tests.Battle.Abilities;

public sealed class CastingTests : IDisposable
{
    readonly PracticeRange range = new();

    WholeGame Game => range.Game;

    public void Dispose() => range.Dispose();

    [Fact]
    public void One_tap_casts()
    {
        range.Add();
        var hits = range.Watch<UnitDamagedEvent>();
        Charge();
        Game.Run(1);

        Game.Tap("cast_ability");
        Game.Run(2);

        Assert.Single(hits);
    }

    [Fact]
    public void A_refused_skill_says_why_and_costs_nothing()
    {
        var refusals = range.Watch<AbilityRejectEvent>();
        var alerts = range.Watch<AlertNotificationEvent>();
        var casts = range.Watch<AbilityCastEvent>();

        Request();
        Charge();
        range.Add("Desert_1_Civilian");
        Request();
        Assert.True(range.Model.IsAbilityCharged);
        range.Add();
        Request();
        Charge();
        Request();

        Assert.Equal<AbilityCastAvailability>([NotEnoughEnergy, NoTarget, HeroOccupied], refusals.Select(refusal => refusal.Availability));
        Assert.Equal(CoreConstants.AlertNotifications.NO_TARGET, Assert.Single(alerts).NotificationKey);
        Assert.Single(casts);
    }

    [Fact]
    public void Heroes_cast_by_themselves_only_when_the_player_says_so_and_there_is_somebody_to_hit()
    {
        var (casts, alerts) = (range.Watch<AbilityCastEvent>(), range.Watch<AlertNotificationEvent>());
        Charge();
        var enemy = range.Add();
        Game.Run(2);
        range.Kill(enemy);
        Game.Switch(GameProperties.Booleans.PlayerAutoCast, true);
        Game.Run(2);
        Assert.Empty(casts);
        Assert.Empty(alerts);

        range.Add();
        Game.Run(1.1f);
        Assert.Single(casts);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_cast_ends_cleanly_when_the_hero_or_the_target_falls(bool heroFalls)
    {
        var enemy = range.Add();
        range.BeginCast(range.Hero);
        if (heroFalls)
            range.Hurt(range.Hero, 1e6);
        else
            range.Kill(enemy);
        Game.Run(8);

        Assert.Equal(heroFalls, range.Has<HeroStates.Dead>(range.Hero));
        Assert.False(range.Has<HeroStates.Ability>(range.Hero));
        Assert.Empty(range.All<AbilityOwnerCastMarker>());
        Assert.Empty(range.All<TimedEffectComponent>());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void After_a_cast_the_played_hero_does_what_the_hand_does_by_then(bool stillHolds)
    {
        var played = range.Heroes.Single(range.Has<HeroSelectedMarker>);
        var middle = new Vector2(540, 960);
        range.Add();
        Game.Point(PointerAction.Press, middle);
        Game.Run(0.5f);

        range.BeginCast(played);
        if (!stillHolds)
            Game.Point(PointerAction.Release, middle);
        Game.Run(1.5f);

        Assert.Equal(stillHolds, range.Has<HeroStates.Aiming>(played));
        Assert.Equal(!stillHolds, range.Has<HeroStates.Cover>(played));
    }

    [Fact]
    public void A_reload_that_a_cast_cuts_short_is_made_up_for()
    {
        range.Add();
        range.Get<WeaponAmmoComponent>(range.Hero).currentAmmo = 0;
        Game.RunUntil(() => range.Model.IsReloading);
        range.Cast();
        Game.Run(range.Model.ReloadTime);
        Assert.Equal(range.Model.MaxAmmo, range.Get<WeaponAmmoComponent>(range.Hero).currentAmmo);
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.6f)]
    public void A_battle_that_is_left_in_the_middle_of_a_cast_leaves_nothing_to_the_next(float seconds)
    {
        range.Add();
        range.BeginCast(range.Hero);
        Game.Run(seconds);

        Game.EnterHub();
        Assert.Empty(range.All<AbilityComponent>());
        Game.EnterMission("Mission_1_1");
        Game.Run(1);

        Assert.Empty(range.All<TimedEffectComponent>());
        range.Add();
        var hits = range.Watch<UnitDamagedEvent>();
        range.Cast();
        Assert.Single(hits);
    }

    void Charge() => Game.Execute(new GainEnergyHeroCommand(range.Model.Guid, 1));

    void Request()
    {
        range.Ask(new SkillActivateRequest(range.Ability("ThrowGrenade").SkillGuid));
        Game.RunFrames(2);
    }
}
