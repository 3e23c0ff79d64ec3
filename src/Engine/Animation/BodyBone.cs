namespace Engine.Animation;

/// <summary>The bones of a body that stands on two legs, in the order in which its skeleton has them.</summary>
public enum BodyBone
{
#pragma warning disable CS1591 // The names say it all.
    Hips, Spine, Chest, Head,
    RightArm, RightFore, RightHand,
    LeftArm, LeftFore, LeftHand,
    RightLeg, RightShin, RightFoot,
    LeftLeg, LeftShin, LeftFoot,
    Weapon,
#pragma warning restore CS1591
}
