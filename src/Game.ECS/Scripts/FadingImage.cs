using Engine.Drawing;
using Engine.Figures;

namespace Game.ECS.Scripts;

/// A figure that is only a picture in the hot air, and soon gone.
public sealed class FadingImage : Component, IFrameUpdate
{
    const float Thinness = 0.75f;

    readonly Coat coat = new();
    float age;

    public float seconds = 1;

    public void OnUpdate(float deltaTime)
    {
        age += deltaTime;
        coat.Opacity = Thinness * Math.Clamp(1 - age / seconds, 0, 1);
    }

    protected override void OnEnable()
    {
        (age, coat.Opacity) = (0, Thinness);
        Object.Get<Figure>()?.Coat = coat;
    }
}
