/*
 * Saved state of one living unit, linked to other units by guid rather than by reference.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class AliveUnitData : UdObject
{
    public AliveUnitData(UdArgs args) : base(args)
    {
        Key = Child("key");
        Root = Child("root");
        ChildGuids = Child("child_guids");
        IsDisposed = Child("is_disposed");
        KillCamRequested = Child("kill_cam_requested");
    }

    public string Guid => MyKey;
    public UdValue<string> Key { get; }
    /// <summary>
    /// May be null, so check it before a lookup.
    /// </summary>
    public UdValue<string?> Root { get; }
    public UdListValue<string> ChildGuids { get; }
    /// <summary>
    /// A flag, so an entry can be disposed and still exist.
    /// </summary>
    public UdValue<bool> IsDisposed { get; }
    public UdValue<bool> KillCamRequested { get; }
}
