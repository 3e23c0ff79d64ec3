using Game.ECS.Components.Heroes;
using Game.ECS.Components.Input;
using Game.ECS.Components.Weapons;

namespace Game.ECS.Systems.Weapons;

/// <summary>Letting go of the button releases a hero's charged shot, and each shot of a hidden hero: there is one update to fire it.
/// For heroes with auto-aim, auto-aim lets go.</summary>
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
