using Engine.Drawing;
using Engine.Figures;
using Game.ECS.Scripts;

namespace Game.ECS.Components.Effects;

/// A figure that effects may light up and colour: an enemy, a hero's body, a weapon.
public struct SkinMeshRendererComponent
{
    public Figure figure;
    public Coat coat;
    public Fading<OutlineEffect> outline;
    public Fading<SkinEffect> skin;
}

/// Figures are used again, so each life begins without what the last one wore.
public sealed class SkinMeshRendererProvider : Provider<SkinMeshRendererComponent>
{
    protected override void OnInitialised()
    {
        var figure = Value.figure ??= Object.Get<Figure>()!;
        var coat = figure.Coat = Value.coat ??= new Coat();
        (figure.Tint, figure.Flash) = (Colour.White, 0);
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
