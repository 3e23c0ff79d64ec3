/*
 * Saves one flag for a progress track, under the key is_traced.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class ProgressTrackData : UdObject
{
    public ProgressTrackData(UdArgs args) : base(args) => IsTraced = Child("is_traced");

    public UdValue<bool> IsTraced { get; }
}
