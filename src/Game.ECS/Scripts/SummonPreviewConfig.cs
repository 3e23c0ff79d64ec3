using Engine.Animation;
using Engine.Effects;

namespace Game.ECS.Scripts;

/// What happens around the box of a summon.
public sealed class SummonPreviewConfig : Component
{
    /// Plays when the lid begins to move.
    public Particles openParticle;

    /// Plays when the box is open, before it leaves.
    public Timeline prepareSequence;
}
