/*
 * Writes the effect to the figure's coat: the glow's strength and the line follow the progress,
 * while the glow's power swings around its base value with a sine of the time.
 */
using Game.ECS.Components.Effects;
using Game.ECS.Scripts;

namespace Game.ECS.Systems.Effects;

/// <summary>Lets the edges of a figure glow and pulse.</summary>
public sealed class OutlineEffectSystem : FigureEffectSystem<OutlineEffect>
{
    protected override ref Fading<OutlineEffect> Select(ref SkinMeshRendererComponent renderer) => ref renderer.outline;

    protected override void Show(in SkinMeshRendererComponent renderer, OutlineEffect effect, float progress)
    {
        var coat = renderer.coat;
        coat.Glow = effect.color;
        coat.GlowStrength = effect.strength * progress;
        coat.GlowPower = effect.power + effect.powerSineOffset * MathF.Sin(Time * effect.powerSineSpeed);
        // At progress 0 the line is taken off altogether.
        coat.Line = progress > 0 ? effect.color.Shade(progress) : null;
    }
}
