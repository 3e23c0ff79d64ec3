namespace Engine.Effects;

/// <summary>The outline and shading of a particle. The texture holds one picture for each, in this order.</summary>
public enum ParticleForm
{
    /// <summary>Light that fades outwards.</summary>
    Glow,

    /// <summary>The jagged star of a muzzle flash.</summary>
    Star,

    /// <summary>A round lump of smoke or fire, lit from above.</summary>
    Puff,

    /// <summary>A wide, uneven lump of smoke or dust.</summary>
    Cloud,

    /// <summary>A thin circle, soft on its inner side.</summary>
    Ring,

    /// <summary>A drop of light whose tip is on the right.</summary>
    Streak,

    /// <summary>A ray that is equally strong along its whole length.</summary>
    Beam,

    /// <summary>A small stone.</summary>
    Chunk,

    /// <summary>A flat strip of paper, wood or brass.</summary>
    Strip,

    /// <summary>A medic's cross.</summary>
    Cross,

    /// <summary>An arrowhead that points up.</summary>
    Arrow,

    /// <summary>A spark with four long points.</summary>
    Twinkle,

    /// <summary>A crooked flash of lightning.</summary>
    Bolt,

    /// <summary>A piece of honeycomb.</summary>
    Hexagon,

    /// <summary>A tongue of fire.</summary>
    Flame,

    /// <summary>A gear wheel.</summary>
    Gear,
}
