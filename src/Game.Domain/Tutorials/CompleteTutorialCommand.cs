/*
 * Marks a tutorial as completed in its saved data and then reports it to analytics; an unknown key
 * is ignored, and completing a tutorial again only logs an error, so no second event is sent.
 */
using Engine.Hosting;
using Game.Domain.Analytics;
using Velmora.Analytics;

namespace Game.Domain.Tutorials;

public readonly record struct CompleteTutorialCommand(string TutorialKey) : ICommand;

sealed class CompleteTutorialCommandHandler(TutorialsModel tutorials, IAnalytics analytics) : ICommandHandler<CompleteTutorialCommand>
{
    public void Execute(CommandContext context, CompleteTutorialCommand command)
    {
        if (!tutorials.TryGet(command.TutorialKey, out var tutorial))
            return;
        if (tutorial.IsCompleted)
        {
            Log.Error($"Tutorial - {tutorial.Key} was completed before!");
            return;
        }
        tutorial.Data.IsCompleted.Value = true;
        analytics.Send(new TutorialStepsComplete(tutorial.Key));
    }
}
