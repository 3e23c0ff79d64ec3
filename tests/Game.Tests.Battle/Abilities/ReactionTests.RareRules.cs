/*
 * Each method here sets up one ability rule, brings about the event the rule speaks of, and checks
 * health, casts, hits or projectiles for the result. RareRules maps a rule's name to its method,
 * and the theory A_rule_that_no_row_uses_yet_holds_all_the_same runs one entry at a time on a test
 * instance of its own. A method first calls Teach, or builds the PracticeRange itself, because
 * range is null until then. Settings on an ability's Cast are changed after that but before the
 * cast they are meant for.
 */
using System.Numerics;
using Engine.Ecs;
using Game.Domain.Boosts;
using Game.Domain.Cutscenes;
using Game.Domain.Heroes;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Destructibles;
using Game.ECS.Components.Effects;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Input;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Projectiles;
using Game.ECS.Components.Units;
using Game.ECS.Events.Heroes;
using Game.ECS.Events.Units;
using Game.ECS.Requests.Abilities;
using Game.ECS.Requests.Buffs;
using Game.ECS.Requests.Destructibles;
using Game.ECS.Requests.Heroes;
using Game.ECS.Systems.Input;
using Game.ECS.Systems.Projectiles;
using static Game.Domain.Boosts.AbilityParameter;

namespace Game.Tests.Battle.Abilities;

public sealed partial class ReactionTests
{
    /// <summary>
    /// This is the skill that BeginCast and Cast set off for the hero. Rockets and Healing belong
    /// to the enemies Helicopter and Medic, so teaching those keys changes what such enemies do
    /// once they are added.
    /// </summary>
    const string Grenade = "ThrowGrenade";
    const string Rockets = "HeliCommon1";
    const string Healing = "PatchUp";
    const string Helicopter = "Desert_1_Helicopter_Common";
    const string Medic = "Desert_1_Medic";

    /// <summary>
    /// The names double as theory data, and each delegate takes the test because a static table has
    /// no instance to call. This form of initialiser overwrites a repeated key in silence, so two
    /// cases of one rule need different names, as with target_at_ahead_pos, or one of them would
    /// never run.
    /// </summary>
    static readonly Dictionary<string, Action<ReactionTests>> RareRules = new()
    {
        ["on_barricade_repaired_chance"] = test => test.HealWhoseBarricadeStandsAgain(),
        ["on_projectile_destroyed_chance"] = test => test.AnswerALostRocket(),
        ["on_unit_jump_finish_chance"] = test => test.HealAtEachLanding(),
        ["on_lethal_damage_chance"] = test => test.HealInsteadOfFalling(),
        ["allow_input"] = test => test.KeepTheHandWhileCasting(),
        ["target_at_ahead_pos of a hero"] = test => test.ThrowStraightAhead(),
        ["target_at_ahead_pos of an enemy"] = test => test.FireAtTheSquadsMiddle(),
        ["segments"] = test => test.HealKin("segments"),
        ["parent"] = test => test.HealKin("parent"),
        ["bounce_on_death"] = test => test.LeapOnWhileItKills(),
        ["extra_projectile_speed"] = test => test.HurryTheGrenade(),
        ["consume_buff_key"] = test => test.UseABuffUp(),
        ["start_with_cooldown"] = test => test.WaitBeforeTheFirstUse(),
        ["condition_kills"] = test => test.StopAfterEnoughKills(),
        ["cancel_buffs_on_cast"] = test => test.CallItsBuffBack(),
        ["cutscene_key"] = test => test.AskForItsScene(),
        ["heal_by_hit_percent"] = test => test.HealByHalfOfTheHit(),
        ["force_field_transfer"] = test => test.ShieldByWhatWasBorneForOthers(),
        ["extra_cast_speed"] = test => test.ThrowSooner(),
        ["execute_condition_expression"] = test => test.CastInVain(),
        ["condition_react_on_reaction_cast_only"] = test => test.FollowReactionsOnly(),
        ["extra_repair"] = test => test.RepairMoreForSome(),
        ["weapon_effect_on_cast"] = test => test.GlowWhileCasting(),
    };

    /// <summary>
    /// The hero owns the ability, but the selector sends the heal to the friend whose barricade was
    /// repaired: 10 + 50 = 60.
    /// </summary>
    void HealWhoseBarricadeStandsAgain()
    {
        Teach([(AbilityReactOnBarricadeRepairedChance, 1), (AbilityHeal, 50)], def => def.customSelector = new() { specialTarget = "repaired_barricade" });
        var friend = range.Friends[0];
        range.ModelOf(friend).CurrentHealth = 10;
        // A covered blow falls on the barricade. It is large enough to break it, and the friend's
        // health stays at 10.
        range.Game.Execute(new ApplyDamageToHeroCommand(range.ModelOf(friend).Guid, 1e6, IsCovered: true));

        range.Ask(new HeroRepairBarricadeRequest(friend, 0.5));
        range.Game.RunFrames(3);

        Assert.Equal(60, range.ModelOf(friend).CurrentHealth);
    }

