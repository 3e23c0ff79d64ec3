using Game.ECS.Components.Input;

namespace Game.ECS.Systems.Input;

/// Takes the squad out of the player's hands while a flow shows something. Whoever comes later is not blocked.
public sealed class InputBlockSystem : SystemBase
{
    [Inject] readonly ComponentStore<InputBlockedMarker> blocks;

    Filter Steered => World.Filter.With<InputComponent>().Build();

    public void Block()
    {
        foreach (var entity in Steered)
            blocks.Add(entity);
    }

    public void Unblock()
    {
        foreach (var entity in Steered)
            blocks.Remove(entity);
    }

    public override void OnUpdate(float deltaTime) { }
}
