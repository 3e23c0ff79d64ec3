/*
 * Sets a new random target frame rate at every update while the testers' property is on.
 */
using Engine.Hosting;
using Velmora.Ecs;
using Velmora.GameProperties;

namespace Velmora.Modules.FrameRate;

sealed class FrameRateJitterSystem(GamePropertiesModel properties, IGameScreen screen) : SystemBase
{
    const int Slowest = 20;
    /// <summary>
    /// Next excludes its upper bound, so the drawn rates run from 20 to 59.
    /// </summary>
    const int Full = 60;

    public override void OnUpdate(float deltaTime)
    {
        if (properties.Get(FrameRateJitterGameProperties.FpsJitterEnabled))
            screen.TargetFrameRate = RandomUtils.Source.Next(Slowest, Full);
    }
}
