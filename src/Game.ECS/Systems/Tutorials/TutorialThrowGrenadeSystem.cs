using Game.Domain;
using Game.Domain.Tutorials;
using Game.ECS.Components.Destructibles;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Projectiles;
using Game.ECS.Components.Units;
using Game.ECS.Events.Destructibles;
using Game.ECS.Requests.Heroes;

namespace Game.ECS.Systems.Tutorials;

/// <summary>Waits until the player shoots a first grenade out of the air. As a reward, all enemies who are there lose their defence.</summary>
public sealed class TutorialThrowGrenadeSystem : SystemBase
{
    [Inject] readonly TutorialsModel tutorials;
    [Inject] readonly TutorialAlertNotificationSystem lessons;
    [Inject] readonly RequestChannel<HeroReloadOnDemandRequest> reloads;
    [Inject] readonly EventChannel<DestructibleDestroyedEvent> destructions;
    [Inject] readonly ComponentStore<DestructibleComponent> destructibles;
    [Inject] readonly ComponentStore<DestructibleForPlayerMarker> reserved;
    [Inject] readonly ComponentStore<UnitComponent> units;

    Filter enemies;
    Filter grenades;
    Filter played;
    bool wasAsked;

    public override void OnAwake()
    {
        wasAsked = false;
        played = World.Filter.With<HeroComponent>().With<HeroSelectedMarker>().Build();
        enemies = World.Filter.With<UnitComponent>().Without<UnitDeadMarker>().Build();
        grenades = World.Filter.With<ProjectileComponent>().With<DestructibleComponent>().Without<ProjectileReachedMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        var lesson = tutorials.ThrowGrenade;
        if (!lesson.IsActive)
            return;
        if (IsProjectileShotDown())
        {
            foreach (var enemy in enemies)
                units.Get(enemy).defenceDisabled = true;
            lessons.Finish(lesson);
        }
        else if (grenades.IsEmpty)
            lessons.CallOff(lesson);
        PrepareHero(lessons.IsCurrent(lesson));
        // The grenades are reserved for the player: a friend's stray bullet would end the lesson.
        foreach (var grenade in grenades)
            reserved.Toggle(grenade, lesson.IsActive);
    }

    // Reloads the player's weapon, so that they can do what the lesson asks.
    void PrepareHero(bool isAsked)
    {
        if (isAsked && !wasAsked && !played.IsEmpty)
            reloads.Publish(new(played.First(), 1));
        wasAsked = isAsked;
    }

    bool IsProjectileShotDown()
    {
        foreach (ref readonly var destruction in destructions.Current)
            if (World.IsLive(destruction.EntityId) && destructibles.Get(destruction.EntityId).key == CoreConstants.Destructible.UNIT_PROJECTILE)
                return true;
        return false;
    }
}
