/*
 * When a hero enters the Dead state, the StateProcessor calls InitState, which disarms the hero,
 * asks for a check whether the location is finished, and returns the component holding the
 * countdown. OnUpdate runs that countdown and, at its end, opens the model's death transition and
 * asks for a flow update.
 */
using Game.Domain.Locations;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Weapons;

namespace Game.ECS.Systems.HeroBehaviour;

/// <summary>A fallen hero stops firing at once. The flows move on only after the player has had time to see the fall.</summary>
public sealed class HeroDeadStateSystem : SystemBase
{
    const float DelayAfterDeath = 2;

    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<HeroDeadStateComponent> falls;
    [Inject] readonly ComponentStore<AimingMarker> risen;
    [Inject] readonly ComponentStore<WeaponTriggerMarker> triggers;

    StateProcessor<HeroDeadStateComponent> fallen;

    public override void OnAwake() => fallen = new(World.Filter.With<HeroComponent>().With<HeroStates.Dead>().Build(), InitState);

    public override void OnUpdate(float deltaTime)
    {
        // Comes before the loop, because it gives newly fallen heroes the component that falls.Get
        // reads.
        fallen.Process();
        // AllowDeathTransition also serves as the done flag: while it is true, neither the
        // countdown nor the request is repeated.
        foreach (var hero in fallen.Entities)
            if (heroes.Get(hero).model is { AllowDeathTransition: false } model && (falls.Get(hero).delayAfterDeath -= deltaTime) <= 0)
            {
                model.AllowDeathTransition = true;
                World.RequestAppUpdateFlow();
            }
    }

    public override void Dispose() => fallen.Dispose();

    HeroDeadStateComponent InitState(Entity hero)
    {
        risen.Remove(hero);
        triggers.Remove(hero);
        World.Execute(new RequestLocationFinishCheckCommand());
        return new HeroDeadStateComponent { delayAfterDeath = DelayAfterDeath };
    }

    struct HeroDeadStateComponent
    {
        public float delayAfterDeath;
    }
}
