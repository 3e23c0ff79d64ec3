using Game.Domain.Tutorials;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Weapons;

namespace Game.ECS.Systems.Tutorials;

/// <summary>Tells players on their first roof what the riddle is and where the scope is, until they have held their breath.</summary>
public sealed class TutorialPuzzleCheckSystem : SystemBase
{
    [Inject] readonly TutorialsModel tutorials;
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
        // Always visible. It must not wait until somebody walks into the line of fire: that may never happen while the scope is off.
        tip.IsVisibleInGameplay = true;
        tip.ShowSecondaryMessageInGameplay = !aiming.IsEmpty;
        if (weapons.Get(snipers.First()).charge >= 1)
            World.Execute(new FinishLocationTutorialCommand(tip.Key));
    }
}
