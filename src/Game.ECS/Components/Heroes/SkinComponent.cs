namespace Game.ECS.Components.Heroes;

/// <summary>The body or the weapon that is mounted on a hero.</summary>
public struct SkinComponent<TKey> where TKey : struct
{
    /// <summary>Address of its prefab.</summary>
    public string skinKey;
    public Entity skinEntity;
    public SceneObject skinObject;
}

public struct BodyKey;

public struct WeaponKey;

/// <summary>Where a hero's skins are mounted. A hero or a preview that has this gets dressed.</summary>
public struct HeroSkinRootsComponent
{
    public Transform bodyRoot;
    public Transform weaponRoot;
}

/// <summary>On a skin: the hero who wears it.</summary>
public struct OwnerHeroComponent
{
    public Entity entity;
}
