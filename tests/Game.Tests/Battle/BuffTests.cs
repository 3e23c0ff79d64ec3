/*
 * Covers the life of buffs on heroes and enemies: stacking, renewal, cancelling, grouping, death,
 * and the marks and looks they leave on their target. Tests bend a buff's definition through Kind
 * where they need a special rule, publish requests built by Give and Hurt, and read the result
 * through Find or the components. They often read right after Publish, so they need the street to
 * have the requests served by the time it returns. The first hero is mostly the target and the
 * second is the caster of every buff given here.
 */
using System.Numerics;
using Engine.Ecs;
using Game.Domain.Buffs;
using Game.Domain.Definitions;
using Game.ECS.Components.Buffs;
using Game.ECS.Components.Effects;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Units;
using Game.ECS.Events.Buffs;
using Game.ECS.Events.Weapons;
using Game.ECS.Requests.Buffs;
using Game.ECS.Requests.Heroes;
using Game.ECS.Requests.Units;
using Xunit;

namespace Game.Tests.Battle;

public sealed class BuffTests : IDisposable
{
    const string Burning = "buff_Burning";
    const string Marked = "buff_Marked";
    const string Mending = "buff_Mending";
    const string Guarded = "buff_Guarded";
    const string SpinningUp = "buff_Spinning_Up";

    /// <summary>
    /// xUnit makes a new instance of the class for each test, so every test starts with its own
    /// street and Dispose ends it.
    /// </summary>
    readonly QuietStreet street = new();

    public void Dispose() => street.Dispose();

    WholeGame Game => street.Game;

    Entity Hero => street.Heroes[0];

    Entity Caster => street.Heroes[1];

