/*
 * Holds the saved state of one hero as a node with named children. The constructor binds each
 * property once to the child of its key, and the properties have no setter, so callers change a
 * value through its handle and never swap the handle. The strings, not the property names, find
 * the stored values: changing a string points the property at another place.
 */
using System.Numerics;
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class HeroData : UdObject
{
    public HeroData(UdArgs args) : base(args)
    {
        Key = Child("key");
        Tier = Child("tier");
        CurrentHealth = Child("current_health");
        CurrentForceField = Child("current_force_field");
        BarricadeCurrentHealth = Child("barricade_current_health");
        CurrentEnergy = Child("current_energy");
        Views = Child("views");
        LastViewed = Child("last_viewed");
        IsOriginalJohn = Child("is_original_john");
        IsUnlocked = Child("is_unlocked");
        PreviewCompleted = Child("preview_completed");
        GrantedCount = Child("granted_child");
        MapPosition = Child("map_position");
        CurrencySpentOnFuse = Child("currency_spent_on_fuse");
        CurrencySpentOnTierUp = Child("currency_spent_on_tier_up");
        // The skins sit under body_skin and weapon_skin, without the Key ending of their
        // properties.
        BodySkinKey = Child("body_skin");
        WeaponSkinKey = Child("weapon_skin");
    }

    /// <summary>
    /// The hero's identity is the key of its node, so it isn't a child and has no handle to change
    /// it. Key below is a separate stored string.
    /// </summary>
    public string Guid => MyKey;
    public UdValue<string> Key { get; }
    public UdValue<ProtectedInt> Tier { get; }
    public UdLocalValue<BigDouble> CurrentHealth { get; }
    public UdLocalValue<BigDouble> CurrentForceField { get; }
    public UdLocalValue<BigDouble> BarricadeCurrentHealth { get; }
    public UdLocalValue<BigDouble> CurrentEnergy { get; }
    public UdValue<int> Views { get; }
    public UdValue<bool> LastViewed { get; }
    public UdValue<bool> IsOriginalJohn { get; }
    public UdValue<bool> IsUnlocked { get; }
    public UdValue<bool> PreviewCompleted { get; }
    public UdValue<ProtectedInt> GrantedCount { get; }
    public UdLocalValue<Vector3> MapPosition { get; }
    public UdDictValue<BigDouble> CurrencySpentOnFuse { get; }
    public UdDictValue<BigDouble> CurrencySpentOnTierUp { get; }
    public UdLocalValue<string> BodySkinKey { get; }
    public UdLocalValue<string> WeaponSkinKey { get; }
}
