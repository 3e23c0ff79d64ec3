/*
 * Offers the single steps of a switch, which take effect at once when called, while the update
 * does nothing. Being selected and being active are separate markers, so one hero can be selected
 * while another is still active, and HeroVisibilitySystem relies on both. The steps change markers
 * only and leave the selection in the hero models as it is.
 */
using Game.ECS.Components.Heroes;

namespace Game.ECS.Systems.Heroes;

/// <summary>Hands the player's control from one hero to another. The flow that moves the camera calls the steps.</summary>
public sealed class HeroTransitionSystem : SystemBase
{
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<HeroSelectedMarker> selected;
    [Inject] readonly ComponentStore<HeroActiveMarker> active;
    [Inject] readonly ComponentStore<SoundOwnerMuteMarker> muted;

    Filter Squad => World.Filter.With<HeroComponent>().Build();

    public override void OnUpdate(float deltaTime) { }

    public void ActivateHero(string heroGuid)
    {
        if (TryFind(heroGuid, out var hero))
            active.Add(hero);
    }

    public void DeactivateHero(string heroGuid)
    {
        if (TryFind(heroGuid, out var hero))
            active.Remove(hero);
    }

    public void UnselectHeroes()
    {
        foreach (var hero in Squad)
            if (selected.Has(hero))
            {
                selected.Remove(hero);
                muted.Add(hero);
            }
    }

    /// <summary>
    /// Leaves other heroes selected, so UnselectHeroes has to run first if only one is to be
    /// steered.
    /// </summary>
    public void SelectHero(string heroGuid)
    {
        if (!TryFind(heroGuid, out var hero))
            return;
        selected.Add(hero);
        muted.Remove(hero);
    }

    /// <summary>
    /// For an unknown guid this returns false, and the calling step does nothing.
    /// </summary>
    bool TryFind(string heroGuid, out Entity found)
    {
        foreach (var hero in Squad)
            if (heroes.Has(hero) && heroes.Get(hero).Guid == heroGuid)
            {
                found = hero;
                return true;
            }
        found = default;
        return false;
    }
}
