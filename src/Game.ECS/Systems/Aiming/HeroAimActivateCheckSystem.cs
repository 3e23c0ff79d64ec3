using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Input;

namespace Game.ECS.Systems.Aiming;

/// A hero wants to aim while the trigger is held, by the player or by auto-aim.
public sealed class HeroAimActivateCheckSystem : SystemBase
{
    [Inject] readonly ComponentStore<InputActivateMarker> triggers;
    [Inject] readonly ComponentStore<AimActivateMarker> wishes;

    Filter squad;

    public override void OnAwake() => squad = World.Filter.With<HeroComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var hero in squad)
            wishes.Toggle(hero, triggers.Has(hero));
    }
}
