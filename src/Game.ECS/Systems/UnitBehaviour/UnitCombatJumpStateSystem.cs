/*
 * Moves each unit in the JumpMidAir state from where it took off to the state's endPoint. The
 * processor runs InitState for units that enter the state and CleanupState for those that leave
 * it, so Process must come before the loop reads leaps. The loop advances progress01 from 0 to 1,
 * and at 1 FinishJump tells the state machine and reports the landing.
 */
using Game.ECS.Components.Movement;
using Game.ECS.Components.Units;
using Game.ECS.Events.Units;
using Game.ECS.Requests.Camera;

namespace Game.ECS.Systems.UnitBehaviour;

/// <summary>A jumper shoots up, hangs in the air long enough to be shot at, and slams down.</summary>
public sealed class UnitCombatJumpStateSystem : SystemBase
{
    const float JUMP_DURATION = 3;

    // Any higher and a leap from a roof would leave the picture.
    const float JumpHeight = 4;

    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitStates.Combat.JumpMidAir> jumps;
    [Inject] readonly ComponentStore<UnitJumpStateComponent> leaps;
    [Inject] readonly ComponentStore<PositionComponent> positions;
    [Inject] readonly ComponentStore<UnitJumpEffectComponent> effects;
    [Inject] readonly RequestChannel<CameraShakeRequest> shakes;
    [Inject] readonly EventChannel<UnitJumpFinishedEvent> landings;

    StateProcessor<UnitJumpStateComponent> processor;

    public override void OnAwake() => processor = new(World.Filter.With<UnitComponent>().With<UnitStates.Combat.JumpMidAir>().Build(), InitState, CleanupState);

    public override void OnUpdate(float deltaTime)
    {
        processor.Process();
        foreach (var entity in processor.Entities)
        {
            ref var leap = ref leaps.Get(entity);
            // Capped at exactly 1, which the comparison below relies on and which puts the unit
            // precisely on endPoint.
            var progress = leap.progress01 = MathF.Min(leap.progress01 + deltaTime / JUMP_DURATION, 1);
            // Covers most of the ground early: at progress 0.5 the unit is already 1 - 0.125 =
            // 0.875 of the way.
            var overGround = Vector3.Lerp(leap.startPoint, jumps.Get(entity).endPoint, 1 - MathF.Pow(1 - progress, 3));
            // The height comes on top of the straight line: 0 at both ends, 2 at progress 0.05 and
            // almost 4 at 0.5.
            positions.Get(entity).position = overGround + Vector3.UnitY * CalcJumpOffsetY(progress);
            if (progress == 1)
                FinishJump(entity);
        }
    }

    public override void Dispose() => processor.Dispose();

    UnitJumpStateComponent InitState(Entity entity)
    {
        var exhaust = effects.Has(entity) ? effects.Get(entity).effect : null;
        exhaust?.Active = true;
        return new() { startPoint = positions.Get(entity).position, exhaust = exhaust };
    }

    // Steep at both ends, flat between.
    static float CalcJumpOffsetY(float progress) => JumpHeight * (1 - MathF.Pow(2, -20 * MathF.Min(progress, 1 - progress)));

    void FinishJump(Entity entity)
    {
        units.Get(entity).stateMachine.FinishJump();
        // Sent before the effect check, so units without a jump effect report their landing too.
        landings.NextFrame(new(entity));
        if (!effects.TryGet(entity, out var effect))
            return;
        effect.slamParticle.Play();
        if (effect.cameraShakeAmplitude > 0)
            shakes.Publish(new(effect.cameraShakeAmplitude, effect.cameraShakeDuration));
    }

    // Also runs for a unit that is shot out of the air: its body falls from there.
    static void CleanupState(UnitJumpStateComponent leap) => leap.exhaust?.Active = false;

    struct UnitJumpStateComponent
    {
        public Vector3 startPoint;
        public float progress01;
        /// <summary>
        /// Kept in the state because cleanup gets the state alone, not the entity.
        /// </summary>
        public SceneObject? exhaust;
    }
}
