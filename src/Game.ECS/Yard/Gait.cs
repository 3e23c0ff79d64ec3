using Engine.Navigation;

namespace Game.ECS.Yard;

/// Swings the arms and legs of a simple figure as fast as it walks.
public sealed class Gait : Component, IFrameUpdate
{
    // Metres from one step of a foot to its next.
    const float Stride = 1.3f;
    const float WidestSwing = 32;

    static readonly (string Limb, float Side)[] Limbs = [("Left Leg", 1), ("Right Leg", -1), ("Body/Left Arm", -0.8f), ("Body/Right Arm", 0.8f)];

    readonly Transform[] limbs = new Transform[Limbs.Length];
    NavigationAgent agent = null!;
    float walked;
    float swing;

    public void OnUpdate(float deltaTime)
    {
        var speed = agent.Velocity.Length();
        walked += speed * deltaTime;
        swing += (Math.Min(speed / agent.Speed, 1) - swing) * Math.Min(deltaTime * 10, 1);
        var phase = MathF.Sin(walked / Stride * MathF.Tau);
        for (var i = 0; i < limbs.Length; i++)
            limbs[i].LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, float.DegreesToRadians(WidestSwing) * phase * swing * Limbs[i].Side);
    }

    protected override void OnAwake()
    {
        agent = Object.Get<NavigationAgent>()!;
        for (var i = 0; i < limbs.Length; i++)
            limbs[i] = Object.Find(Limbs[i].Limb)!.Transform;
    }
}
