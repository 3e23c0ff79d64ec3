/*
 * Adds one to a hero's ShotCount for each shot event of the frame; the event's weapon entity is
 * the hero itself, and shots by others are passed over.
 */
using Game.ECS.Components.Heroes;
using Game.ECS.Events.Weapons;

namespace Game.ECS.Systems.Weapons;

/// <summary>Some abilities wait for every n-th shot of their hero.</summary>
public sealed class HeroWeaponShotCountSystem : SystemBase
{
    [Inject] readonly EventChannel<WeaponShotEvent> shots;
    [Inject] readonly ComponentStore<HeroComponent> heroes;

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var shot in shots.Current)
            if (heroes.TryGet(shot.WeaponEntityId, out var hero))
                hero.model.ShotCount++;
    }
}
