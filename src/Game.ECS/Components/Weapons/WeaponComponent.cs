using Game.Domain.Weapons;

namespace Game.ECS.Components.Weapons;

/// <summary>The weapon of a hero or an enemy. It is on its bearer's own entity.</summary>
public struct WeaponComponent
{
    /// <summary>What stops its shots.</summary>
    public LayerMask hitMask;

    /// <summary>What is worth a shot.</summary>
    public LayerMask detectMask;

    public Transform projectileSpawnPoint;
    public WeaponModel model;

    /// <summary>Seconds until the next round may leave.</summary>
    public float currentDelay;

    /// <summary>By how much the last frame exceeded the wait, for one update. The next wait is as much shorter, otherwise slow machines would fire less.</summary>
    public float overdue;

    /// <summary>From 0 to 1: how far a charged shot has got.</summary>
    public float charge;

    /// <summary>From 0 to 1: how far steady fire has sped the barrel up.</summary>
    public float spin;

    /// <summary>1 at a shot, then back to 0. The crosshair widens with it.</summary>
    public float recoil;

    public float recoilCooldown;
}
