/*
 * Holds what accompanies a unit's jump: an effect object, slam particles with their count, and a
 * camera shake.
 */
using Engine.Effects;

namespace Game.ECS.Components.Units;

public struct UnitJumpEffectComponent
{
    public SceneObject effect;
    public Particles slamParticle;
    public int slamParticlesCount;
    public float cameraShakeAmplitude;
    public float cameraShakeDuration;
}

public sealed class UnitJumpEffectProvider : Provider<UnitJumpEffectComponent>;
