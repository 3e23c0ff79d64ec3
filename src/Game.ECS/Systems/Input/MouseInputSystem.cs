/*
 * Reads the mouse as a single finger and turns its movement between frames into an aim direction
 * for the selected heroes. Releases and the always-aim property reach all unblocked entities with
 * input, selected or not. PrepareInputSystem clears the same components, so it must run earlier in
 * the frame.
 */
using Engine.Hosting;
using Game.Domain;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Input;
using Velmora.GameProperties;
using Velmora.Scripts;

namespace Game.ECS.Systems.Input;

/// <summary>Nothing in this game uses it. Lets the mouse aim for the played hero in scenes without a touch zone.
/// All scenes have one, which hands the mouse to <see cref="TouchInputSystem"/>.</summary>
public sealed class MouseInputSystem(GameHost host) : SystemBase
{
    [Inject] readonly GamePropertiesModel properties;
    [Inject] readonly ComponentStore<InputComponent> inputs;
    [Inject] readonly ComponentStore<InputActivateMarker> activations;
    [Inject] readonly ComponentStore<InputReleaseMarker> releases;

    readonly FingerInput mouse = new(host.Input);
    Vector2 previousMousePosition;
    Filter steered;
    Filter played;

    public override void OnAwake()
    {
        var all = World.Filter.With<InputComponent>().Without<InputBlockedMarker>();
        steered = all.Build();
        played = all.With<HeroSelectedMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        var state = mouse.GetFingerState(out var position);
        // The frame of the press counts as no movement, so the aim does not jump by the way from
        // the previous position.
        if (state is FingerState.Down or FingerState.Pressed)
            Aim(state == FingerState.Down ? Vector2.Zero : position - previousMousePosition);
        // Stored in every state, so that a press at 300 followed by 310 gives a movement of 10.
        previousMousePosition = position;

        var alwaysAims = properties.Get(GameProperties.Booleans.AlwaysAimCheat);
        foreach (var entity in steered)
        {
            if (state == FingerState.Up)
                releases.Add(entity);
            if (alwaysAims)
                activations.Add(entity);
        }
    }

    void Aim(Vector2 pixels)
    {
        // Pixels become units of the column: at a scale of 2, 10 pixels are 5 units.
        var way = new Vector3(pixels / new PortraitColumn(host.Screen.Size).Scale, 0);
        foreach (var hero in played)
        {
            inputs.Get(hero) = new InputComponent { direction = way, isHolding = true };
            activations.Add(hero);
        }
    }
}
