/*
 * Registers TimeService as the calendar, built around the clock given to this module, then hands
 * its two offsets to the cheat registry. Install waits for that registry first, so the calendar is
 * registered only once the registry is there.
 */
using Engine.Hosting;
using Velmora.Cheats;
using Velmora.Install;

namespace Velmora.Modules.Time;

/// <summary>Provides the calendar.</summary>
public sealed class TimeModule(Clock clock) : IScriptableModule
{
    /// <inheritdoc/>
    public string Name => "Time";

    /// <inheritdoc/>
    public void Setup(ModuleSetup module) => module.Provides<ITimeService>();

    /// <inheritdoc/>
    public async Task Install(Resolver resolver)
    {
        var cheats = await resolver.Get<ICheatGamePropertiesRegistry>();
        await resolver.Register<ITimeService>().ToAsync<TimeService, Clock>(clock);
        cheats.Register(TimeGameProperties.DaysOffset);
        cheats.Register(TimeGameProperties.HoursOffset);
    }
}