    /// <summary>
    /// Two medics know the ability, and only the one who owns the lost rocket may answer.
    /// </summary>
    void AnswerALostRocket()
    {
        // Boosts add up, so -1 takes away the chance to cast on cooldown. Otherwise the medics'
        // regular casts would mix with the reaction that is counted.
        Teach([(AbilityReactOnProjectileDestroyedChance, 1), (AbilityReactOnCooldownChance, -1)], key: Healing);
        range.Add(Medic);
        var other = range.Add(Medic, x: 2);

        var rocket = range.Game.Get<ProjectileSpawnSystem>().Spawn("Helicopter_Rocket", other, new Vector3(0, 5, 50), Vector3.Zero);
        // The rocket must first lose its invulnerability, or the damage asked for next could not
        // destroy it.
        range.Game.RunUntil(() => !range.Has<DestructibleInvulnerabilityComponent>(rocket));
        range.Ask(new DestructibleDamageRequest(rocket, range.Hero, 1e6));
        range.Game.RunFrames(4);

        // Assert.Single also fails if the first medic cast as well, or if the owner cast twice.
        Assert.Equal(other, range.Get<AbilityComponent>(Assert.Single(casts).SkillEntityId).ownerEntity);
    }

    /// <summary>
    /// The one who lands is not the medic who owns the ability, hence anyOwner. Health of 1 leaves
    /// the jumper room to be healed.
    /// </summary>
    void HealAtEachLanding()
    {
        Teach([(AbilityReactOnUnitJumpFinishChance, 1), (AbilityReactOnCooldownChance, -1)], def => def.anyOwner = true, Healing);
        range.Add(Medic);
        var jumper = range.EnemyOf(range.Add("Desert_1_Jumper", z: 3));
        jumper.CurrentHealth = 1;
        var landings = range.Watch<UnitJumpFinishedEvent>();

        // The wait ends on a landing or on a heal, whichever is first. If the heal came without a
        // landing, the check for a single landing would fail.
        range.Game.RunUntil(() => landings.Count > 0 || jumper.CurrentHealth > 1);
        Assert.Single(landings);
        range.Game.RunFrames(2);
        Assert.True(jumper.CurrentHealth > 1);
    }

    /// <summary>
    /// The blow must take nothing at all: 10 health and the heal of 50 make exactly 60.
    /// </summary>
    void HealInsteadOfFalling()
    {
        Teach([(AbilityReactOnLethalDamageChance, 1), (AbilityHeal, 50)], def => def.preventDeathOnUse = true);
        range.Model.CurrentHealth = 10;
        range.Hurt(range.Hero, 1e6);
        Assert.Equal(60, range.Model.CurrentHealth);
    }

    /// <summary>
    /// No end of touch is ever sent, so the hand stays down throughout. It must still count as
    /// holding in the middle of the cast, and the hero must be aiming again once the grenade has
    /// hit, without a new touch.
    /// </summary>
    void KeepTheHandWhileCasting()
    {
        Teach([], key: Grenade);
        range.Ability(Grenade).Cast.allowInput = true;
        range.Add();
        var hits = range.Watch<UnitDamagedEvent>();
        range.Game.Get<TouchInputSystem>().OnTouchStart();

        range.Game.Execute(new GainEnergyHeroCommand(range.Model.Guid, 1));
        range.Ask(new SkillActivateRequest(range.Ability(Grenade).SkillGuid));
        range.Game.RunFrames(3);
        Assert.Single(range.All<AbilityCastMarker>());
        Assert.True(range.Get<InputComponent>(range.Hero).isHolding);

        range.Game.RunUntil(() => hits.Count == 1 && range.Has<HeroStates.Aiming>(range.Hero), seconds: 5);
    }

    /// <summary>
    /// The enemy stands off to the side at x = 5, z = 20, so a throw aimed at them would differ
    /// from the expected point, 12 ahead of the hero and 1 up.
    /// </summary>
    void ThrowStraightAhead()
    {
        Teach([], key: Grenade);
        range.Ability(Grenade).Cast.targetAtAheadPos = true;
        range.Add(x: 5, z: 20);
        range.BeginCast(range.Hero);
        Assert.Equal(range.Get<PositionComponent>(range.Hero).position + new Vector3(0, 1, 12), FirstProjectile().targetPosition);
    }

