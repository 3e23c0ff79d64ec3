using Game.ECS.Components.Heroes;

namespace Game.ECS.Systems.Aiming;

/// <summary>Puts a sniper's eye to the scope and takes it away. Only heroes who aim that way answer.</summary>
public sealed class HeroAimToggleSystem : SystemBase
{
    [Inject] readonly ComponentStore<HeroAimToggleActiveMarker> scopes;

    Filter snipers;

    public override void OnAwake() => snipers = World.Filter.With<HeroComponent>().With<HeroAimOnToggleMarker>().Build();

    public override void OnUpdate(float deltaTime) { }

    public void ToggleAim(bool toggle)
    {
        foreach (var hero in snipers)
            scopes.Toggle(hero, toggle);
    }
}
