/*
 * Works once, on awake: the location's spawn keys lead to unit kinds, and for each one WarmUp
 * fills the pools of its body, death effect and weapon, then calls itself for its riders.
 */
using Game.Domain.Locations;
using Game.Domain.Units;
using Game.Domain.Weapons;
using Game.ECS.Systems.Weapons;
using Velmora.Pools;

namespace Game.ECS.Systems.Units;

/// Fills the pools with everyone who may come in this battle, while the loading screen still hides how long that takes.
public sealed class UnitsWarmUpSystem : SystemBase
{
    [Inject] readonly LocationsModel locationsModel;
    [Inject] readonly UnitsModel unitsModel;
    [Inject] readonly WeaponsModel weaponsModel;
    [Inject] readonly WeaponsWarmUpSystem weapons;
    [Inject] readonly PrefabCache prefabs;

    public override void OnAwake()
    {
        var location = locationsModel.Current!;
        // UnitsGeneratingSystem sends no one while MaxSpawnCount units are present, hence that
        // number for ordinary kinds.
        foreach (var kind in location.Def.spawns.Keys.SelectMany(unitsModel.FindBySpawn))
            WarmUp(kind, kind.IsBoss ? 1 : location.MaxSpawnCount);
    }

    public override void OnUpdate(float deltaTime) { }

    void WarmUp(UnitModel kind, int count)
    {
        Fill(kind.Prefab, count);
        Fill(kind.Def.deathEffectPrefab, 1);
        if (kind.WeaponKey != null)
            weapons.WarmUp(weaponsModel.Get(kind.WeaponKey), count);
        // Riders take their parent's count, so a boss's rider gets 1. Child kinds must not lead
        // back to their parent, or this would not end.
        foreach (var child in kind.Def.childUnits.Values)
            if (unitsModel.TryGet(child, out var rider))
                WarmUp(rider, count);
    }

    void Fill(string? address, int count)
    {
        if (address != null)
            GameObjectPool.GetPool(prefabs.Get(address)).Fill(count);
    }
}
