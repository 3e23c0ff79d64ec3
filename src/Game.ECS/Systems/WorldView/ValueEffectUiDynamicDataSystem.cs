using Engine.Reactive;
using Game.Domain;
using Game.Domain.Locations;
using Game.ECS.Components.Buffs;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Units;
using Game.ECS.DynamicData;
using Game.ECS.Events;
using Game.ECS.Events.Buffs;
using Game.ECS.Events.Units;
using Velmora.GameProperties;
using Velmora.Numerics;

namespace Game.ECS.Systems.WorldView;

/// <summary>Shows the damage that the selected hero does, the names of buffs as they are given, and whatever else is to rise as a text.</summary>
public sealed class ValueEffectUiDynamicDataSystem : OneShotDynamicDataSystem<ValueEffectDynamicData>
{
    // At the head: the rest of a figure is mostly behind cover or below the screen.
    static readonly Vector3 BuffOffset = new(0, 1.75f, 0);

    // Left and right in turn, and never in the middle, where the player aims.
    static readonly float[] Sways = [0.7f, -0.7f, 1, -1, 0.55f, -0.85f, 0.85f, -0.55f];

    [Inject] readonly EventChannel<UnitDamagedEvent> unitsDamaged;
    [Inject] readonly EventChannel<BuffAppliedEvent> buffsApplied;
    [Inject] readonly EventChannel<SpawnFloatingTextEvent> texts;
    [Inject] readonly ComponentStore<HeroSelectedMarker> selected;
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<BuffComponent> buffs;
    [Inject] readonly ComponentStore<PositionComponent> positions;
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly GamePropertiesModel properties;
    [Inject] readonly LocationsModel locations;

    readonly Dictionary<(Entity Unit, ValueEffectTypes Type), ValueEffectDynamicData> numbersOfUpdate = new(16);
    readonly Dictionary<string, (ValueEffectDynamicData Name, int Heroes)> squadBuffsOfUpdate = new(4);
    int nextSway;
    bool showHeadshots;

    protected override int UsualCount => 32;

    public override void OnAwake()
    {
        base.OnAwake();
        nextSway = 0;
        showHeadshots = locations.Current is { IsStealth: true };
    }

    protected override ValueEffectDynamicData Create(Lifetime lifetime) => new(lifetime);

    protected override void PlayNew(float deltaTime)
    {
        foreach (ref readonly var hit in unitsDamaged.Current)
            ShowDamage(hit);
        foreach (ref readonly var applied in buffsApplied.Current)
            ShowBuff(applied);
        foreach (ref readonly var text in texts.Current)
            Play(ValueEffectTypes.SimpleText, new Vector3(text.Position, 0), 0, text.Text, sway: 0);
        numbersOfUpdate.Clear();
        squadBuffsOfUpdate.Clear();
    }

    void ShowDamage(in UnitDamagedEvent hit)
    {
        if (!selected.Has(hit.HeroDealerId) || !properties.Get(GameProperties.Booleans.ShowDamage))
            return;
        var type = TypeOf(hit);

        // The pellets of a shot arrive together. Nobody could read a number for each.
        if (numbersOfUpdate.TryGetValue((hit.UnitId, type), out var number))
        {
            number.Value += hit.AmountWithoutMaxClamp;
            return;
        }
        numbersOfUpdate[(hit.UnitId, type)] = Play(type, hit.ImpactPosition, hit.AmountWithoutMaxClamp, "", Sways[nextSway]);
        nextSway = (nextSway + 1) % Sways.Length;
    }

    // A quiet mission is about the one shot that ends it. Machines and giants have no such head.
    ValueEffectTypes TypeOf(in UnitDamagedEvent hit)
    {
        if (!hit.IsCritical)
            return hit.IsSpecial ? ValueEffectTypes.DamageSpecial : ValueEffectTypes.Damage;
        return showHeadshots && hit.IsLethal && units.Get(hit.UnitId).model is { IsFlying: false, IsBoss: false }
            ? ValueEffectTypes.DamageHeadshot
            : ValueEffectTypes.DamageCritical;
    }

    void ShowBuff(in BuffAppliedEvent applied)
    {
        if (!buffs.TryGet(applied.BuffEntityId, out var buff) || buff.model.IsHidden || !positions.TryGet(applied.TargetId, out var target))
            return;

        // Heroes stand closer than a name is long, so what several of them get is named once, over their middle.
        var (place, isOnHero) = (target.position + BuffOffset, heroes.Has(applied.TargetId));
        if (isOnHero && squadBuffsOfUpdate.TryGetValue(applied.BuffKey, out var shown))
            shown.Name.WorldPos = Vector3.Lerp(shown.Name.WorldPos, place, 1f / ++shown.Heroes);
        else
            shown = (Play(ValueEffectTypes.Buff, place, 0, applied.BuffKey, sway: 0), 1);
        if (isOnHero)
            squadBuffsOfUpdate[applied.BuffKey] = shown;
    }

    ValueEffectDynamicData Play(ValueEffectTypes type, Vector3 position, BigDouble value, string text, float sway)
    {
        var effect = Play();
        (effect.ValueEffectType.Value, effect.WorldPos, effect.Value, effect.ValueText, effect.Sway) = (type, position, value, text, sway);
        return effect;
    }
}
