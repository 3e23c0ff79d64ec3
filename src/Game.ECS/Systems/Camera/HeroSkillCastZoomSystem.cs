using Game.ECS.Components.Abilities;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Weapons;

namespace Game.ECS.Systems.Camera;

/// <summary>Gives the aim camera the lens of the hero's sight. It changes in the second half of a cast that asks for it, and grows longer while a sniper holds the breath.</summary>
public sealed class HeroSkillCastZoomSystem : SystemBase
{
    // The degrees in a cast's additional_fov are meant for a view this wide. A narrower one changes by the same percentage.
    const float COVER_FOV = 65;

    const float HeldBreath = -14;

    const float EaseRate = 14;

    [Inject] readonly ComponentStore<HeroCameraComponent> cameras;
    [Inject] readonly ComponentStore<AbilityOwnerCastMarker> casts;
    [Inject] readonly ComponentStore<AbilityComponent> abilities;
    [Inject] readonly ComponentStore<HeroAimOnToggleMarker> withScope;
    [Inject] readonly ComponentStore<WeaponComponent> weapons;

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
        if (withScope.Has(hero))
            return HeldBreath * weapons.Get(hero).charge;
        if (!abilities.TryGet(casts.Get(hero).ownerCastAbility, out var ability))
            return 0;
        return ability.model.Cast.additionalFov * Math.Clamp((ability.model.CastProgress - 0.5f) * 3, 0, 1);
    }
}
