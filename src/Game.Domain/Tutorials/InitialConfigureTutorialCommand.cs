using Game.Domain.Data;
using Game.Domain.Definitions;
using Velmora;
using Velmora.Collections;

namespace Game.Domain.Tutorials;

public readonly record struct InitialConfigureTutorialCommand : ICommand;

sealed class InitialConfigureTutorialCommandHandler(LookupCollection<TutorialDef> defs, GameData gameData)
    : InitialConfigureCommandHandler<InitialConfigureTutorialCommand, TutorialDef, TutorialData>(defs, gameData.Tutorials.Lookup);
