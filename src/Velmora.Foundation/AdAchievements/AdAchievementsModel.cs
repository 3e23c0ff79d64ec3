/*
 * Joins each milestone's definition, found by key, with its saved record. AdAchievementSystem
 * walks the models and sees limits and state in one place, without touching the definitions or the
 * repository.
 */
using Engine.Reactive;
using Velmora.Collections;

namespace Velmora.AdAchievements;

sealed class AdAchievementsModel(Lifetime lifetime, LookupCollection<AdAchievementDef> defs, UdAdAchievementsRepo repo)
    : KeyedSingleInstanceModel<AdAchievementDef, AdAchievementData, AdAchievementModel>(lifetime, defs, repo.Lookup);

sealed class AdAchievementModel(Lifetime lifetime, AdAchievementDef def, AdAchievementData data) : Model<AdAchievementDef, AdAchievementData>(lifetime, def, data)
{
    public string Key => Def.key;
    public int Impressions => Def.impressions;
    public float Revenue => Def.revenue;
    public float Ecpm => Def.ecpm;
    public float PlayTime => Def.playTime;
    public float TimeFromStart => Def.timeFromStart;
    public string ParameterValue => Def.parameterValue;
    public string AttributionEventCode => Def.attributionEventCode;
    public AdAchievementType AchievementType => Def.achievementType;
    /// <summary>
    /// Read from the saved record on every call, so it turns true once AdAchievementSendCommand has
    /// run.
    /// </summary>
    public bool WasSent => Data.WasSent.Value;
}
