namespace Game.Domain.Tutorials;

/// <summary>The step is done for the rest of the battle.</summary>
public readonly record struct FinishLocationTutorialCommand(string TutorialKey) : ICommand;

sealed class FinishLocationTutorialCommandHandler(TutorialsModel tutorials) : ICommandHandler<FinishLocationTutorialCommand>
{
    public void Execute(CommandContext context, FinishLocationTutorialCommand command)
    {
        if (tutorials.TryGet(command.TutorialKey, out var tutorial))
            tutorial.FinishedAtLocation = true;
    }
}
