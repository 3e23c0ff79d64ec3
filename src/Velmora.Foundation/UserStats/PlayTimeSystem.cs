using Velmora.Ecs;

namespace Velmora.UserStats;

/// <summary>Counts seconds of play. What a pause takes does not count.</summary>
sealed class PlayTimeSystem(UdUserStatsRepo statsData) : SystemBase
{
    public override void OnUpdate(float deltaTime)
    {
        statsData.PlaytimeElapsed.Value += deltaTime;
        if (statsData.PlaytimeElapsed.Value < 1)
            return;
        statsData.PlaytimeElapsed.Value -= 1;
        statsData.PlaytimeSeconds.Value++;
        if (statsData.PlaytimeSeconds.Value % 60 == 0)
            World.Execute(new AddPlayTimeMinutesCommand(1));
    }
}
