using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Velmora.GameProperties;

namespace Game.ECS.Systems.Heroes;

/// <summary>In low quality the look over the shoulder shows only the hero whom the player steers, and during a switch the one before.
/// The view from cover frames the whole row, so nobody may be missing from it.</summary>
public sealed class HeroVisibilitySystem : SystemBase
{
    [Inject] readonly ComponentStore<HeroCameraComponent> cameras;
    [Inject] readonly ComponentStore<HeroVisibleMarker> visible;
    [Inject] readonly ComponentStore<HeroSelectedMarker> selected;
    [Inject] readonly ComponentStore<HeroActiveMarker> active;
    [Inject] readonly ComponentStore<SkinCullingComponent> cullings;
    [Inject] readonly ComponentStore<OwnerHeroComponent> owners;
    [Inject] readonly GamePropertiesModel properties;

    Filter squad;
    Filter skins;
    Filter steeredAndAiming;

    public override void OnAwake()
    {
        squad = World.Filter.With<HeroComponent>().Build();
        skins = World.Filter.With<SkinCullingComponent>().With<OwnerHeroComponent>().Build();
        steeredAndAiming = World.Filter.With<HeroSelectedMarker>().With<AimingMarker>().With<HeroCameraComponent>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        var showsAll = properties.Get(SettingsGameProperties.HighQuality) || !LooksOverShoulder();
        foreach (var hero in squad)
            if (showsAll || (selected.Has(hero) && active.Has(hero)))
                visible.Add(hero);
            else if (!selected.Has(hero) && !active.Has(hero))
                visible.Remove(hero);

        foreach (var skin in skins)
            if (owners.Get(skin).entity is var owner && squad.Contains(owner))
                cullings.Get(skin).visualObject.Active = visible.Has(owner);
    }

    // A hero who was firing when the player took over has risen too, but the camera stays behind the row.
    bool LooksOverShoulder()
    {
        foreach (var hero in steeredAndAiming)
            if (cameras.Get(hero) is var camera && camera.aimCamera.Priority > camera.coverCamera.Priority)
                return true;
        return false;
    }
}
