using Engine.Animation;
using Engine.Effects;

namespace Game.ECS.Components.Abilities;

/// <summary>What an owner shows of itself when one of its abilities does damage: a hatch that opens, the smoke of a launch.</summary>
public struct AbilityOwnerEffectComponent
{
    public Timeline? onDamageAnimation;
    public Particles? onDamageParticle;
    public int onDamageParticlesCount;
}

public sealed class AbilityOwnerEffectProvider : Provider<AbilityOwnerEffectComponent>;
