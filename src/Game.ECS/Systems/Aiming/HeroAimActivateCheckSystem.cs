using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Input;

namespace Game.ECS.Systems.Aiming;

/// <summary>A hero wants to aim while the trigger is held, by the player or by auto-aim, or for as long as the scope is on.</summary>
public sealed class HeroAimActivateCheckSystem : SystemBase
{
    [Inject] readonly ComponentStore<InputActivateMarker> triggers;
    [Inject] readonly ComponentStore<AimActivateMarker> wishes;
    [Inject] readonly ComponentStore<HeroAimOnToggleMarker> withScope;
    [Inject] readonly ComponentStore<HeroAimToggleActiveMarker> scopes;
    [Inject] readonly ComponentStore<InputBlockedMarker> blocks;

    Filter squad;

    public override void OnAwake() => squad = World.Filter.With<HeroComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var hero in squad)
            wishes.Toggle(hero, withScope.Has(hero) ? scopes.Has(hero) && !blocks.Has(hero) : triggers.Has(hero));
    }
}
