using Game.ECS.Components.Input;

namespace Game.ECS.Systems.Input;

/// <summary>Takes the control of the squad from the player while a flow shows something. Heroes who join later are not blocked.</summary>
public sealed class InputBlockSystem : SystemBase
{
    [Inject] readonly ComponentStore<InputBlockedMarker> blocks;

    // Flows can be nested, and only the end of the outermost gives the control back.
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

    // The flow that ends a battle blocks the input and never unblocks it.
    public override void Dispose() => depth = 0;
}
