namespace Game.ECS.Components.Heroes;

/// The body or the weapon that is mounted on a hero.
public struct SkinComponent<TKey> where TKey : struct
{
    /// Address of its prefab.
    public string skinKey;
    public Entity skinEntity;
    public SceneObject skinObject;
}

public struct BodyKey;

public struct WeaponKey;

/// Where a hero's skins are mounted. A hero or a preview that has this gets dressed.
public struct HeroSkinRootsComponent
{
    public Transform bodyRoot;
    public Transform weaponRoot;
}

/// On a skin: the hero who wears it.
public struct OwnerHeroComponent
{
    public Entity entity;
}
