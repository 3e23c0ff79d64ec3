using Game.ECS.Components.Buffs;
using Game.ECS.Components.Heroes;

namespace Game.ECS.Systems.Buffs;

/// <summary>A fallen hero keeps only the buffs that wait for a revival.</summary>
public sealed class BuffCancelOnHeroDeathSystem : BuffCancelSystem
{
    [Inject] readonly ComponentStore<HeroDeadMarker> deadHeroes;

    protected override bool Ends(in BuffComponent buff) => deadHeroes.Has(buff.targetEntity) && !buff.model.Def.keepAlive;
}
