using Game.Domain;
using Game.ECS.Components.Heroes;
using Velmora.GameProperties;

namespace Game.ECS.Systems.Aiming;

/// <summary>Decides who aims without the player: the friends, and the played hero too if the player wants that. From hiding nobody does: it would raise the alarm.
/// Nor with a scope: its shots go through everybody in line, so the player has to decide about each.</summary>
public sealed class HeroUpdateAutoAimStateSystem : SystemBase
{
    [Inject] readonly GamePropertiesModel properties;
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<HeroSelectedMarker> selected;
    [Inject] readonly ComponentStore<HeroAutoCoverMarker> ducking;
    [Inject] readonly ComponentStore<HeroInStealthMarker> hidden;
    [Inject] readonly ComponentStore<HeroAimOnToggleMarker> withScope;
    [Inject] readonly ComponentStore<HeroAutoAimMarker> autoAims;

    Filter squad;

    public override void OnAwake() => squad = World.Filter.With<HeroComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var hero in squad)
        {
            var isAllowed = properties.Get(selected.Has(hero) ? GameProperties.Booleans.PlayerAutoAim : GameProperties.Booleans.BotsAutoAim);
            // Without a barricade there is nothing to duck behind.
            var staysDown = ducking.Has(hero) && !heroes.Get(hero).model.IsBarricadeDestroyed;
            autoAims.Toggle(hero, isAllowed && !staysDown && !hidden.Has(hero) && !withScope.Has(hero));
        }
    }
}
