using Game.ECS.Components.Heroes;
using Game.ECS.Components.Input;
using Game.ECS.Components.Weapons;

namespace Game.ECS.Systems.Weapons;

/// <summary>Lifting the finger lets a hero's held shot go, if the weapon or the hiding place holds it back: there is one update to fire it.
/// Who aims unaided lifts a finger of his own.</summary>
public sealed class HeroWeaponChargeFromInputSystem : SystemBase
{
    [Inject] readonly ComponentStore<WeaponChargeReadyMarker> ready;
    [Inject] readonly ComponentStore<InputReleaseMarker> releases;

    Filter heroes;

    public override void OnAwake() => heroes = World.Filter.With<HeroComponent>().With<WeaponComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var hero in heroes)
            ready.Toggle(hero, releases.Has(hero));
    }
}
