using Game.Domain;
using Game.Domain.Tutorials;
using Game.ECS.Components.Destructibles;
using Game.ECS.Components.Projectiles;
using Game.ECS.Components.Units;
using Game.ECS.Events.Destructibles;

namespace Game.ECS.Systems.Tutorials;

/// Waits until the player shoots his first grenade out of the air. As a reward nothing protects the enemies any more who saw it.
public sealed class TutorialThrowGrenadeSystem : SystemBase
{
    [Inject] readonly TutorialsModel tutorials;
    [Inject] readonly TutorialAlertNotificationSystem lessons;
    [Inject] readonly EventChannel<DestructibleDestroyedEvent> destructions;
    [Inject] readonly ComponentStore<DestructibleComponent> destructibles;
    [Inject] readonly ComponentStore<DestructibleForPlayerMarker> reserved;
    [Inject] readonly ComponentStore<UnitComponent> units;

    Filter enemies;
    Filter grenades;

    public override void OnAwake()
    {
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
        // A friend's stray bullet would take the lesson away.
        foreach (var grenade in grenades)
            reserved.Toggle(grenade, lesson.IsActive);
    }

    bool IsProjectileShotDown()
    {
        foreach (ref readonly var destruction in destructions.Current)
            if (World.IsLive(destruction.EntityId) && destructibles.Get(destruction.EntityId).key == CoreConstants.Destructible.UNIT_PROJECTILE)
                return true;
        return false;
    }
}
