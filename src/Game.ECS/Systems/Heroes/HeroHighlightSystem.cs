using Engine.Drawing;
using Game.Domain.MainMenu;
using Game.ECS.Components.Effects;
using Game.ECS.Components.Heroes;

namespace Game.ECS.Systems.Heroes;

/// <summary>Marks the hero whom the player steers with a golden rim and a ring on the ground: friends are as large, and often more colourful.</summary>
public sealed class HeroHighlightSystem : SystemBase
{
    const float FadesPerSecond = 5;

    static readonly Colour Gold = new(255, 212, 92);

    [Inject] readonly ComponentStore<HeroHighlightComponent> highlights;
    [Inject] readonly ComponentStore<HeroSelectedMarker> selected;
    [Inject] readonly ComponentStore<HeroDeadMarker> dead;
    [Inject] readonly ComponentStore<OwnerHeroComponent> owners;
    [Inject] readonly ComponentStore<SkinMeshRendererComponent> renderers;
    [Inject] readonly MainMenuStateModel mainMenu;

    Filter squad;
    Filter skins;

    public override void OnAwake()
    {
        squad = World.Filter.With<HeroComponent>().With<HeroHighlightComponent>().Build();
        skins = World.Filter.With<SkinMeshRendererComponent>().With<OwnerHeroComponent>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        // A single hero needs no mark, and during the kill camera nobody is steered.
        var isNeeded = squad.Count > 1 && mainMenu.HudIsVisible;
        foreach (var hero in squad)
        {
            ref var highlight = ref highlights.Get(hero);
            var isMarked = isNeeded && selected.Has(hero) && !dead.Has(hero);
            highlight.strength = Math.Clamp(highlight.strength + (isMarked ? FadesPerSecond : -FadesPerSecond) * deltaTime, 0, 1);
            highlight.ring.Colour = WithStrength(highlight.strength * 0.75f);
        }
        foreach (var skin in skins)
            if (highlights.TryGet(owners.Get(skin).entity, out var highlight))
                renderers.Get(skin).figure.Halo = WithStrength(highlight.strength);
    }

    static Colour WithStrength(float strength) => Gold with { A = (byte)(255 * strength) };
}
