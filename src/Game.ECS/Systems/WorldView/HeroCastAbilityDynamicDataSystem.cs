/*
 * Collects the casts of each update in a queue and shows at most one banner per update, spaced by
 * a short delay. Each banner gets the lowest row that no playing banner holds.
 */
using Engine.Reactive;
using Game.Domain.Abilities;
using Game.Domain.Heroes;
using Game.ECS.DynamicData;
using Game.ECS.Events.Abilities;

namespace Game.ECS.Systems.WorldView;

/// <summary>Announces the skills that heroes use, one after the other.</summary>
public sealed class HeroCastAbilityDynamicDataSystem : OneShotDynamicDataSystem<HeroCastSkillUiDynamicData>
{
    const float ABILITY_CAST_SHOW_DELAY = 0.3f;

    [Inject] readonly EventChannel<AbilityCastEvent> abilitiesCast;
    [Inject] readonly AbilitiesModel abilitiesModel;
    [Inject] readonly HeroesModel heroesModel;

    readonly Queue<(string HeroKey, string SkillKey)> waiting = new(8);
    float delay;

    protected override int UsualCount => 5;

    public override void Dispose()
    {
        // The queue and the delay outlive a battle unless they are reset here.
        waiting.Clear();
        delay = 0;
        base.Dispose();
    }

    protected override HeroCastSkillUiDynamicData Create(Lifetime lifetime) => new();

    protected override void PlayNew(float deltaTime)
    {
        // A banner that has waited for the length of a whole banner is outdated.
        if (Playing.Exists(static banner => banner.IsPlayed))
            waiting.Clear();
        foreach (ref readonly var cast in abilitiesCast.Current)
            Note(cast);

        // Runs on below 0 while nothing waits, so a cast after a pause shows at once. Of two casts
        // in one update the second follows about 0.3 seconds later.
        delay -= deltaTime;
        if (delay > 0 || !waiting.TryDequeue(out var next))
            return;
        delay = ABILITY_CAST_SHOW_DELAY;
        // Asked before Play, so that the new banner, whose row isn't set yet, can't count as
        // taken.
        var row = FreeRow();
        var banner = Play();
        (banner.HeroKey, banner.SkillKey, banner.Row) = (next.HeroKey, next.SkillKey, row);
    }

    void Note(in AbilityCastEvent cast)
    {
        // Casts without a known hero or ability are dropped, as are hidden ones.
        if (cast.HeroCasterGuid is { } caster && heroesModel.TryGetByGuid(caster, out var hero)
            && abilitiesModel.TryGetByGuid(cast.SkillGuid, out var ability) && !ability.Cast.hiddenCast)
            waiting.Enqueue((hero.Key, ability.Key));
    }

    int FreeRow()
    {
        var taken = 0;
        foreach (var banner in Playing)
            taken |= 1 << banner.Row;
        // Rows 0 and 2 make the bits 101; inverted, the lowest set bit is 1, so row 1 is free.
        return BitOperations.TrailingZeroCount(~taken);
    }
}
