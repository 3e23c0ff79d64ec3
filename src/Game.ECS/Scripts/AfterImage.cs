/*
 * Leave records the parent's place and turn and switches the object on; OnEnable then dresses the
 * figure in the coat that OnUpdate fades until the object switches itself off.
 */
using Engine.Drawing;
using Engine.Figures;

namespace Game.ECS.Scripts;

/// <summary>A copy of its owner's figure that stays behind when the owner vanishes, and soon fades.</summary>
public sealed class AfterImage : Component, IFrameUpdate
{
    const float Lifetime = 1.8f;
    const float Thinness = 0.75f;

    readonly Coat coat = new();
    Vector3 place;
    Quaternion turn;
    float age;

    public void Leave()
    {
        (place, turn, age) = (Object.Parent!.Transform.Position, Object.Parent.Transform.Rotation, 0);
        Object.Active = true;
    }

    public void OnUpdate(float deltaTime)
    {
        age += deltaTime;
        // Fades evenly: after 0.9 of 1.8 seconds, 0.75 has become 0.375.
        coat.Opacity = Thinness * (1 - age / Lifetime);
        // The object is its owner's child and would move along, so it is put back each frame.
        Transform.Place(place, turn);
        if (age >= Lifetime)
            Object.Active = false;
    }

    protected override void OnEnable()
    {
        coat.Opacity = Thinness;
        Object.Get<Figure>()?.Coat = coat;
    }
}
