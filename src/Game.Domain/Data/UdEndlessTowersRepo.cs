/*
 * Saves the endless towers by key, building an EndlessTowerData for each place, beside one Level
 * that belongs to the repo and not to a tower.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class UdEndlessTowersRepo : UdObject
{
    public UdEndlessTowersRepo(UdArgs args) : base(args)
    {
        EndlessTowerByKey = new(Child("endless_towers"), static place => new EndlessTowerData(place));
        Level = Child("level");
    }

    public UdDict<EndlessTowerData> EndlessTowerByKey { get; }
    public UdValue<int> Level { get; }
}
