/*
 * Each update reads a machine's health share and its marker for lost parts, and passes both on to
 * the effects in its wear component and to its animator. Nothing is remembered between updates, so
 * smoke and fire go out again when health rises past their limits, and the cover returns when the
 * marker goes.
 */
using Engine.Animation;
using Game.ECS.Components.Common;
using Game.ECS.Components.Units;

namespace Game.ECS.Systems.Units;

/// <summary>Shows how damaged a machine is: smoke, fire and lurching, and its weak spot when all its parts are gone.</summary>
public sealed class UnitWearSystem : SystemBase
{
    /// <summary>
    /// Shares of full health, compared strictly: at 0.5 a machine smokes but does not burn, at 0.3
    /// it does both.
    /// </summary>
    const float SmokesBelow = 0.67f;
    const float BurnsBelow = 0.34f;

    static readonly int Wear = Animator.Id(nameof(Wear));
    static readonly int IsBared = Animator.Id(nameof(IsBared));

    [Inject] readonly ComponentStore<UnitWearComponent> wears;
    [Inject] readonly ComponentStore<HealthProviderComponent> healths;
    [Inject] readonly ComponentStore<UnitsChildrenDestroyedMarker> stripped;
    [Inject] readonly ComponentStore<AnimatorComponent> animators;

    Filter machines;

    public override void OnAwake() => machines = World.Filter.With<UnitComponent>().With<UnitWearComponent>().With<HealthProviderComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var machine in machines)
        {
            ref var wear = ref wears.Get(machine);
            var (health, isBared) = (healths.Get(machine).percent.ToFloatUnsafe(), stripped.Has(machine));
            wear.smoke?.Active = health < SmokesBelow;
            wear.fire?.Active = health < BurnsBelow;
            wear.cover?.Active = !isBared;
            // Smoke, fire and cover are set before this check, so a machine without an animator
            // still shows them.
            if (animators.Get(machine).animator is not { } animator)
                continue;
            animator.SetFloat(Wear, 1 - health);
            animator.SetBool(IsBared, isBared);
        }
    }
}
