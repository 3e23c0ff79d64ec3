/*
 * Finds a quest's schedule by key, over the same records as QuestsGoalsModel.
 */
namespace Game.Domain.Quests;

public sealed class QuestsModel(Lifetime lifetime, LookupCollection<QuestDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<QuestDef, QuestData, QuestModel>(lifetime, defs, gameData.Quests.Lookup);
