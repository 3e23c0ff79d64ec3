using Game.Domain;
using Game.Domain.Tutorials;
using Game.ECS.Components.Destructibles;
using Game.ECS.Components.Units;
using Game.ECS.Events.Destructibles;

namespace Game.ECS.Systems.Tutorials;

/// Waits for the first grenade that is shot out of the air. As a reward nothing protects the enemies any more who saw it.
public sealed class TutorialThrowGrenadeSystem : SystemBase
{
    [Inject] readonly TutorialsModel tutorials;
    [Inject] readonly TutorialAlertNotificationSystem lessons;
    [Inject] readonly EventChannel<DestructibleDestroyedEvent> destructions;
    [Inject] readonly ComponentStore<DestructibleComponent> destructibles;
    [Inject] readonly ComponentStore<UnitComponent> units;

    Filter enemies;

    public override void OnAwake() => enemies = World.Filter.With<UnitComponent>().Without<UnitDeadMarker>().Build();

    public override void OnUpdate(float deltaTime)
    {
        var lesson = tutorials.ThrowGrenade;
        if (!lesson.IsActive || !IsProjectileShotDown())
            return;
        foreach (var enemy in enemies)
            units.Get(enemy).defenceDisabled = true;
        lessons.Finish(lesson);
    }

    bool IsProjectileShotDown()
    {
        foreach (ref readonly var destruction in destructions.Current)
            if (World.IsLive(destruction.EntityId) && destructibles.Get(destruction.EntityId).key == CoreConstants.Destructible.UNIT_PROJECTILE)
                return true;
        return false;
    }
}