    /// <summary>
    /// The helicopter casts unasked. Its first rocket must aim at a fixed point and not at a hero,
    /// and yet within four seconds each hero must have been hit. Distinct allows for several hits
    /// on one hero, and the order does not matter.
    /// </summary>
    void FireAtTheSquadsMiddle()
    {
        Teach([(AbilityDamageArea, 10)], key: Rockets);
        range.Ability(Rockets).Cast.targetAtAheadPos = true;
        range.Add(Helicopter, y: 6, z: 10);
        var hits = range.Watch<HeroDamagedEvent>();

        Assert.Equal(new Vector3(0, 0.5f, -6), FirstProjectile().targetPosition);
        range.Game.Run(4);
        Assert.Equivalent(range.Heroes, hits.Select(hit => hit.HeroId).Distinct(), strict: true);
    }

    /// <summary>
    /// The medic is the healer in both cases and only the direction of the kinship turns: for
    /// "segments" the patient is the medic's child, for "parent" the medic is the patient's child.
    /// The stranger is just as hurt but no kin, and must get nothing.
    /// </summary>
    void HealKin(string kin)
    {
        Teach([], def => def.customSelector = new() { specialTarget = kin }, Healing);
        var (medic, patient, stranger) = (range.Add(Medic), range.Add(x: 2), range.Add(x: 4));
        var (child, parent) = kin == "parent" ? (medic, patient) : (patient, medic);
        // The units were spawned apart, so the tie is made by hand, with both the reference to the
        // parent and the marker on the child.
        range.Get<UnitComponent>(child).parentEntity = parent;
        range.Game.World.Store<UnitChildMarker>().Add(child);
        var (healed, left) = (range.EnemyOf(patient), range.EnemyOf(stranger));
        healed.CurrentHealth = left.CurrentHealth = 1;

        range.Game.Run(2.5f);

        Assert.Equal((true, false), (healed.CurrentHealth > 1, left.CurrentHealth > 1));
    }

    /// <summary>
    /// The first two enemies are frail and die of 1000 damage, so the grenade leaps on from each.
    /// The third has 1e6 health and survives, which ends the leaping, so the fourth is never hit.
    /// The comparison covers the order of the hits too.
    /// </summary>
    void LeapOnWhileItKills()
    {
        // Taking 100 off the area leaves no splash, which would add hits on neighbours to the
        // list.
        Teach([(AbilityProjectileBounceOnDeath, 1), (AbilityDamageArea, -100), (AbilityDamage, 1000)], def => def.damageTarget = "All", Grenade);
        Entity[] row = [range.Add(isTough: false), range.Add(x: 2, isTough: false), range.Add(x: 4), range.Add(x: 6)];
        var hits = range.Watch<UnitDamagedEvent>();
        range.Cast();
        Assert.Equal(row[..3], hits.Select(hit => hit.UnitId));
    }

    /// <summary>
    /// The multiplier holds only the extra share, 0.5, and not the whole factor of 1.5.
    /// </summary>
    void HurryTheGrenade()
    {
        Teach([(AbilityExtraProjectileSpeedPercent, 0.5)], key: Grenade);
        range.Add();
        range.BeginCast(range.Hero);
        Assert.Equal(0.5f, FirstProjectile().additionalSpeedMultiplier);
    }

    /// <summary>
    /// The ability is sure to react whenever it is ready, but each use costs one stack of the buff.
    /// One stack is given, so half a second brings one use and leaves no buff.
    /// </summary>
    void UseABuffUp()
    {
        Teach([(AbilityReactOnCooldownChance, 1)], def => (def.consumeBuffKey, def.consumeBuffStacks) = ("buff_Mending", 1));
        range.Ask(new ApplyBuffRequest(range.Hero, range.Hero, "buff_Mending", range.Model.Guid, 1));
        range.Game.Run(0.5f);
        Assert.Equal(1, Reactions);
        Assert.Empty(range.BuffsOn(range.Hero));
    }

    void WaitBeforeTheFirstUse()
    {
        Teach([(AbilityReactOnCooldownChance, 1), (AbilityCooldown, 5)], def => def.startWithCooldown = true);
        // The range has already run half a second inside Teach, before casts were recorded, so
        // Uses is asked here instead of Reactions.
        Assert.Equal(0, range.Ability(Taught).Uses);
        range.Game.Run(5);
        Assert.Equal(1, Reactions);
    }

