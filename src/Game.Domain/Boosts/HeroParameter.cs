/*
 * Names the numbers of a hero that boosts change. The member names matter as text too:
 * DescriptionArgs uses them as dictionary keys, so a rename changes the key that lookups by string
 * must pass.
 */
namespace Game.Domain.Boosts;

public enum HeroParameter
{
    HeroDamage,
    HeroMaxHealth,
    HeroDefence,
    HeroMaxAmmo,
    HeroReloadTime,
    HeroBarricadeMaxHealth,
    HeroResistPercent,
    HeroBarricadeResistPercent,
    HeroHealthRegenPercent,
    HeroExtraHealthRegenMul,
    HeroCoverRegenPercent,
    HeroDeflectPercent,
    HeroDeflectHealPercent,
    HeroInstantReloadChance,
    HeroReloadSpeedPercent,
    HeroExtraCriticalDamagePercent,
    HeroExtraCriticalDamageFromStealthPercent,
    HeroHealingDamagePercent,
    HeroLifeStealPercent,
    HeroBonusDamagePercent,
    HeroDamageTransferPercent,
    HeroOverHealToForcePercent,
    HeroCollectDamageToForcePercent,
}
