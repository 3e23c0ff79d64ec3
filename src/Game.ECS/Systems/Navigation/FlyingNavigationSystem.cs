/*
 * Gives flyers a straight velocity towards their goal, or null once they are within the arrival
 * distance.
 */
using Game.ECS.Components.Navigation;

namespace Game.ECS.Systems.Navigation;

/// <summary>Flyers go straight, and slow down before their goal.</summary>
public sealed class FlyingNavigationSystem : NavigationSystem<FlyingAgentComponent>
{
    const float Arrival = 0.1f;

    protected override bool SetOut(Entity actor, Vector3 from, Vector3 to) => Vector3.Distance(from, to) > Arrival;

    protected override Vector3? Steer(Entity actor, Vector3 wayLeft, float speed)
    {
        var distance = wayLeft.Length();
        // At speed 4 the braking term is 0.16 + sqrt(distance): 1.16 at 1 metre, and no limit
        // beyond about 14.7.
        return distance > Arrival ? wayLeft / distance * MathF.Min(speed, speed * 0.04f + 0.5f * MathF.Sqrt(speed * distance)) : null;
    }
}
