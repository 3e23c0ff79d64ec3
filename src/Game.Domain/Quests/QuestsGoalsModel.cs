/*
 * Finds a quest's progress by key, over the same records as QuestsModel.
 */
namespace Game.Domain.Quests;

public sealed class QuestsGoalsModel(Lifetime lifetime, LookupCollection<QuestDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<QuestDef, QuestData, QuestGoalsModel>(lifetime, defs, gameData.Quests.Lookup);
