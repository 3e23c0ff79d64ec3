/*
 * Tilts the root of each machine according to its velocity along its own forward and right axes.
 * The smoothed tilt is kept in the component from frame to frame, in degrees, while the yaw is
 * read from the root each time.
 */
using Game.ECS.Components.Common;
using Game.ECS.Components.Movement;

namespace Game.ECS.Systems.Movement;

/// <summary>Leans flying machines into their way.</summary>
public sealed class TiltingRotationSystem : SystemBase
{
    // Degrees for each metre a second.
    const float TILT_FORCE_X = 5;
    const float TILT_FORCE_Y = 5;

    /// <summary>
    /// Limits both axes, in degrees, before the smoothing.
    /// </summary>
    static readonly Vector2 Steepest = new(25);

    [Inject] readonly ComponentStore<TiltingRootComponent> tiltingRoots;
    [Inject] readonly ComponentStore<TransformComponent> transforms;
    [Inject] readonly ComponentStore<VelocityComponent> velocities;

    Filter machines;

    public override void OnAwake() => machines = World.Filter.With<TiltingRootComponent>().With<TransformComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var machine in machines)
        {
            ref var tilt = ref tiltingRoots.Get(machine);
            var (transform, velocity) = (transforms.Get(machine).transform, velocities.Get(machine).velocity);
            var pull = new Vector2(Vector3.Dot(transform.Forward, velocity) * TILT_FORCE_X, Vector3.Dot(transform.Right, velocity) * TILT_FORCE_Y);
            tilt.tilting = Vector2.Lerp(tilt.tilting, Vector2.Clamp(pull * transform.Forward.Z, -Steepest, Steepest), Smoothing.ShareAtRate(1, deltaTime));

            // The yaw is found from where the root's Z axis points and put back below, so that a
            // new tilt doesn't undo a turn of the root.
            var ahead = Vector3.Transform(Vector3.UnitZ, tilt.root.LocalRotation);
            var lean = Vector2.DegreesToRadians(tilt.tilting);
            tilt.root.LocalRotation = Quaternion.CreateFromYawPitchRoll(MathF.Atan2(ahead.X, ahead.Z), -lean.X, lean.Y);
        }
    }
}
