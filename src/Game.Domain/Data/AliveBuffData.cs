/*
 * Saved state of one active buff, tied by guid to an owner and a target.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class AliveBuffData : UdObject
{
    public AliveBuffData(UdArgs args) : base(args)
    {
        Key = Child("key");
        Stacks = Child("stacks");
        IsDisposed = Child("is_disposed");
        OwnerGuid = Child("owner_guid");
        TargetGuid = Child("unit_guid");
    }

    public string Guid => MyKey;
    public UdValue<string> Key { get; }
    public UdLocalValue<BigDouble> Stacks { get; }
    public UdLocalValue<bool> IsDisposed { get; }
    /// <summary>
    /// May be null, unlike the target.
    /// </summary>
    public UdValue<string?> OwnerGuid { get; }
    /// <summary>
    /// Stored as unit_guid, so the saved name differs from the property.
    /// </summary>
    public UdValue<string> TargetGuid { get; }
}
