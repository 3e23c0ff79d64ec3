using Game.ECS.Components.Abilities;
using Game.ECS.Components.Heroes;

namespace Game.ECS.Systems.Camera;

/// Gives the aim camera the lens of the hero's sight, and changes it in the second half of a cast that asks for it.
public sealed class HeroSkillCastZoomSystem : SystemBase
{
    // Casts name their change in degrees of a lens this wide. A longer one changes by the same share.
    const float COVER_FOV = 65;

    const float EaseRate = 14;

    [Inject] readonly ComponentStore<HeroCameraComponent> cameras;
    [Inject] readonly ComponentStore<AbilityOwnerCastMarker> casts;
    [Inject] readonly ComponentStore<AbilityComponent> abilities;

    Filter squad;

    public override void OnAwake() => squad = World.Filter.With<HeroComponent>().With<HeroCameraComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var hero in squad)
        {
            ref readonly var camera = ref cameras.Get(hero);
            var wanted = camera.autoAimCamera.FieldOfView * (1 + AdditionalFieldOfView(hero) / COVER_FOV);
            camera.aimCamera.FieldOfView = float.Lerp(camera.aimCamera.FieldOfView, wanted, Smoothing.ShareAtRate(EaseRate, deltaTime));
        }
    }

    float AdditionalFieldOfView(Entity hero)
    {
        if (!abilities.TryGet(casts.Get(hero).ownerCastAbility, out var ability))
            return 0;
        return ability.model.Cast.additionalFov * Math.Clamp((ability.model.CastProgress - 0.5f) * 3, 0, 1);
    }
}
