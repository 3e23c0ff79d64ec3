/*
 * Runs temporary cameras, each made from a prefab and tied to its target by a marker on the
 * camera's own entity. The markers are the state: with a target the camera follows, with only a
 * delay it lingers, and with neither its object is destroyed. Focus sets them, and LetGo removes
 * the target's marker when Unfocus asks for it or the target is no longer live.
 */
using Engine.Hosting;
using Game.ECS.Components.Camera;
using Game.ECS.Components.Movement;
using Velmora.Pools;

namespace Game.ECS.Systems.Camera;

/// <summary>Shows one thing for a while through a camera of its own, which goes with it and stays a moment where it ends.</summary>
public sealed class FocusCameraSystem : SystemBase, ILateSystem
{
    const float FollowRate = 50;

    [Inject] readonly PrefabCache prefabs;
    [Inject] readonly ComponentStore<FocusCameraComponent> cameras;
    [Inject] readonly ComponentStore<FocusCameraTargetMarker> targets;
    [Inject] readonly ComponentStore<FocusCameraDelayMarker> delays;
    [Inject] readonly ComponentStore<FocusCameraPositionComponent> points;
    [Inject] readonly ComponentStore<PositionComponent> positions;

    Filter placed;

    public override void OnAwake() => placed = World.Filter.With<FocusCameraComponent>().Build();

    /// <summary>The delay counts the seconds that the camera stays after it has lost its target.</summary>
    public bool Focus(Entity target, string template, float keepDelay)
    {
        if (!World.IsLive(target))
        {
            Log.Error("Invalid target");
            return false;
        }
        var made = GameObjectPool.Instantiate(prefabs.Get(template), positions.Get(target).position, Quaternion.Identity);
        var entity = made.Get<EntityProvider>()!.Entity;
        targets.Set(entity, new() { entity = target });
        // Without a delay the camera goes in the first update that finds it without a target.
        if (keepDelay > 0)
            delays.Set(entity, new() { focusDelay = keepDelay });
        ref readonly var camera = ref cameras.Get(entity);
        Shake(camera, camera.shakeAmplitudeGain);
        return true;
    }

    /// <summary>Also lets go of what is no longer there.</summary>
    public void Unfocus(Entity target)
    {
        foreach (var entity in placed)
            if (targets.TryGet(entity, out var seen) && (seen.entity == target || !World.IsLive(seen.entity)))
                LetGo(entity);
    }

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in placed)
        {
            // The target is checked first, so the delay doesn't run down while there is one.
            if (targets.TryGet(entity, out var target))
                Follow(entity, target.entity, deltaTime);
            else if (delays.Has(entity))
                Linger(entity, deltaTime);
            else
                GameObjectPool.Destroy(cameras.Get(entity).root.Object);
        }
    }

    void Follow(Entity entity, Entity target, float deltaTime)
    {
        if (!World.IsLive(target))
        {
            LetGo(entity);
            return;
        }
        ref var camera = ref cameras.Get(entity);
        camera.followTime += deltaTime;
        // The extra offset grows evenly: with an offsetTime of 2, a quarter of dynamicOffset is
        // added after 0.5 seconds and all of it from 2 seconds on. A time of zero leaves the
        // tracked offset untouched.
        if (camera.offsetTime > 0)
            camera.virtualCamera.Framing?.TrackedOffset = camera.initialOffset + camera.dynamicOffset * MathF.Min(camera.followTime / camera.offsetTime, 1);

        // A target with a point of its own dictates place and rotation without smoothing;
        // otherwise the camera glides after the position with no rotation.
        if (points.TryGet(target, out var point))
            camera.root.Place(point.root.Position, point.root.Rotation);
        else
            camera.root.Place(
                Vector3.Lerp(camera.root.Position, positions.Get(target).position, Smoothing.ShareAtRate(FollowRate, deltaTime)), Quaternion.Identity);
    }

    void LetGo(Entity entity)
    {
        targets.Remove(entity);
        Shake(cameras.Get(entity), 0);
    }

    void Linger(Entity entity, float deltaTime)
    {
        // The reference writes to the stored component. A delay of 0.5 in steps of 0.2 is removed
        // in the third update, and the fourth destroys the camera.
        ref var delay = ref delays.Get(entity).focusDelay;
        delay -= deltaTime;
        if (delay <= 0)
            delays.Remove(entity);
    }

    static void Shake(in FocusCameraComponent camera, float amplitude) => camera.virtualCamera.Noise?.Amplitude = amplitude;
}
