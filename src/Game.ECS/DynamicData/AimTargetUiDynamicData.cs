using Engine.Reactive;
using Game.Domain.Weapons;

namespace Game.ECS.DynamicData;

/// <summary>The crosshair.</summary>
public sealed class AimTargetUiDynamicData(Lifetime lifetime) : WorldUiDynamicData
{
    public Atom<WeaponModel> Weapon { get; } = new(null!, lifetime);

    public Atom<int> MaxAmmo { get; } = new(0, lifetime);

    public Atom<int> CurrentAmmo { get; } = new(0, lifetime);

    public Atom<float> Charge { get; } = new(0, lifetime);

    /// <summary>Whether the player holds the mouse's button.</summary>
    public Atom<bool> IsHolding { get; } = new(false, lifetime);

    /// <summary>0 in cover, 1 when the hero has taken aim.</summary>
    public Atom<float> AimTransition { get; } = new(0, lifetime);

    public Atom<float> Recoil { get; } = new(0, lifetime);

    /// <summary>Whether the hero has something to fire at.</summary>
    public Atom<bool> HasTarget { get; } = new(false, lifetime);

    public Atom<bool> IsHiding { get; } = new(false, lifetime);
}
