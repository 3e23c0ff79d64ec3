using Game.Domain.Weapons;

namespace Game.ECS.Components.Weapons;

/// The weapon of a hero or an enemy. It is on its bearer's own entity.
public struct WeaponComponent
{
    /// What stops its shots.
    public LayerMask hitMask;

    /// What is worth a shot.
    public LayerMask detectMask;

    public Transform projectileSpawnPoint;
    public WeaponModel model;

    /// Seconds until the next round may leave.
    public float currentDelay;

    /// For one update, by how much the wait was overshot. The next one is as much shorter, or slow machines would fire less.
    public float overdue;

    /// From 0 to 1: how much a held shot has gathered.
    public float charge;

    /// From 0 to 1: how far steady fire has sped the barrel up.
    public float spin;

    /// 1 at a shot, then back to 0. The crosshair widens with it.
    public float recoil;

    public float recoilCooldown;
}
