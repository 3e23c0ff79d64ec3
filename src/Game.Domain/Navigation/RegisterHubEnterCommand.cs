using Game.Domain.Analytics;
using Velmora.Analytics;

namespace Game.Domain.Navigation;

/// <summary>The player is in the hub. The first time is worth a report.</summary>
public readonly record struct RegisterHubEnterCommand : ICommand;

sealed class RegisterHubEnterCommandHandler(GameData gameData, IAnalytics analytics) : ICommandHandler<RegisterHubEnterCommand>
{
    public void Execute(CommandContext context, RegisterHubEnterCommand command)
    {
        if (gameData.HubLoadedFirstTime.Value)
            return;
        gameData.HubLoadedFirstTime.Value = true;
        analytics.Send(new HubEnteredAnalyticsEvent());
    }
}
