using Game.Domain.Weapons;

namespace Game.Domain.Heroes;

// The hero in a battle. Health, force field, barricade and energy are kept in the saved game, where they change without a transaction.
public sealed partial class HeroModel
{
    readonly Computed<bool> isDead;
    readonly Computed<bool> isBarricadeDestroyed;
    readonly Computed<bool> isAbilityCharged;
    readonly Atom<BigDouble> transferedDamage = new(0);
    readonly Atom<BigDouble> totalDamage = new(0);
    readonly Atom<BigDouble> totalHeal = new(0);
    readonly Atom<BigDouble> totalForceField = new(0);
    readonly Atom<int> currentAmmo = new(0);
    readonly Atom<float> reloadProgress = new(0);
    readonly Atom<int> spawnPlace = new(0);
    readonly Atom<bool> isSelected = new(false);
    readonly Atom<bool> isPreSelected = new(false);
    readonly Atom<bool> isInAutoCoverState = new(false);
    readonly Atom<bool> isTeamReplaceMarked = new(false);
    readonly Atom<bool> isWishListReplaceMarked = new(false);
    readonly Atom<int> viewOrder = new(0);
    readonly Atom<bool> inSessionTeam = new(false);
    readonly Atom<int> abilityReadyCounter = new(0);
    readonly Atom<bool> allowDeathTransition = new(false);

    public BigDouble CurrentHealth
    {
        get => Data.CurrentHealth.Value;
        set => Data.CurrentHealth.Value = value;
    }

    public BigDouble CurrentForceField => Data.CurrentForceField.Value;
    public BigDouble BarricadeCurrentHealth => Data.BarricadeCurrentHealth.Value;

    /// <summary>Charges the ability: from 0 to 1.</summary>
    public BigDouble Energy => Data.CurrentEnergy.Value;

    public BigDouble HealthRatio => CurrentHealth / MaxHealth;
    public bool IsDead => isDead.Value;
    public bool IsBarricadeDestroyed => isBarricadeDestroyed.Value;
    public bool IsAbilityCharged => isAbilityCharged.Value;

    /// <summary>Damage that the hero took in the place of others.</summary>
    public BigDouble TransferedDamage
    {
        get => transferedDamage.Value;
        set => transferedDamage.Value = value;
    }

    /// <summary>Damage done in this battle.</summary>
    public BigDouble TotalDamage
    {
        get => totalDamage.Value;
        set => totalDamage.Value = value;
    }

    /// <summary>Healing done in this battle.</summary>
    public BigDouble TotalHeal
    {
        get => totalHeal.Value;
        set => totalHeal.Value = value;
    }

    /// <summary>Force field given in this battle.</summary>
    public BigDouble TotalForceField
    {
        get => totalForceField.Value;
        set => totalForceField.Value = value;
    }

    public int CurrentAmmo
    {
        get => currentAmmo.Value;
        set => currentAmmo.Value = value;
    }

    /// <summary>From 0 to 1; 0 while the hero does not reload.</summary>
    public float ReloadProgress
    {
        get => reloadProgress.Value;
        set => reloadProgress.Value = value;
    }

    public bool IsReloading => ReloadProgress > 0;

    /// <summary>The number of the hero's place in the battle.</summary>
    public int SpawnPlace
    {
        get => spawnPlace.Value;
        set => spawnPlace.Value = value;
    }

    /// <summary>Whether the player controls the hero.</summary>
    public bool IsSelected
    {
        get => isSelected.Value;
        set => isSelected.Value = value;
    }

    /// <summary>Whether control is on its way to the hero.</summary>
    public bool IsPreSelected
    {
        get => isPreSelected.Value;
        set => isPreSelected.Value = value;
    }

    public bool IsInAutoCoverState
    {
        get => isInAutoCoverState.Value;
        set => isInAutoCoverState.Value = value;
    }

    public bool IsTeamReplaceMarked
    {
        get => isTeamReplaceMarked.Value;
        set => isTeamReplaceMarked.Value = value;
    }

    public bool IsWishListReplaceMarked
    {
        get => isWishListReplaceMarked.Value;
        set => isWishListReplaceMarked.Value = value;
    }

    /// <summary>Where screens show the hero among others.</summary>
    public int ViewOrder
    {
        get => viewOrder.Value;
        set => viewOrder.Value = value;
    }

    /// <summary>Whether the hero fights in this battle.</summary>
    public bool InSessionTeam
    {
        get => inSessionTeam.Value;
        set => inSessionTeam.Value = value;
    }

    /// <summary>The number at which the hero's ability became ready. The hero who has waited longest has the lowest one.</summary>
    public int AbilityReadyCounter
    {
        get => abilityReadyCounter.Value;
        set => abilityReadyCounter.Value = value;
    }

    /// <summary>Whether a hero without health may fall.</summary>
    public bool AllowDeathTransition
    {
        get => allowDeathTransition.Value;
        set => allowDeathTransition.Value = value;
    }

    public int ShotCount { get; set; }
    public int ShotHitCount { get; set; }
    public int ShotHitCriticalCount { get; set; }
    public int BouncesCount { get; set; }

    /// <summary>Whether a hit on the body would take the last of the health. A force field takes a whole hit, however little is left of it.</summary>
    public bool WouldFallTo(BigDouble damage) => CurrentForceField <= 0 && this.WithDefence(damage) >= CurrentHealth;

    /// <summary>Full health, a whole barricade and no energy.</summary>
    internal void Recover()
    {
        CurrentHealth = MaxHealth;
        Data.BarricadeCurrentHealth.Value = BarricadeMaxHealth;
        Data.CurrentEnergy.Value = 0;
    }

    /// <summary>Forgets the battle.</summary>
    internal void LeaveBattle()
    {
        Recover();
        Data.CurrentForceField.Value = 0;
        IsSelected = false;
        IsPreSelected = false;
        IsInAutoCoverState = false;
        InSessionTeam = false;
        AllowDeathTransition = false;
        TransferedDamage = 0;
        TotalForceField = 0;
        TotalDamage = 0;
        TotalHeal = 0;
        ShotCount = 0;
        ShotHitCount = 0;
        ShotHitCriticalCount = 0;
        BouncesCount = 0;
    }
}
