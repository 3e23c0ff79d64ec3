using System.Numerics;
using Engine.Ecs;
using Engine.Effects;
using Game.Domain.Buffs;
using Game.Domain.Definitions;
using Game.ECS.Components.Buffs;
using Game.ECS.Components.Common;
using Game.ECS.Components.Effects;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Units;
using Game.ECS.Events.Buffs;
using Game.ECS.Events.Weapons;
using Game.ECS.Requests.Buffs;
using Game.ECS.Requests.Units;
using Game.ECS.Scripts;
using Game.ECS.Systems.Effects;

namespace Game.Tests.Battle;

public sealed class BuffTests : QuietStreet
{
    const string Burning = "buff_Burning";
    const string Marked = "buff_Marked";
    const string Mending = "buff_Mending";
    const string Guarded = "buff_Guarded";
    const string SpinningUp = "buff_Spinning_Up";

    Entity Hero => Heroes[0];

    Entity Caster => Heroes[1];

    [Fact]
    public void Each_stack_runs_out_in_its_own_time_and_the_buff_ends_with_the_last()
    {
        Publish(Give(SpinningUp, Hero));
        var buff = Find(SpinningUp, Hero)!;
        Game.Run(2);
        Publish(Give(SpinningUp, Hero, stacks: 2));
        Assert.Equal(3, buff.Stacks);

        Game.Run(buff.MaxDuration - 1);
        Assert.Equal(2, buff.Stacks);
        Assert.Equal(1, buff.FirstDuration, tolerance: 0.05);

        Game.Run(1.1f);
        Assert.True(buff.IsDisposed);
        Assert.Empty(All<BuffComponent>());
    }

    [Fact]
    public void A_renewed_buff_acts_and_shows_until_its_new_end()
    {
        var unit = Spawn();
        var coat = Get<SkinMeshRendererComponent>(unit).coat;
        Publish(Give(Burning, unit));
        var duration = Find(Burning, unit)!.MaxDuration;
        Game.Run(duration - 1);

        Publish(Give(Burning, unit));
        Game.Run(duration - 1);
        Assert.True(EnemyOf(unit).VulnerabilityPercent > 0 && coat.GlowStrength > 0);

        Game.Run(1.5f);
        Assert.True(EnemyOf(unit).VulnerabilityPercent == 0 && coat.IsIdle);
    }

    [Fact]
    public void Flames_come_off_the_body_that_burns_and_whoever_is_out_of_sight_has_no_outline()
    {
        var (effects, figure) = (Game.Get<TimedEffectsSystem>(), Get<SkinMeshRendererComponent>(Spawn()).figure);
        var unit = Units.Single();
        var burning = effects.SpawnAtTargetBody("prefabs/Buffs/Burning.prefab", unit, 0.5f);
        Assert.All(FlamesOf(burning), flames => Assert.Same(figure, flames.Source));

        effects.SpawnAtTargetBody("prefabs/Buffs/Out Of Sight.prefab", unit, 0.5f);
        Game.Run(0.4f);
        Assert.False(figure.Outlined);
        Game.Run(1);
        Assert.True(figure.Outlined);

        // This one uses the same object again.
        Assert.All(FlamesOf(effects.Spawn(Vector3.Zero, Quaternion.Identity, "prefabs/Buffs/Burning.prefab", 1)), flames => Assert.Null(flames.Source));

        Particles[] FlamesOf(Entity effect) => Get<GameObjectComponent>(effect).gameObject.Get<ParticlesShape>()!.particles;
    }

    [Fact]
    public void The_end_of_one_buff_leaves_the_look_and_the_protection_of_another()
    {
        var coat = Get<SkinMeshRendererComponent>(Get<SkinComponent<BodyKey>>(Hero).skinEntity).coat;
        Publish(Give(Guarded, Hero), Give(Mending, Hero));
        Game.Run(0.5f);

        Publish(new CancelBuffsAllRequest(Mending));
        Game.Run(0.5f);
        Assert.Equal(Caster, Get<HeroDamageTransferMarker>(Hero).commonReceiverId);
        Assert.False(coat.IsIdle);

        Publish(new CancelBuffsAllRequest(Guarded));
        Assert.False(Has<HeroDamageTransferMarker>(Hero));
    }

    [Fact]
    public void A_unique_buff_given_twice_in_a_frame_stays_on_the_second_only()
    {
        Row(Mending).isUnique = true;

        Publish(Give(Mending, Hero), Give(Mending, Caster));

        Assert.Equal((false, true), (Find(Mending, Hero) != null, Find(Mending, Caster) != null));
    }

    [Fact]
    public void A_group_ends_together_and_each_end_is_told_once()
    {
        Row(Mending).isGrouped = true;
        Publish(Give(Mending, Hero), Give(Mending, Caster));
        var cancel = new CancelBuffRequest(Find(Mending, Hero)!.Guid);

        Publish(cancel, cancel);
        Game.RunFrames(1);

        Assert.Equal([Hero, Caster], Game.World.Events<BuffExpiredEvent>().Current.ToArray().Select(end => end.BuffOwnerEntityId));
        Assert.Equal(2, Game.World.Events<BuffCanceledEvent>().Current.Length);
    }

