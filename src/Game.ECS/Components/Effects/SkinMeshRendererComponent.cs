using Engine.Drawing;
using Engine.Figures;
using Game.ECS.Scripts;

namespace Game.ECS.Components.Effects;

/// A figure that effects may light up and colour: an enemy, a hero's body, a weapon.
public struct SkinMeshRendererComponent
{
    public Figure figure;

    /// Whether the figure is drawn with an outline while no effect takes it away.
    public bool isOutlined;

    public Coat coat;
    public Fading<OutlineEffect> outline;
    public Fading<SkinEffect> skin;
}

/// Figures are used again, so each life begins without what the last one wore.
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

/// The effect that a figure shows. It is kept after its end, until it has faded.
public struct Fading<TEffect> where TEffect : FigureEffect
{
    /// The newest effect that is on the figure in this frame.
    public TEffect? wanted;

    public TEffect? shown;

    /// From 0 to 1.
    public float progress;
}
