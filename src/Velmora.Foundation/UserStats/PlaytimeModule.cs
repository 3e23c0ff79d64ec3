/*
 * Wires play time into the game at install: it registers the system that counts seconds, a cheat
 * that reads and sets the minutes, and two integer properties computed from the saved stats. The
 * count runs from PlayTimeSystem through AddPlayTimeMinutesCommand into PlaytimeMinutes, which the
 * cheat and the playtime property read back.
 */
using Engine.Ecs;
using Engine.Reactive;
using Velmora.Cheats;
using Velmora.Ecs;
using Velmora.GameProperties;
using Velmora.Install;
using Velmora.Modules.Ecs;

namespace Velmora.UserStats;

/// <summary>Counts how long the game is played, and lets conditions read it.</summary>
public sealed class PlaytimeModule : IScriptableModule
{
    /// <inheritdoc/>
    public string Name => "Playtime";

    /// <inheritdoc/>
    public void Setup(ModuleSetup module) { }

    /// <inheritdoc/>
    public async Task Install(Resolver resolver)
    {
        var systems = await resolver.Get<IWorldRegistration>();
        var cheats = await resolver.Get<ICheatGamePropertiesRegistry>();
        var stats = await resolver.Get<UdUserStatsRepo>();
        var properties = await resolver.Get<GamePropertiesModel>();
        var lifetime = await resolver.Get<Lifetime>();
        var time = await resolver.Get<ITimeService>();

        systems.RegisterInstaller(InstallPlaytimeSystems);
        cheats.Register("playtime", () => stats.PlaytimeMinutes.Value, static minutes => World.Default.Execute(new CheatSetPlaytimeMinutesCommand(minutes)));
        properties.RegisterAutoSyncedProperty(lifetime, AppGameProperties.Ints.Playtime, () => stats.PlaytimeMinutes.Value);
        properties.RegisterAutoSyncedProperty(lifetime, AppGameProperties.Ints.HoursSinceInstall, () => CountHoursSinceInstall(stats, time));
    }

    static void InstallPlaytimeSystems(SystemsGroup group) => group.AddExistingSystem<PlayTimeSystem>();

    /// <summary>
    /// A started hour counts as a whole one: 90 minutes after the first opening give 2. An unset
    /// first opening gives 0, and so does a clock that stands before it.
    /// </summary>
    static int CountHoursSinceInstall(UdUserStatsRepo stats, ITimeService time) =>
        stats.FirstOpenTime.Value == default ? 0 : Math.Max(0, (int)Math.Ceiling((time.Now - stats.FirstOpenTime.Value).TotalHours));
}
