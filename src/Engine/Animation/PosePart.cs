namespace Engine.Animation;

/// <summary>What can be said about the pose of a body; texts use the same names with a small first letter. Places are metres, turns are degrees down, to the right and sideways.</summary>
public enum PosePart
{
    /// <summary>How far the hips are from where they rest.</summary>
    Hips,

    /// <summary>Turn of the hips.</summary>
    HipsTurn,

    /// <summary>Turn of the chest; the spine follows half-way.</summary>
    ChestTurn,

    /// <summary>Turn of the head.</summary>
    HeadTurn,

    /// <summary>How far the body follows its aim, from 0 to 1.</summary>
    Aim,

    /// <summary>Where the weapon's stock is, from the chest.</summary>
    Weapon,

    /// <summary>Turn of the weapon.</summary>
    WeaponTurn,

    /// <summary>Where the right hand is, from the chest, as far as it lets go of the weapon.</summary>
    RightHand,

    /// <summary>Where the left hand is, from the chest, as far as it lets go of the weapon.</summary>
    LeftHand,

    /// <summary>How far the right and the left hand let go, and how far the left one has gone from the barrel to the magazine.</summary>
    LetGo,

    /// <summary>How far the magazine is in the left hand instead of the weapon, and how far it is out of sight.</summary>
    Magazine,

    /// <summary>How far the right foot is from where it rests.</summary>
    RightFoot,

    /// <summary>Turn of the right foot.</summary>
    RightFootTurn,

    /// <summary>How far the left foot is from where it rests.</summary>
    LeftFoot,

    /// <summary>Turn of the left foot.</summary>
    LeftFootTurn,

    /// <summary>How far the feet walk instead of standing, the length of a step, and how high a foot is lifted.</summary>
    Walk,

    /// <summary>How far the whole body is from its place.</summary>
    Body,

    /// <summary>Turn of the whole body about its hips: falling, rolling.</summary>
    BodyTurn,
}
