/*
 * Saves the global number of kills for one unit.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class UnitData : UdObject
{
    public UnitData(UdArgs args) : base(args) => GlobalKillCount = Child("global_kill_count");

    public UdValue<int> GlobalKillCount { get; }
}
