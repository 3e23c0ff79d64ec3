/*
 * Keeps one CutsceneModel per definition, backed by the saved cutscene entries.
 */
namespace Game.Domain.Cutscenes;

public sealed class CutscenesModel(Lifetime lifetime, LookupCollection<CutsceneDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<CutsceneDef, CutsceneData, CutsceneModel>(lifetime, defs, gameData.Cutscenes.Lookup);
