/*
 * Plays an effect where the player double-clicked. The base class calls PlayNew on update, and
 * withdraws the effect once its data is marked as played.
 */
using Engine.Reactive;
using Game.Domain;
using Game.ECS.DynamicData;
using Game.ECS.Events.Input;

namespace Game.ECS.Systems.WorldView;

/// <summary>Answers a double tap with a ring where it was.</summary>
public sealed class ScreenEffectUiDynamicDataSystem : OneShotDynamicDataSystem<ScreenEffectUiDynamicData>
{
    [Inject] readonly EventChannel<InputDoubleClickEvent> doubleClicks;

    protected override int UsualCount => 2;

    protected override ScreenEffectUiDynamicData Create(Lifetime lifetime) => new(lifetime);

    protected override void PlayNew(float deltaTime)
    {
        // One effect per update at most: further clicks in the channel are ignored, and an empty
        // channel publishes nothing.
        if (doubleClicks.Current is not [var click, ..])
            return;
        var effect = Play();
        effect.ScreenPosition = click.ClickPosition;
        effect.Prefab.Value = CoreConstants.Prefabs.DOUBLE_TAP_EFFECT;
    }
}