    /// <summary>
    /// The grenade reacts to its own finish, at most twice. In the first round the target survives,
    /// no kill is counted and both reactions come. In the second it dies, one kill exceeds 0.5, and
    /// the total stays at 2.
    /// </summary>
    void StopAfterEnoughKills()
    {
        Teach([(AbilityReactOnEffectFinishChance, 1), (AbilityChainReacts, 2), (AbilityConditionKillCount, 0.5)], key: Grenade);
        var target = range.EnemyOf(range.Add());
        // This enemy is still there after the target's death, so the reactions do not end merely
        // for want of an enemy.
        range.Add(x: 6, z: 30);
        range.Cast();
        range.Game.Run(5);
        Assert.Equal(2, Reactions);

        target.CurrentHealth = 1;
        range.Cast();
        range.Game.Run(5);
        Assert.Equal((true, 2), (target.IsDead, Reactions));
    }

    /// <summary>
    /// The friend holds the buff from an earlier use. The next cast must take it away there and put
    /// it on the hero, hence none on the friend and one on the hero.
    /// </summary>
    void CallItsBuffBack()
    {
        Teach([(AbilityReactOnOutOfAmmoChance, 1)], def => (def.heroBuff, def.cancelBuffsOnCast) = ("buff_Mending", true));
        var friend = range.Friends[0];
        range.Publish(new ApplyBuffRequest(friend, range.Hero, "buff_Mending", range.Model.Guid, 1));
        Assert.Single(range.BuffsOn(friend));

        Causes[AbilityReactOnOutOfAmmoChance](range, range.Hero);
        Assert.Equal((0, 1), (range.BuffsOn(friend).Length, range.BuffsOn(range.Hero).Length));
    }

    void AskForItsScene()
    {
        // The scene has to be in the content before the restart that reads it, and the ability is
        // pointed at it only afterwards. Teach has no place for this, so the range is built here,
        // and casts records nothing.
        range = new PracticeRange(prepare: prepared =>
        {
            // The new text ends with the marker it replaces, so the row is put in front of it and
            // the rest of the table stays as it was.
            prepared.Game.ChangeContent("Configs/main/cutscenes.txt", "# Needed:", "---\nkey: \"Boom\"\nprefab: \"prefabs/Buffs/Burning.prefab\"\n# Needed:");
            prepared.Game.Restart();
            prepared.Ability(Grenade).Cast.cutsceneKey = "Boom";
        });
        range.Add();
        Assert.False(range.Game.Get<CutscenesModel>().Get("Boom").Data.Requested.Value);
        range.BeginCast(range.Hero);
        Assert.True(range.Game.Get<CutscenesModel>().Get("Boom").Data.Requested.Value);
    }

    /// <summary>
    /// Half of the reported 40 is added to 10, which makes 30. The event alone is enough, and no
    /// shot is fired.
    /// </summary>
    void HealByHalfOfTheHit()
    {
        Teach([(AbilityReactOnShotHitChance, 1), (AbilityHealByHitPercent, 0.5)]);
        range.Model.CurrentHealth = 10;
        Tell(range, new HeroShotHitEvent { HeroEntityId = range.Hero, DamageAmount = 40 });
        Assert.Equal(30, range.Model.CurrentHealth);
    }

    /// <summary>
    /// Half of the 100 borne for others becomes a force field of 50. In the next mission the same
    /// cause must give 0, so the damage counted in one mission does not carry over.
    /// </summary>
    void ShieldByWhatWasBorneForOthers()
    {
        Teach([(AbilityReactOnOutOfAmmoChance, 1), (AbilityForceFieldTransferPercent, 0.5)]);
        range.Model.TransferedDamage = 100;
        Causes[AbilityReactOnOutOfAmmoChance](range, range.Hero);
        Assert.Equal(50, range.Model.CurrentForceField);

        range.Game.EnterMission(range.Game.Location.Key);
        range.Game.Run(0.5f);
        Causes[AbilityReactOnOutOfAmmoChance](range, range.Hero);
        Assert.Equal(0, range.Model.CurrentForceField);
    }

    /// <summary>
    /// Without an animation the delay of 2 seconds sets the time of the throw. An extra speed of 1
    /// doubles the pace, so it comes after 2 / (1 + 1) = 1 second: not yet at 0.9, but done by 1.1.
    /// </summary>
    void ThrowSooner()
    {
        Teach([(AbilityExtraCastSpeedPercent, 1)], key: Grenade);
        range.Ability(Grenade).Cast.castAnimation = null;
        range.Ability(Grenade).Cast.castDelay = 2;
        range.Add();
        range.BeginCast(range.Hero);
        range.Game.Run(0.9f);
        Assert.Empty(range.All<AbilityProjectileMarker>());
        range.Game.Run(0.2f);
        Assert.Single(range.All<AbilityProjectileMarker>());
    }

