/*
 * Saves one stat of a received item, built by that item's Stats repo: which stat it is, its
 * rarity, its sort order and its lock against deletion.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class StatData : UdObject
{
    public StatData(UdArgs args) : base(args)
    {
        StatKey = Child("stat_key");
        Rarity = Child("rarity");
        SortOrder = Child("sort_order");
        LockedForDelete = Child("locked_for_delete");
    }

    public string Guid => MyKey;
    public UdValue<string> StatKey { get; }
    public UdValue<string> Rarity { get; }
    public UdValue<ProtectedInt> SortOrder { get; }
    public UdValue<bool> LockedForDelete { get; }
}
