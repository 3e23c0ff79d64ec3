using Game.ECS.Components.Abilities;
using Game.ECS.Events.Weapons;

namespace Game.ECS.Systems.Abilities;

/// <summary>Abilities that change shots and do nothing else. They are never cast, so they know no cooldown.</summary>
public sealed class AbilityReactModifyShotSystem : AbilityReactionSystem<AbilityReact.ModifyShot, WeaponShotEvent>
{
    [Inject] readonly AbilityExecuteSystem executeSystem;

    protected override Entity GetSubject(in WeaponShotEvent shot) => World.IsLive(shot.ProjectileEntityId) ? shot.WeaponEntityId : Entity.Invalid;

    protected override void React(ref AbilityComponent ability, in WeaponShotEvent shot)
    {
        if (RandomUtils.Roll(ability.model.ReactModifyShotChance))
            executeSystem.ExecuteModifyProjectile(ability, shot.ProjectileEntityId);
    }
}
