using Game.ECS.Components.Projectiles;
using Game.ECS.Systems.Camera;

namespace Game.ECS.Systems.Projectiles;

/// <summary>Lets the camera go of a projectile that has come far enough.</summary>
public sealed class ProjectileCameraFocusSystem : SystemBase
{
    [Inject] readonly FocusCameraSystem focusCamera;
    [Inject] readonly ComponentStore<ProjectileComponent> projectiles;
    [Inject] readonly ComponentStore<ProjectileCameraFocusMarker> markers;

    Filter watched;

    public override void OnAwake() => watched = World.Filter.With<ProjectileComponent>().With<ProjectileCameraFocusMarker>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var projectile in watched)
        {
            if (projectiles.Get(projectile).travel <= markers.Get(projectile).focusTravel)
                continue;
            markers.Remove(projectile);
            focusCamera.Unfocus(projectile);
        }
    }

    /// <summary>Those with which the camera wants to go.</summary>
    public Entity[] GetProjectiles() => [.. watched];
}
