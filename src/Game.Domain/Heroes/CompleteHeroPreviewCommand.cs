namespace Game.Domain.Heroes;

/// <summary>The player has welcomed a new hero: the introduction need not be shown again.</summary>
public readonly record struct CompleteHeroPreviewCommand(string HeroGuid) : ICommand;

sealed class CompleteHeroPreviewCommandHandler(HeroesModel heroes) : ICommandHandler<CompleteHeroPreviewCommand>
{
    public void Execute(CommandContext context, CompleteHeroPreviewCommand command)
    {
        if (heroes.TryGetByGuid(command.HeroGuid, out var hero))
            hero.Data.PreviewCompleted.Value = true;
    }
}
