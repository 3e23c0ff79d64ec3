namespace Game.ECS.Components.Heroes;

/// A bullet that is worth a look flies at this unit.
public struct HeroKillCameraShowRequestComponent
{
    public Entity projectileEntity;
}

/// The camera goes with a bullet to this unit. No other hit does it any harm meanwhile.
public struct HeroKillCameraTargetComponent
{
    public Entity projectileEntity;
}

/// Flies slowly enough for the camera that goes with a bullet.
public struct HeroKillCameraProjectileMarker;
