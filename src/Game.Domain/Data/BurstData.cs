/*
 * Saved level of one burst, kept as a protected integer.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class BurstData : UdObject
{
    public BurstData(UdArgs args) : base(args) => Lvl = Child("lvl");

    public UdValue<ProtectedInt> Lvl { get; }
}