    /// <summary>
    /// A failed condition holds back the effect but not the cast: the first cause counts as a
    /// reaction and health stays at 10. Once a friend has the buff, the second heals to 60.
    /// </summary>
    void CastInVain()
    {
        Teach([(AbilityReactOnOutOfAmmoChance, 1), (AbilityHeal, 50)], def => def.executeConditionExpression = new("buff_Mending_exists"));
        range.Model.CurrentHealth = 10;
        Causes[AbilityReactOnOutOfAmmoChance](range, range.Hero);
        Assert.Equal((1, 10), (Reactions, range.Model.CurrentHealth));

        range.Publish(new ApplyBuffRequest(range.Friends[0], range.Hero, "buff_Mending", range.Model.Guid, 1));
        Causes[AbilityReactOnOutOfAmmoChance](range, range.Hero);
        Assert.Equal((2, 60), (Reactions, range.Model.CurrentHealth));
    }

    /// <summary>
    /// A grenade thrown by the player must not be followed. When it is itself thrown as a reaction,
    /// two casts count: the grenade's and that of the taught ability.
    /// </summary>
    void FollowReactionsOnly()
    {
        Teach([(AbilityReactOnActiveCastChance, 1)], def => (def.conditionReactOnReactionCastOnly, def.conditionActiveCastKey) = (true, Grenade));
        range.Add();
        range.Cast();
        Assert.Equal(0, Reactions);

        range.MakeSure(Grenade, AbilityReactOnOutOfAmmoChance);
        // The mission is entered again so that it begins with the grenade's new chance in place.
        range.Game.EnterMission(range.Game.Location.Key);
        range.Game.Run(0.5f);
        range.Add();
        Causes[AbilityReactOnOutOfAmmoChance](range, range.Hero);
        Assert.Equal(2, Reactions);
    }

    /// <summary>
    /// The extra repair of 1 doubles the base share for heroes with the owner's type of weapon, 0.2
    /// * (1 + 1) = 0.4, while the others stay at 0.2.
    /// </summary>
    void RepairMoreForSome()
    {
        Teach([(AbilityReactOnOutOfAmmoChance, 1), (AbilityRepairPercent, 0.2)], def =>
        {
            (def.repairTarget, def.targetsCount) = ("All", 5);
        });
        var table = new AbilityBoostsDef { extraRepair = new() { additive = new("1") } };
        range.Ability(Taught).RegisterBoost(lessons.Lifetime, table, range.Ability(Taught).FormulaContext, BoostInfos.Skill(Taught, range.Model.BoostWeaponTag.Tag));
        // The barricades are broken first, so that the share measured at the end is the repair
        // alone.
        foreach (var hero in range.Heroes)
            range.Game.Execute(new ApplyDamageToHeroCommand(range.ModelOf(hero).Guid, 1e6, IsCovered: true));
        Causes[AbilityReactOnOutOfAmmoChance](range, range.Hero);
        Assert.All(range.Heroes, hero =>
        {
            var model = range.ModelOf(hero);
            Assert.Equal(model.WeaponType == range.Model.WeaponType ? 0.4 : 0.2, (model.BarricadeCurrentHealth / model.BarricadeMaxHealth).ToDoubleUnsafe(), 0.001);
        });
    }

    /// <summary>
    /// The effect for the cast and the one for the use share a prefab but count apart, hence two
    /// more than before. Both must be gone some time after the cast, or they would pile up.
    /// </summary>
    void GlowWhileCasting()
    {
        Teach([], key: Grenade);
        range.Ability(Grenade).Cast.weaponEffectOnCast = range.Ability(Grenade).Cast.weaponEffectOnUse = "prefabs/Buffs/Burning.prefab";
        range.Add();
        var before = range.All<TimedEffectComponent>().Length;
        range.BeginCast(range.Hero);
        Assert.Equal(before + 2, range.All<TimedEffectComponent>().Length);
        range.Cast();
        range.Game.Run(3);
        Assert.Equal(before, range.All<TimedEffectComponent>().Length);
    }

    /// <summary>
    /// Waits for a projectile to appear, so a caller needs a cast under way or an enemy who casts
    /// unasked.
    /// </summary>
    ProjectileComponent FirstProjectile()
    {
        range.Game.RunUntil(() => range.All<AbilityProjectileMarker>().Length > 0);
        return range.Get<ProjectileComponent>(range.All<AbilityProjectileMarker>()[0]);
    }
}
