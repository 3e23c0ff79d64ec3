/*
 * Joins a cutscene's definition to its saved data, adding no behaviour.
 */
namespace Game.Domain.Cutscenes;

public sealed class CutsceneModel(Lifetime lifetime, CutsceneDef def, CutsceneData data) : Model<CutsceneDef, CutsceneData>(lifetime, def, data);
