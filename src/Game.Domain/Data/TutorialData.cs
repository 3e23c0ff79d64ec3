/*
 * Saves for one tutorial whether it has been completed.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class TutorialData : UdObject
{
    public TutorialData(UdArgs args) : base(args) => IsCompleted = Child("is_completed");

    public UdValue<bool> IsCompleted { get; }
}
