/*
 * Ties the shared InitialConfigureCommandHandler to the tab definitions and to the tab data in
 * GameData.
 */
namespace Game.Domain.MainTabs;

public readonly record struct InitialConfigureMainTabsCommand : ICommand;

sealed class InitialConfigureMainTabsCommandHandler(LookupCollection<MainTabDef> defs, GameData gameData)
    : InitialConfigureCommandHandler<InitialConfigureMainTabsCommand, MainTabDef, MainTabData>(defs, gameData.MainTabs.Lookup);
