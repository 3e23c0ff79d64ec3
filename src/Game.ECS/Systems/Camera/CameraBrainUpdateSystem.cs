using Engine.Hosting;
using Game.ECS.Components.Camera;

namespace Game.ECS.Systems.Camera;

/// <summary>Moves the real camera once everything else has moved, and before the views that follow the world are placed.</summary>
public sealed class CameraBrainUpdateSystem : SystemBase, ILateSystem
{
    [Inject] readonly Clock clock;
    [Inject] readonly ComponentStore<CameraBrainComponent> brains;

    Filter Cameras => World.Filter.With<CameraBrainComponent>().Build();

    /// <summary>Lets the cameras go on while the game is paused.</summary>
    public void SetAutoUpdate(bool enabled)
    {
        foreach (var entity in Cameras)
            brains.Get(entity).brain.UpdatesItself = enabled;
    }

    public override void OnUpdate(float deltaTime)
    {
        // The camera answers the player's hand, and slow motion doesn't slow that.
        var seconds = clock.IsPaused ? 0 : clock.UnscaledDeltaTime;
        foreach (var entity in Cameras)
            brains.Get(entity).brain.Update(seconds);
    }
}
