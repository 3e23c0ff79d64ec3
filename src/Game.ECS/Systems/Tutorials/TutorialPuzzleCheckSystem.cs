using Game.Domain.Tutorials;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Weapons;
using Game.ECS.Systems.Aiming;

namespace Game.ECS.Systems.Tutorials;

/// Tells whoever is on a roof for the first time what the riddle is and where the scope is, until he has held his breath.
public sealed class TutorialPuzzleCheckSystem : SystemBase
{
    [Inject] readonly TutorialsModel tutorials;
    [Inject] readonly HeroWeaponTargetDetectSystem targets;
    [Inject] readonly ComponentStore<WeaponComponent> weapons;

    Filter snipers;
    Filter aiming;

    public override void OnAwake()
    {
        snipers = World.Filter.With<HeroComponent>().With<HeroSelectedMarker>().With<AimTargetComponent>().With<WeaponComponent>().Build();
        aiming = World.Filter.With<HeroComponent>().With<AimingMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        var tip = tutorials.PuzzleTip;
        if (!tip.IsActive || snipers.IsEmpty)
            return;
        tip.IsVisibleInGameplay |= !targets.CheckAimTarget(snipers.First());
        tip.ShowSecondaryMessageInGameplay = !aiming.IsEmpty;
        if (tip.IsVisibleInGameplay && weapons.Get(snipers.First()).charge >= 1)
            World.Execute(new FinishLocationTutorialCommand(tip.Key));
    }
}
