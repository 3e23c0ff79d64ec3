/*
 * Compares the travel of each marked projectile with its own limit and, once it is beyond that,
 * removes the marker and releases the camera, so that this happens once per marker.
 */
using Game.ECS.Components.Projectiles;
using Game.ECS.Systems.Camera;

namespace Game.ECS.Systems.Projectiles;

/// <summary>Ends the camera's focus on projectiles that have come far enough.</summary>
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
            // At exactly the limit the focus still holds.
            if (projectiles.Get(projectile).travel <= markers.Get(projectile).focusTravel)
                continue;
            // Without the marker the projectile is also gone from GetProjectiles.
            markers.Remove(projectile);
            focusCamera.Unfocus(projectile);
        }
    }

    /// <summary>The projectiles that the camera may follow.</summary>
    public Entity[] GetProjectiles() => [.. watched];
}
