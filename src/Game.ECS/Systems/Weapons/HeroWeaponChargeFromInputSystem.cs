using Game.ECS.Components.Heroes;
using Game.ECS.Components.Input;
using Game.ECS.Components.Weapons;

namespace Game.ECS.Systems.Weapons;

/// Lifting the finger lets the played hero's held shot go: the weapon has one update to fire it.
public sealed class HeroWeaponChargeFromInputSystem : SystemBase
{
    [Inject] readonly ComponentStore<WeaponComponent> weapons;
    [Inject] readonly ComponentStore<WeaponChargeReadyMarker> ready;
    [Inject] readonly ComponentStore<HeroSelectedMarker> selected;
    [Inject] readonly ComponentStore<InputReleaseMarker> releases;

    Filter heroes;

    public override void OnAwake() => heroes = World.Filter.With<HeroComponent>().With<WeaponChargeShootMarker>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var hero in heroes)
        {
            var isPlayed = selected.Has(hero);
            if (isPlayed && releases.Has(hero))
                ready.Add(hero);
            // The others let go by themselves when their shot is full, and then have to fill the next one.
            else if (isPlayed || weapons.Get(hero).charge < 1)
                ready.Remove(hero);
        }
    }
}
