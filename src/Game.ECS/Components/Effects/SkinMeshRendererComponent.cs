using Engine.Drawing;
using Engine.Figures;
using Game.ECS.Scripts;

namespace Game.ECS.Components.Effects;

/// <summary>A figure that effects may light up and colour: an enemy, a hero's body, a weapon.</summary>
public struct SkinMeshRendererComponent
{
    public Figure figure;

    /// <summary>Whether the figure is drawn with an outline while no effect takes it away.</summary>
    public bool isOutlined;

    public Coat coat;
    public Fading<OutlineEffect> outline;
    public Fading<SkinEffect> skin;
}

/// <summary>Figures come from a pool, so each use begins without the effects of the last one.</summary>
public sealed class SkinMeshRendererProvider : Provider<SkinMeshRendererComponent>
{
    protected override void OnInitialised()
    {
        if (Value.figure == null)
            (Value.figure, Value.isOutlined) = (Object.Get<Figure>()!, Object.Get<Figure>()!.Outlined);
        var figure = Value.figure;
        var coat = figure.Coat = Value.coat ??= new Coat();
        (figure.Tint, figure.Flash, figure.Outlined) = (Colour.White, 0, Value.isOutlined);
        (coat.Opacity, coat.GlowStrength, coat.Line) = (1, 0, null);
    }
}

/// <summary>The effect that a figure shows. It is kept after its end, until it has faded.</summary>
public struct Fading<TEffect> where TEffect : FigureEffect
{
    /// <summary>The newest effect that is on the figure in this frame.</summary>
    public TEffect? wanted;

    public TEffect? shown;

    /// <summary>From 0 to 1.</summary>
    public float progress;
}
