/*
 * Blends the figure's tint from white to the effect's colour as progress goes from 0 to 1.
 */
using Engine.Drawing;
using Game.ECS.Components.Effects;
using Game.ECS.Scripts;

namespace Game.ECS.Systems.Effects;

/// <summary>Colours a whole figure.</summary>
public sealed class SkinMaterialEffectSystem : FigureEffectSystem<SkinEffect>
{
    protected override ref Fading<SkinEffect> Select(ref SkinMeshRendererComponent renderer) => ref renderer.skin;

    protected override void Show(in SkinMeshRendererComponent renderer, SkinEffect effect, float progress)
    {
        renderer.figure.Tint = Colour.Lerp(Colour.White, effect.color, progress);
        // An effect can hide the outline until its progress is back at 0; figures without one
        // never gain it.
        renderer.figure.Outlined = renderer.isOutlined && !(effect.disableOutline && progress > 0);
    }
}
