using Engine.Animation;
using Engine.Effects;
using Game.Domain.Summons;

namespace Game.ECS.Components.Summons;

/// The box of a summon, which the player pulls open.
public struct SummonPreviewComponent
{
    public SummonModel model;
    public Particles openParticle;
    public Timeline prepareSequencer;

    /// Seconds until it can be opened.
    public float appearDelay;

    /// Seconds until it is gone, once it is open.
    public float exitDelay;

    /// From 0 to 1.
    public float openingProgress;

    public bool prepareStarted;
    public bool exitStarted;

    /// Whether its light has come out since it was last shut.
    public bool isTransition;

    /// After a tap it opens by itself.
    public bool tapAutoFinish;
}

/// The box is being opened.
public struct SummonPreviewOpenMarker;

/// The box is on its way out.
public struct SummonPreviewExitMarker;
