/*
 * Resets the input value and removes the activation and release markers of each entity that takes
 * input, so it must run before the systems that write them in a frame.
 */
using Game.ECS.Components.Input;

namespace Game.ECS.Systems.Input;

/// <summary>Forgets the input of the last frame.</summary>
public sealed class PrepareInputSystem : SystemBase
{
    [Inject] readonly ComponentStore<InputComponent> inputs;
    [Inject] readonly ComponentStore<InputActivateMarker> activations;
    [Inject] readonly ComponentStore<InputReleaseMarker> releases;

    Filter steered;

    /// <summary>
    /// Blocked entities are included, so a block leaves no held input behind.
    /// </summary>
    public override void OnAwake() => steered = World.Filter.With<InputComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in steered)
        {
            inputs.Get(entity) = default;
            activations.Remove(entity);
            releases.Remove(entity);
        }
    }
}
