using Engine.Reactive;
using Game.Domain.Data;
using Game.Domain.Definitions;
using Velmora;
using Velmora.Collections;

namespace Game.Domain.Quests;

public sealed class QuestsGoalsModel(Lifetime lifetime, LookupCollection<QuestDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<QuestDef, QuestData, QuestGoalsModel>(lifetime, defs, gameData.Quests.Lookup)
{
    public new IReadOnlyList<QuestGoalsModel> Values => base.Values;
}
