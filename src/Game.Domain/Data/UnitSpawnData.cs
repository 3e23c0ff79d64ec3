/*
 * Saves for one unit spawn its global spawn count and whether its intro was shown.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class UnitSpawnData : UdObject
{
    public UnitSpawnData(UdArgs args) : base(args)
    {
        GlobalSpawnCount = Child("global_spawn_count");
        IntroShown = Child("intro_shown");
    }

    public UdValue<int> GlobalSpawnCount { get; }
    public UdValue<bool> IntroShown { get; }
}