    [Fact]
    public void Each_stack_runs_out_in_its_own_time_and_the_buff_ends_with_the_last()
    {
        street.Publish(Give(SpinningUp, Hero));
        var buff = Find(SpinningUp, Hero)!;
        Game.Run(2);
        street.Publish(Give(SpinningUp, Hero, stacks: 2));
        Assert.Equal(3, buff.Stacks);

        // With a duration D, the first stack ends at D and the two given at second 2 end at D + 2.
        // This run stops at D + 1, where two stacks are left with one second to go.
        Game.Run(buff.MaxDuration - 1);
        Assert.Equal(2, buff.Stacks);
        Assert.Equal(1, buff.FirstDuration, tolerance: 0.05);

        Game.Run(1.1f);
        Assert.True(buff.IsDisposed);
        Assert.Empty(street.All<BuffComponent>());
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void A_renewed_buff_acts_and_shows_until_its_new_end()
    {
        var unit = street.Spawn();
        var coat = street.Get<SkinMeshRendererComponent>(unit).coat;
        street.Publish(Give(Burning, unit));
        var duration = Find(Burning, unit)!.MaxDuration;
        Game.Run(duration - 1);

        street.Publish(Give(Burning, unit));
        // With a duration of 5 the buff is renewed at 4 and would have ended at 5. The check at 8
        // is past the old end and before the new one at 9; the last check comes at 9.5.
        Game.Run(duration - 1);
        Assert.True(street.Model(unit).VulnerabilityPercent > 0 && coat.GlowStrength > 0);

        Game.Run(1.5f);
        Assert.True(street.Model(unit).VulnerabilityPercent == 0 && coat.IsIdle);
    }

    [Fact]
    public void The_end_of_one_buff_leaves_the_look_and_the_protection_of_another()
    {
        // A hero's coat hangs on a separate skin entity, so it is reached through the skin
        // component; an enemy carries its renderer itself.
        var coat = street.Get<SkinMeshRendererComponent>(street.Get<SkinComponent<BodyKey>>(Hero).skinEntity).coat;
        street.Publish(Give(Guarded, Hero), Give(Mending, Hero));
        Game.Run(0.5f);

        street.Publish(new CancelBuffsAllRequest(Mending));
        Game.Run(0.5f);
        // The transfer to the caster comes from the guarding buff and must outlive the mending
        // one, as must a coat that still shows something.
        Assert.Equal(Caster, street.Get<HeroDamageTransferMarker>(Hero).commonReceiverId);
        Assert.False(coat.IsIdle);

        street.Publish(new CancelBuffsAllRequest(Guarded));
        Assert.False(street.Has<HeroDamageTransferMarker>(Hero));
    }

    [Fact]
    public void A_unique_buff_given_twice_in_a_frame_stays_on_the_second_only()
    {
        Kind(Mending).isUnique = true;

        // Both requests go out in one call, so the second has to displace a buff that was given
        // only just before it.
        street.Publish(Give(Mending, Hero), Give(Mending, Caster));

        Assert.Equal((false, true), (Find(Mending, Hero) != null, Find(Mending, Caster) != null));
    }

    [Fact]
    public void A_group_ends_together_and_each_end_is_told_once()
    {
        Kind(Mending).isGrouped = true;
        street.Publish(Give(Mending, Hero), Give(Mending, Caster));
        var cancel = new CancelBuffRequest(Find(Mending, Hero)!.Guid);

        // The same cancel is sent twice and names only the hero's buff. The caster's must end
        // through the group, and the doubled request must not add a third event.
        street.Publish(cancel, cancel);
        Game.RunFrames(1);

        Assert.Equal([Hero, Caster], Game.World.Events<BuffExpiredEvent>().Current.ToArray().Select(end => end.BuffOwnerEntityId));
    }

    [Fact]
    public void Requests_that_can_not_be_served_do_not_hold_up_the_next()
    {
        var dead = street.Spawn();
        street.Kill(dead);

        // The first three have no target, a dead target and no stacks. The good request stands
        // last, so a failure on any of them would show as a missing buff.
        street.Publish(Give(Mending, Entity.Invalid), Give(Burning, dead), Give(Mending, Caster, stacks: 0), Give(Mending, Hero));

        Assert.Equal(Hero, street.Get<BuffComponent>(Assert.Single(street.All<BuffComponent>())).targetEntity);
    }

    [Fact]
    public void A_taunt_points_at_its_caster_and_ends_with_its_own_buff_only()
    {
        var unit = street.Spawn();
        // Give names the caster as the source of both buffs, so the marker's target tells who
        // taunted; cancelling the other buff must leave it alone.
        street.Publish(Give("buff_Provoked", unit), Give(Marked, unit));

        street.Publish(new CancelBuffsAllRequest(Marked));
        Assert.Equal(Caster, street.Get<UnitTauntedMarker>(unit).targetEntityId);

        street.Publish(new CancelBuffsAllRequest("buff_Provoked"));
        Assert.False(street.Has<UnitTauntedMarker>(unit));
    }

    [Fact]
    public void A_collecting_buff_adds_up_the_hits_on_its_hero()
    {
        Kind(Mending).collectTargetDamage = true;
        street.Publish(Give(Mending, Hero));

        // Two hits on the hero add up to 7 + 5 = 12, and the 9 on the caster must stay out of the
        // sum.
        street.Publish(Hurt(Hero, 7), Hurt(Hero, 5), Hurt(Caster, 9));
        Game.RunFrames(1);

        Assert.Equal(12, Find(Mending, Hero)!.CollectedDamage.ToDoubleUnsafe(), tolerance: 0.001);
    }

    [Fact]
    public void Death_ends_all_buffs_but_those_that_wait_for_a_heros_revival()
    {
        Kind(Marked).keepAlive = true;
        var (fallen, leaving) = (street.Spawn(), street.Spawn(x: 2));
        street.Publish(Give(Marked, Hero), Give(Mending, Hero), Give(Marked, fallen), Give(Marked, leaving));

        street.Kill(fallen);
        // This enemy is removed without being killed, a second way out that must clear its buffs
        // too.
        street.Publish(new UnitDestroyRequest(leaving));
        street.Publish(Hurt(Hero, 1e9));
        Game.RunFrames(2);

        // Of four buffs just one may remain, the kept one on the fallen hero. The same kind on the
        // two enemies goes, though it has the same keepAlive flag.
        Assert.Same(Find(Marked, Hero), street.Get<BuffComponent>(Assert.Single(street.All<BuffComponent>())).model);
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void A_shot_and_an_empty_magazine_end_only_the_buffs_that_say_so_of_that_hero()
    {
        Kind(Mending).cancelOnShot = true;
        // Both heroes get both buffs, but then one only shoots and the other only runs dry. Each
        // must lose one buff and keep the other, which shows that neither event reaches across
        // heroes or kinds.
        street.Publish(Give(Mending, Hero), Give(SpinningUp, Hero), Give(Mending, Caster), Give(SpinningUp, Caster));

        Game.World.Events<WeaponShotEvent>().NextFrame(new WeaponShotEvent(Hero, Entity.Invalid));
        Game.World.Events<WeaponOutOfAmmoEvent>().NextFrame(new WeaponOutOfAmmoEvent(Caster));
        Game.RunFrames(1);

        Assert.Equal([SpinningUp], street.Get<BuffOwnerComponent>(Hero).appliedBuffs.Keys);
        Assert.Equal([Mending], street.Get<BuffOwnerComponent>(Caster).appliedBuffs.Keys);
    }

    [Fact]
    public void A_gun_shows_more_of_its_heat_with_more_stacks()
    {
        int Shown() => street.Get<BuffStackEffectComponent>(street.All<BuffStackEffectComponent>().Single()).effects.Count(part => part.visual.Active);

        street.Publish(Give(SpinningUp, Hero));
        Game.Run(1);
        Assert.Equal(1, Shown());
        // Fifteen more on top of the first make sixteen stacks and light a third part. When the
        // first stack runs out fifteen are left, and the third part must go dark again.
        street.Publish(Give(SpinningUp, Hero, stacks: 15));
        Assert.Equal(3, Shown());
        Game.RunUntil(() => Find(SpinningUp, Hero)!.Stacks == 15);
        Assert.Equal(2, Shown());
    }

    ApplyBuffRequest Give(string key, Entity target, int stacks = 1) => new(target, Caster, key, street.Get<HeroComponent>(Caster).model.Guid, stacks);

    static HeroDamageRequest Hurt(Entity hero, double damage) => new(hero, Entity.Invalid, Entity.Invalid, damage, 0, Vector3.Zero, DamageThroughCover: true);

    /// <summary>
    /// Returns the game's own definition, so a change made through it must come before the buff is
    /// given to count from the start.
    /// </summary>
    BuffDef Kind(string key) => Game.Get<BuffsModel>().Get(key).Def;

    /// <summary>
    /// Gives null both when the target has no table of buffs yet and when the key is not in it.
    /// </summary>
    AliveBuffModel? Find(string key, Entity target) =>
        street.Get<BuffOwnerComponent>(target).appliedBuffs?.TryGetValue(key, out var buff) == true ? street.Get<BuffComponent>(buff).model : null;
}
