/*
 * Saves the summons by key and, beside them, one drops count for the repo as a whole.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class UdSummonsRepo : UdObject
{
    public UdSummonsRepo(UdArgs args) : base(args)
    {
        SummonsByKey = new(Child("summons"), static place => new SummonData(place));
        DropsCount = Child("drops_count");
    }

    public UdDict<SummonData> SummonsByKey { get; }
    public UdValue<ProtectedInt> DropsCount { get; }
}
