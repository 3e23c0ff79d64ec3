using Engine.Cameras;

namespace Game.ECS.Scripts;

/// <summary>Something that leaves a hero, flies a route over the street and comes back: a drone, a falcon.</summary>
public sealed class Sortie : Component, ILateFrameUpdate
{
    // The share of the time that it takes to get onto the route, and off it again.
    const float Approach = 0.18f;
    const float TurnSpeed = 9;

    /// <summary>Its points are those of the street, wherever the hero stands or looks.</summary>
    public CameraPath route;

    public Transform flyer;

    /// <summary>Where on the hero it starts and lands.</summary>
    public Vector3 perch;

    public float seconds = 3;

    float progress;
    Vector3 place;
    Quaternion heading;

    public void OnLateUpdate(float deltaTime)
    {
        progress = MathF.Min(1, progress + deltaTime / seconds);
        route.Transform.Place(Vector3.Zero, Quaternion.Identity);
        var away = MathF.Min(1, MathF.Min(progress, 1 - progress) / Approach);
        var next = Vector3.Lerp(Transform.Point(perch), route.At(progress * route.End), away * away * (3 - 2 * away));
        if (next != place)
        {
            var ahead = Quaternion.CreateFromYawPitchRoll(MathF.Atan2(next.X - place.X, next.Z - place.Z), 0, 0);
            heading = Quaternion.Slerp(heading, ahead, Smoothing.ShareAtRate(TurnSpeed, deltaTime));
        }
        place = next;
        flyer.Place(place, heading);
        flyer.LocalScale = new Vector3(0.3f + 0.7f * away); // folded while it is on the hero
    }

    protected override void OnEnable() => (progress, place, heading) = (0, Transform.Point(perch), Transform.Rotation);
}
