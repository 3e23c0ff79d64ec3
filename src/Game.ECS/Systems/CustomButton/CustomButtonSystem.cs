using Engine.Hosting;
using Game.ECS.Components.CustomButton;

namespace Game.ECS.Systems.CustomButton;

/// <summary>Repeats what held buttons do, faster and faster, in real time.</summary>
public sealed class CustomButtonSystem : SystemBase
{
    const float ShortestCooldown = 0.1f;

    [Inject] readonly Clock clock;
    [Inject] readonly ComponentStore<HoldButtonMarker> buttons;

    // A filter would not know of a button that was pressed in this very frame.
    readonly Dictionary<string, Entity> heldByKey = [];
    Filter held;

    /// <summary>The first repetition comes in the next frame. A button that is held already goes on as it was.</summary>
    public void Hold(Action action, string buttonKey, float cooldownAmount, float cooldownStep)
    {
        if (heldByKey.ContainsKey(buttonKey))
            return;
        buttons.Set(heldByKey[buttonKey] = World.CreateEntity(),
            new HoldButtonMarker { invokableAction = action, cooldownAmount = cooldownAmount, cooldownStep = cooldownStep });
    }

    public void Release(string buttonKey)
    {
        if (heldByKey.Remove(buttonKey, out var entity))
            World.Dispose(entity);
    }

    public override void OnAwake() => held = World.Filter.With<HoldButtonMarker>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in held)
            if (World.IsLive(entity))
                Repeat(ref buttons.Get(entity));
    }

    public override void Dispose()
    {
        foreach (var entity in heldByKey.Values)
            World.Dispose(entity);
        heldByKey.Clear();
    }

    void Repeat(ref HoldButtonMarker button)
    {
        button.timer -= clock.UnscaledDeltaTime;
        if (button.timer > 0)
            return;
        button.timer = button.cooldownAmount;
        button.cooldownAmount = MathF.Max(button.cooldownAmount - button.cooldownStep, ShortestCooldown);
        button.invokableAction();
    }
}
