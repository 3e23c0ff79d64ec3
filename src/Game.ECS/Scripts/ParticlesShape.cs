using Engine.Effects;
using Engine.Figures;

namespace Game.ECS.Scripts;

/// <summary>Lets the particles of an effect come off the body on which it is shown, whatever that looks like. Without one they keep to the rooms of their sprays.</summary>
public sealed class ParticlesShape : Component
{
    public Particles[] particles = [];

    public void SetBody(Figure? body)
    {
        foreach (var effect in particles)
            effect.Source = body;
    }
}
