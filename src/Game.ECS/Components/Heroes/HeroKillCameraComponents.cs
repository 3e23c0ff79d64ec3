namespace Game.ECS.Components.Heroes;

/// <summary>A bullet that the kill camera may follow flies at this unit.</summary>
public struct HeroKillCameraShowRequestComponent
{
    public Entity projectileEntity;
}

/// <summary>The camera goes with a bullet to this unit. No other hit does it any harm meanwhile.</summary>
public struct HeroKillCameraTargetComponent
{
    public Entity projectileEntity;
}

/// <summary>Flies slowly enough for the camera that goes with a bullet.</summary>
public struct HeroKillCameraProjectileMarker;
