using Velmora.GameProperties;

namespace Game.Domain.Navigation;

/// <summary>Shows or hides the performance graph as the player has set it.</summary>
public readonly record struct UpdatePerformanceGraphStateCommand : ICommand;

sealed class UpdatePerformanceGraphStateCommandHandler(GamePropertiesModel properties, PerformanceGraph graph)
    : ICommandHandler<UpdatePerformanceGraphStateCommand>, INonLoggedCommandHandler
{
    public void Execute(CommandContext context, UpdatePerformanceGraphStateCommand command) =>
        graph.IsShown = properties.Get(SettingsGameProperties.FrameRateCounter);
}
