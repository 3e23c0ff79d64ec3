using Game.ECS.Components.Input;

namespace Game.ECS.Systems.Input;

/// <summary>Takes the squad out of the player's hands while a flow shows something. Whoever comes later is not blocked.</summary>
public sealed class InputBlockSystem : SystemBase
{
    [Inject] readonly ComponentStore<InputBlockedMarker> blocks;

    // Flows can lie within each other, and only the end of the outermost hands the squad back.
    int depth;

    Filter Steered => World.Filter.With<InputComponent>().Build();

    public void Block()
    {
        depth++;
        foreach (var entity in Steered)
            blocks.Add(entity);
    }

    public void Unblock()
    {
        depth = Math.Max(depth - 1, 0);
        if (depth > 0)
            return;
        foreach (var entity in Steered)
            blocks.Remove(entity);
    }

    public override void OnUpdate(float deltaTime) { }

    // The end of a battle is never unblocked.
    public override void Dispose() => depth = 0;
}
