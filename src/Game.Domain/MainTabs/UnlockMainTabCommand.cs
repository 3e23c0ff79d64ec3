namespace Game.Domain.MainTabs;

/// <summary>The player has seen that the tab is open.</summary>
public readonly record struct UnlockMainTabCommand(string TabKey) : ICommand;

sealed class UnlockMainTabCommandHandler(MainTabsModel tabs) : ICommandHandler<UnlockMainTabCommand>
{
    public void Execute(CommandContext context, UnlockMainTabCommand command)
    {
        if (tabs.TryGet(command.TabKey, out var tab))
            tab.Data.UnlockShown.Value = true;
    }
}