    [Fact]
    public void Requests_that_can_not_be_served_do_not_hold_up_the_next()
    {
        var dead = Spawn();
        Kill(dead);

        Publish(Give(Mending, Entity.Invalid), Give(Burning, dead), Give(Mending, Caster, stacks: 0), Give(Mending, Hero));

        Assert.Equal(Hero, Get<BuffComponent>(Assert.Single(All<BuffComponent>())).targetEntity);
    }

    [Fact]
    public void A_taunt_points_at_its_caster_and_ends_with_its_own_buff_only()
    {
        var unit = Spawn();
        Publish(Give("buff_Provoked", unit), Give(Marked, unit));

        Publish(new CancelBuffsAllRequest(Marked));
        Assert.Equal(Caster, Get<UnitTauntedMarker>(unit).targetEntityId);

        Publish(new CancelBuffsAllRequest("buff_Provoked"));
        Assert.False(Has<UnitTauntedMarker>(unit));
    }

    [Fact]
    public void A_collecting_buff_adds_up_the_hits_on_its_hero()
    {
        Row(Mending).collectTargetDamage = true;
        Publish(Give(Mending, Hero));

        Publish(HitOnHero(Hero, 7), HitOnHero(Hero, 5), HitOnHero(Caster, 9));
        Game.RunFrames(1);

        Assert.Equal(12, Find(Mending, Hero)!.CollectedDamage.ToDoubleUnsafe(), tolerance: 0.001);
    }

    [Fact]
    public void Death_ends_all_buffs_but_those_that_wait_for_a_heros_revival()
    {
        Row(Marked).keepAlive = true;
        var (fallen, leaving) = (Spawn(), Spawn(x: 2));
        Publish(Give(Marked, Hero), Give(Mending, Hero), Give(Marked, fallen), Give(Marked, leaving));

        Kill(fallen);
        Publish(new UnitDestroyRequest(leaving));
        Publish(HitOnHero(Hero, Deadly));
        Game.RunFrames(2);

        Assert.Same(Find(Marked, Hero), Get<BuffComponent>(Assert.Single(All<BuffComponent>())).model);
    }

    [Fact]
    public void A_shot_and_an_empty_magazine_end_only_the_buffs_that_say_so_of_that_hero()
    {
        Row(Mending).cancelOnShot = true;
        Publish(Give(Mending, Hero), Give(SpinningUp, Hero), Give(Mending, Caster), Give(SpinningUp, Caster));

        Game.World.Events<WeaponShotEvent>().NextFrame(new WeaponShotEvent(Hero, Entity.Invalid));
        Game.World.Events<WeaponOutOfAmmoEvent>().NextFrame(new WeaponOutOfAmmoEvent(Caster));
        Game.RunFrames(1);

        Assert.Equal([SpinningUp], Get<BuffOwnerComponent>(Hero).appliedBuffs.Keys);
        Assert.Equal([Mending], Get<BuffOwnerComponent>(Caster).appliedBuffs.Keys);
    }

    [Fact]
    public void A_gun_shows_more_of_its_heat_with_more_stacks()
    {
        int Shown() => Get<BuffStackEffectComponent>(All<BuffStackEffectComponent>().Single()).effects.Count(part => part.visual.Active);

        Publish(Give(SpinningUp, Hero));
        Game.Run(1);
        Assert.Equal(1, Shown());
        Publish(Give(SpinningUp, Hero, stacks: 15));
        Assert.Equal(3, Shown());
        Game.RunUntil(() => Find(SpinningUp, Hero)!.Stacks == 15);
        Assert.Equal(2, Shown());
    }

    [Fact]
    public void An_effect_that_left_with_a_giant_has_its_own_size_on_the_next_hero()
    {
        var giant = Spawn("Desert_1_Bulwark");
        Publish(Give(Mending, giant));
        Game.RunFrames(1);
        var effect = Get<GameObjectComponent>(All<BuffEffectComponent>().Single()).gameObject;
        Assert.True(effect.Transform.LocalScale.Y > 1);

        Publish(new UnitDestroyRequest(giant));
        Publish(Give(Mending, Hero));
        Game.RunFrames(1);

        Assert.Equal((true, Vector3.One), (effect.Active, effect.Transform.LocalScale));
    }

    ApplyBuffRequest Give(string key, Entity target, int stacks = 1) => new(target, Caster, key, ModelOf(Caster).Guid, stacks);

    BuffDef Row(string key) => Game.Get<BuffsModel>().Get(key).Def;

    AliveBuffModel? Find(string key, Entity target) =>
        Get<BuffOwnerComponent>(target).appliedBuffs?.TryGetValue(key, out var buff) == true ? Get<BuffComponent>(buff).model : null;
}
