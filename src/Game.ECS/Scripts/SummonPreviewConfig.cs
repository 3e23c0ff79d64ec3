using Engine.Animation;
using Engine.Effects;

namespace Game.ECS.Scripts;

/// <summary>What happens around the box of a <see cref="Systems.Summons.SummonPreviewSystem"/>. Only the gallery shows it.</summary>
public sealed class SummonPreviewConfig : Component
{
    /// <summary>Plays when the lid begins to move.</summary>
    public Particles openParticle;

    /// <summary>Plays when the box is open, before it leaves.</summary>
    public Timeline prepareSequence;
}
