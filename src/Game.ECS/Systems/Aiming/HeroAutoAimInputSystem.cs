using Game.Domain.Locations;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Input;
using Game.ECS.Components.Weapons;

namespace Game.ECS.Systems.Aiming;

/// <summary>Does for a hero what the player's hand would: moves the aim onto the chosen enemy, holds the trigger, and lets a charged shot go.</summary>
public sealed class HeroAutoAimInputSystem : SystemBase
{
    const float OffsetLasts = 0.5f;
    const float WidestOffset = 0.35f;
    const float OffsetAtOneMetre = 4;

    // In units. Nearer than this the aim is on the enemy.
    const float OnTarget = 18;

    const float PlayerKeepsAim = 0.1f;

    [Inject] readonly LocationsModel locations;
    [Inject] readonly HeroSights sights;
    [Inject] readonly LinesOfFire lines;
    [Inject] readonly ComponentStore<AimAutoTargetComponent> choices;
    [Inject] readonly ComponentStore<HeroAutoAimMarker> autoAims;
    [Inject] readonly ComponentStore<HeroSelectedMarker> selected;
    [Inject] readonly ComponentStore<WeaponComponent> weapons;
    [Inject] readonly ComponentStore<InputComponent> inputs;
    [Inject] readonly ComponentStore<InputActivateMarker> activations;
    [Inject] readonly ComponentStore<InputReleaseMarker> releases;

    Filter autoAiming;

    public override void OnAwake() => autoAiming = World.Filter
        .With<HeroAutoAimMarker>().With<AimAutoTargetComponent>().With<InputComponent>().With<WeaponComponent>().With<HeroCameraComponent>()
        .Without<InputBlockedMarker>().Without<AbilityOwnerCastMarker>().Without<HeroDeadMarker>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var hero in autoAiming)
            if (!IsTakenOver(hero, deltaTime) && World.IsLive(choices.Get(hero).enemyEntity))
                Aim(hero, ref choices.Get(hero), deltaTime);
    }

    bool IsTakenOver(Entity hero, float deltaTime)
    {
        if (!selected.Has(hero))
            return false;
        ref var cooldown = ref autoAims.Get(hero).inputBlockCooldown;
        var isTakenOver = cooldown > 0 || inputs.Get(hero).isHolding;
        cooldown = inputs.Get(hero).isHolding ? PlayerKeepsAim : MathF.Max(cooldown - deltaTime, 0);
        if (isTakenOver && !releases.Has(hero))
            activations.Add(hero); // otherwise the hero would duck between the player's aiming and auto-aim
        return isTakenOver;
    }

    void Aim(Entity hero, ref AimAutoTargetComponent choice, float deltaTime)
    {
        choice.updateOffsetCooldown -= deltaTime;
        if (choice.updateOffsetCooldown <= 0)
            (choice.offset, choice.updateOffsetCooldown) = (GetRandomAimOffset(lines.Distance(hero, choice.enemyEntity)), OffsetLasts);

        var point = lines.BestPointOf(hero, choice.enemyEntity) + lines.Lead(choice.enemyEntity) + choice.offset;
        var away = sights.Steer(hero, point, locations.Current!.HeroTargetingSpeed, deltaTime);

        // This also overrules the player's trigger, which reaches the whole squad and would spend a friend's shot half charged.
        var letsGo = away <= OnTarget && weapons.Get(hero).charge >= 1;
        releases.Toggle(hero, letsGo);
        activations.Toggle(hero, !letsGo);
    }

    static Vector3 GetRandomAimOffset(float range) => RandomUtils.InsideUnitSphere() * MathF.Min(OffsetAtOneMetre / range, WidestOffset);
}
