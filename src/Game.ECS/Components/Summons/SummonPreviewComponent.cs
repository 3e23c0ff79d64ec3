using Engine.Animation;
using Engine.Effects;
using Game.Domain.Summons;

namespace Game.ECS.Components.Summons;

/// <summary>Nothing in this game uses it. The box of a summon, which <see cref="Systems.Summons.SummonPreviewSystem"/> lets the player pull open.</summary>
public struct SummonPreviewComponent
{
    public SummonModel model;
    public Particles openParticle;
    public Timeline prepareSequencer;

    /// <summary>Seconds until it can be opened.</summary>
    public float appearDelay;

    /// <summary>Seconds until it is gone, once it is open.</summary>
    public float exitDelay;

    /// <summary>From 0 to 1.</summary>
    public float openingProgress;

    public bool prepareStarted;
    public bool exitStarted;

    /// <summary>Whether its light has come out since it was last shut.</summary>
    public bool isTransition;

    /// <summary>After a tap it opens by itself.</summary>
    public bool tapAutoFinish;
}

/// <summary>Nothing in this game uses it. The box is being opened.</summary>
public struct SummonPreviewOpenMarker;

/// <summary>Nothing in this game uses it. The box is on its way out.</summary>
public struct SummonPreviewExitMarker;
