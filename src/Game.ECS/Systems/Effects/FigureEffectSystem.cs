using Game.ECS.Components.Common;
using Game.ECS.Components.Effects;
using Game.ECS.Scripts;

namespace Game.ECS.Systems.Effects;

/// <summary>Fades a look in while an effect that brings it is on a figure, and out when the last such effect has gone. Of several the newest is seen.</summary>
public abstract class FigureEffectSystem<TEffect> : SystemBase where TEffect : FigureEffect
{
    const float FADE_SPEED = 3;

    [Inject] protected readonly ComponentStore<TimedEffectComponent> timedEffects;
    [Inject] protected readonly ComponentStore<GameObjectComponent> gameObjects;
    [Inject] protected readonly ComponentStore<SkinMeshRendererComponent> renderers;

    Filter effects;
    Filter figures;

    /// <summary>The seconds since the scene began.</summary>
    protected float Time { get; private set; }

    public sealed override void OnAwake()
    {
        effects = World.Filter.With<TimedEffectComponent>().With<GameObjectComponent>().Build();
        figures = World.Filter.With<SkinMeshRendererComponent>().Build();
        Time = 0;
    }

    public sealed override void OnUpdate(float deltaTime)
    {
        Time += deltaTime;
        foreach (var entity in effects)
        {
            var target = timedEffects.Get(entity).targetEntity;
            if (renderers.Has(target) && gameObjects.Get(entity).gameObject.TryGet<TEffect>(out var effect))
                Select(ref renderers.Get(target)).wanted = effect;
        }
        foreach (var entity in figures)
            Fade(ref renderers.Get(entity), deltaTime);
    }

    protected abstract ref Fading<TEffect> Select(ref SkinMeshRendererComponent renderer);

    /// <summary>At progress 0 the figure must look as if the effect had never been.</summary>
    protected abstract void Show(in SkinMeshRendererComponent renderer, TEffect effect, float progress);

    void Fade(ref SkinMeshRendererComponent renderer, float deltaTime)
    {
        ref var fading = ref Select(ref renderer);
        if ((fading.wanted ?? fading.shown) is not { } effect)
            return;
        fading.progress = Math.Clamp(fading.progress + (fading.wanted?.activationSpeed ?? -FADE_SPEED) * deltaTime, 0, 1);
        Show(renderer, effect, fading.progress);
        (fading.wanted, fading.shown) = (null, fading.progress > 0 ? effect : null);
    }
}
