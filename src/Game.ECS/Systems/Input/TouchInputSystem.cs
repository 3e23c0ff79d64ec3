using Engine.Hosting;
using Engine.Reactive;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Input;
using Game.ECS.Events.Input;

namespace Game.ECS.Systems.Input;

/// <summary>Collects what the player does in the touch zone, and hands it once a frame to everyone who takes input. All ways are in the units of the interface.</summary>
public sealed class TouchInputSystem : SystemBase
{
    const float LeastMoveSquared = 0.01f;

    [Inject] readonly Clock clock;
    [Inject] readonly ComponentStore<InputComponent> inputs;
    [Inject] readonly ComponentStore<InputPreviewComponent> previewInputs;
    [Inject] readonly ComponentStore<InputActivateMarker> activations;
    [Inject] readonly ComponentStore<InputReleaseMarker> releases;
    [Inject] readonly EventChannel<InputDoubleClickEvent> doubleClicks;

    readonly Atom<bool> isHolding = new(false);

    Filter steered;
    Filter previews;
    bool isUp;
    Vector3 touchDelta;
    Vector2? press;

    public bool IsHolding => isHolding.Value;

    /// <summary>Where the mouse is over the street while its button is up.</summary>
    public Vector2? Hover { get; private set; }

    public void OnTouchStart() => (isHolding.Value, press) = (true, Hover);

    /// <summary>A fast mouse reports several moves in one frame. What it does during a pause must not move the aim afterwards.</summary>
    public void OnTouchMove(Vector2 delta)
    {
        if (!clock.IsPaused)
            touchDelta += new Vector3(delta, 0);
    }

    public void OnTouchDrop() => (isHolding.Value, isUp, touchDelta) = (false, true, Vector3.Zero);

    /// <summary>The player did not let go, so no shot that waits for that may leave.</summary>
    public void OnTouchLost() => (isHolding.Value, touchDelta) = (false, Vector3.Zero);

    public void OnTouchHover(Vector2? position) => Hover = position;

    /// <summary>Where the mouse was pressed since somebody asked last. Even the shortest click aims.</summary>
    public bool TryTakePress(out Vector2 position)
    {
        position = press.GetValueOrDefault();
        var isNew = press != null;
        press = null;
        return isNew;
    }

    public void OnTouchDouble(Vector2 position) => doubleClicks.NextFrame(new InputDoubleClickEvent(position));

    public override void OnAwake()
    {
        steered = World.Filter.With<InputComponent>().Without<InputBlockedMarker>().Without<AbilityOwnerCastMarker>().Build();
        previews = World.Filter.With<InputPreviewComponent>().Without<InputBlockedMarker>().Build();
        (isHolding.Value, isUp, touchDelta, press, Hover) = (false, false, Vector3.Zero, null, null);
    }

    public override void OnUpdate(float deltaTime)
    {
        var direction = touchDelta.LengthSquared() > LeastMoveSquared ? touchDelta : Vector3.Zero;
        foreach (var entity in steered)
        {
            inputs.Get(entity) = new InputComponent { direction = direction, isHolding = IsHolding };
            if (IsHolding)
                activations.Add(entity);
            if (isUp)
                releases.Add(entity);
        }
        foreach (var entity in previews)
            previewInputs.Get(entity).direction = direction;
        touchDelta -= direction;
        isUp = false;
    }
}
