/*
 * Sets the skip property, marks the unlock of the tabs as shown and completes the tutorials that
 * are still open.
 */
using Game.Domain.MainTabs;
using Velmora.GameProperties;

namespace Game.Domain.Tutorials;

/// <summary>Opens everything that the tutorial would open step by step.</summary>
public readonly record struct SkipTutorialCommand : ICommand;

sealed class SkipTutorialCommandHandler(MainTabsModel tabs, TutorialsModel tutorials) : ICommandHandler<SkipTutorialCommand>
{
    public void Execute(CommandContext context, SkipTutorialCommand command)
    {
        context.Execute(new SetBoolGamePropertyCommand(GameProperties.Booleans.SkipTutorial, true));
        foreach (var tab in tabs.AllValues)
            tab.Data.UnlockShown.Value = true;
        // CompleteTutorialCommand logs an error for a tutorial that is already completed, so those
        // are passed over. The others send their analytics events as if the player had done them.
        foreach (var tutorial in tutorials.Values)
            if (!tutorial.IsCompleted)
                context.Execute(new CompleteTutorialCommand(tutorial.Key));
    }
}
