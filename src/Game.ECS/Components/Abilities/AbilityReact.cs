/*
 * Names the triggers of abilities as empty structs. They hold no data, so a marker can tell only
 * by its presence; details such as the entity reacted to need a place elsewhere, as in
 * AbilityComponent.
 */
namespace Game.ECS.Components.Abilities;

/// <summary>The markers that say what an ability reacts to.</summary>
public static class AbilityReact
{
    public struct OnShot;
    public struct ModifyShot;
    public struct OnShotHit;
    public struct OnOutOfAmmo;
    public struct OnHeroDamage;
    public struct OnCooldown;
    public struct OnLethalDamage;
    public struct OnActiveCast;
    public struct OnDeath;
    public struct OnBarricadeDestroyed;
    public struct OnBarricadeRepaired;
    public struct OnBouncesCount;
    public struct OnBuffExpired;
    public struct OnFinishEffect;
    public struct OnProjectileDestroyed;
    public struct OnUnitDeath;
    public struct OnUnitJumpFinish;
}
