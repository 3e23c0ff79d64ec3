/*
 * Sets animator parameters once for a gunner that comes into the filter, not in every update. The
 * processor calls TakeUpWeapon for it, which hands the animator and the weapon's animation type to
 * SetUp. SetUp is static and keeps no state, so other code can pose a body with it, too.
 */
using Engine.Animation;
using Game.Domain.Definitions;
using Game.ECS.Components.Common;
using Game.ECS.Components.Weapons;

namespace Game.ECS.Systems.Weapons;

/// <summary>Gives the gunners on the hub's map the pose that their weapon needs.</summary>
public sealed class WeaponGunnerAnimatorSystem : SystemBase
{
    static readonly int BodyType = Animator.Id(nameof(BodyType));
    static readonly int BodyValue = Animator.Id(nameof(BodyValue));
    static readonly int Variant = Animator.Id("Random");
    /// <summary>
    /// The ids of BodyValue1 to BodyValue4, so index 0 belongs to the name that ends in 1.
    /// </summary>
    static readonly int[] BodyValues = [.. Enumerable.Range(1, 4).Select(static number => Animator.Id($"{nameof(BodyValue)}{number}"))];

    [Inject] readonly ComponentStore<AnimatorComponent> animators;
    [Inject] readonly ComponentStore<WeaponComponent> weapons;

    StateProcessor<WeaponGunnerStateComponent> processor;

    public override void OnAwake() => processor = new(
        World.Filter.With<WeaponGunnerAnimatorComponent>().With<AnimatorComponent>().With<WeaponComponent>().Build(), TakeUpWeapon);

    public override void OnUpdate(float deltaTime) => processor.Process();

    public override void Dispose() => processor.Dispose();

    /// <summary>Sets how a body stands, flinches and falls. Without a weapon it only gets its way to fall.</summary>
    public static void SetUp(Animator animator, WeaponAnimationType? hold)
    {
        animator.SetInteger(Variant, RandomUtils.Source.Next(3));
        if (hold == null)
            return;
        // Counted from Rifle, which gives 0. The order of the enum's members therefore decides the
        // pose.
        var number = hold.Value - WeaponAnimationType.Rifle;
        animator.SetInteger(BodyType, number);
        animator.SetFloat(BodyValue, number);
        // Exactly one weight is 1 for a number from 0 to 3: number 2 sets BodyValue3 and clears
        // the others. The clearing matters when an animator was set up before.
        for (var i = 0; i < BodyValues.Length; i++)
            animator.SetFloat(BodyValues[i], i == number ? 1 : 0);
    }

    WeaponGunnerStateComponent TakeUpWeapon(Entity gunner)
    {
        SetUp(animators.Get(gunner).animator, weapons.Get(gunner).model.WeaponAnimationType);
        return default;
    }

    struct WeaponGunnerStateComponent;
}
