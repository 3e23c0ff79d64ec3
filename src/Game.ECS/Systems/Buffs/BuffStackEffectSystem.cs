/*
 * Switches the visual parts of a buff's effect on or off by comparing the buff's stacks with each
 * part's threshold: at 2 stacks, parts with thresholds 1 and 2 are on and one with 3 is off.
 */
using Game.ECS.Components.Buffs;

namespace Game.ECS.Systems.Buffs;

/// <summary>The look of a buff grows and shrinks with its stacks.</summary>
public sealed class BuffStackEffectSystem : SystemBase
{
    [Inject] readonly ComponentStore<BuffComponent> buffs;
    [Inject] readonly ComponentStore<BuffEffectComponent> buffEffects;
    [Inject] readonly ComponentStore<BuffStackEffectComponent> stackEffects;

    Filter growing;

    public override void OnAwake() => growing = World.Filter.With<BuffEffectComponent>().With<BuffStackEffectComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        // An effect whose buff is no longer found is skipped, so its parts keep their last state.
        foreach (var entity in growing)
            if (buffs.TryGet(buffEffects.Get(entity).buffEntity, out var buff))
                foreach (var part in stackEffects.Get(entity).effects)
                    part.visual.Active = buff.model.Stacks >= part.stack;
    }
}
