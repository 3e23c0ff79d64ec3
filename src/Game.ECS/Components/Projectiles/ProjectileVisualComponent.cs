namespace Game.ECS.Components.Projectiles;

/// <summary>The part of a projectile that is gone the moment it arrives. Its trail may still catch up.</summary>
public struct ProjectileVisualComponent
{
    public SceneObject visualObject;
}

public sealed class ProjectileVisualProvider : Provider<ProjectileVisualComponent>;
