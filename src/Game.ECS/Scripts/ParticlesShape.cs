using Engine.Effects;
using Engine.Figures;

namespace Game.ECS.Scripts;

/// <summary>Lets the particles of an effect start from the surface of the body that it is shown on. Without a body they start where the effect itself says.</summary>
public sealed class ParticlesShape : Component
{
    public Particles[] particles = [];

    public void SetBody(Figure? body)
    {
        foreach (var effect in particles)
            effect.Source = body;
    }
}
