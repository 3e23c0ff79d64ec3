/*
 * Saves for one main tab whether its unlock was shown.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class MainTabData : UdObject
{
    public MainTabData(UdArgs args) : base(args) => UnlockShown = Child("unlock_shown");

    public UdValue<bool> UnlockShown { get; }
}
