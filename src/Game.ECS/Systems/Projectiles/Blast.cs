using Engine.Physics;
using Game.ECS.Scripts;

namespace Game.ECS.Systems.Projectiles;

/// <summary>Finds who stands in an explosion.</summary>
public sealed class Blast
{
    const int MostColliders = 32;

    readonly Collider[] colliders = new Collider[MostColliders];
    readonly Victim[] victims = new Victim[MostColliders];

    /// <summary>Lists each victim once, with the place of the first hit box that was found. The result is valid until the next call.</summary>
    public ReadOnlySpan<Victim> Catch(PhysicsWorld physics, Vector3 centre, float radius, LayerMask mask)
    {
        var touched = colliders.AsSpan(0, physics.OverlapSphere(centre, radius, mask, colliders));
        var count = 0;
        foreach (var collider in touched)
            if (HitBox.TryGetEntity(collider, out var entity, out _) && !IsAmong(entity, count))
                victims[count++] = new Victim(entity, collider.Transform.Position);
        touched.Clear();
        return victims.AsSpan(0, count);
    }

    bool IsAmong(Entity entity, int count)
    {
        foreach (ref readonly var victim in victims.AsSpan(0, count))
            if (victim.Entity == entity)
                return true;
        return false;
    }

    public readonly record struct Victim(Entity Entity, Vector3 Position);
}
