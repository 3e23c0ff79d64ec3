/*
 * Defines the states of a hero's state machine and the extension methods that move it between
 * them. Each state wraps a struct from HeroStates, and a sub-state is built on its parent, so one
 * transition can hand over data for both. Some methods first ask Expect for the state they must
 * start from; in any other state they log an error and change nothing. The rest, such as Die and
 * FinishSkill, make no such check here.
 */
using Engine.Hosting;
using Game.ECS.Components.Abilities;
using Machine = Velmora.Ecs.StateMachine<Game.ECS.Components.Heroes.HeroComponent>;

namespace Game.ECS.Components.Heroes;

/// <summary>The only transitions between the states of a hero.</summary>
public static class HeroFsm
{
    // A hero who has just ducked stays down for a moment, so that players can't flicker in and out of cover.
    const float AimDelayAfterAiming = 0.3f;
    /// <summary>
    /// Goes into startAimDelay after a reload: 0.1 seconds, against 0.3 after aiming.
    /// </summary>
    const float AimDelayAfterReloading = 0.1f;

    // Metres a second: a run that can still be stopped at every corner.
    const float PatrolSpeed = 2.875f;

    const float DelayAfterPatrolMove = 0.1f;

    /// <summary>
    /// The three parents must stay above the sub-states: static fields are initialised in the order
    /// of the text, so a parent further down would still be null when passed on.
    /// </summary>
    static readonly FsmState<HeroStates.Cover> Cover = new();
    static readonly FsmState<HeroStates.Ability> Skill = new();
    static readonly FsmState<HeroStates.Patrol> Patrol = new();

    public static readonly FsmState<HeroStates.Cover, HeroStates.Cover.Reloading> CoverReloading = new(Cover);
    public static readonly FsmState<HeroStates.Cover, HeroStates.Cover.Idle> CoverIdle = new(Cover);
    public static readonly FsmState<HeroStates.Aiming> Aiming = new();
    public static readonly FsmState<HeroStates.Ability, HeroStates.Ability.OnTarget> SkillOnTarget = new(Skill);
    public static readonly FsmState<HeroStates.Ability, HeroStates.Ability.Idle> SkillIdle = new(Skill);
    public static readonly FsmState<HeroStates.Patrol, HeroStates.Patrol.PreparePatrolMove> PreparePatrolMove = new(Patrol);
    public static readonly FsmState<HeroStates.Patrol, HeroStates.Patrol.PatrolMove> PatrolMove = new(Patrol);
    public static readonly FsmState<HeroStates.Patrol, HeroStates.Patrol.EndPatrolMove> EndPatrolMove = new(Patrol);
    public static readonly FsmState<HeroStates.Dead> Dead = new();

    public static void StartCover(this ref Machine machine) => machine.GoTo(CoverIdle);

    public static void StartAiming(this ref Machine machine) => machine.GoTo(Aiming);

    public static void FinishAiming(this ref Machine machine)
    {
        if (Expect(machine, Aiming))
            machine.GoTo(CoverIdle, new HeroStates.Cover { startAimDelay = AimDelayAfterAiming });
    }

    public static void StartReloading(this ref Machine machine)
    {
        if (!Expect(machine, CoverIdle))
            return;
        // Reset only once the state check has passed, so a refused call leaves the progress alone;
        // without it a new reload could begin at the value the last one left.
        machine.World.Store<HeroComponent>().Get(machine.Owner).reloading = 0;
        machine.GoTo(CoverReloading);
    }

    public static void FinishReloading(this ref Machine machine)
    {
        if (Expect(machine, CoverReloading))
            machine.GoTo(CoverIdle, new HeroStates.Cover { startAimDelay = AimDelayAfterReloading });
    }

    /// <summary>
    /// The skill's entity must already carry its AbilityCastMarker, because the target is read from
    /// there. With aimCast the hero goes to SkillOnTarget and takes the target along; without it
    /// the target is dropped and SkillIdle follows.
    /// </summary>
    public static void CastSkill(this ref Machine machine, Entity skillEntity)
    {
        var ability = new HeroStates.Ability { skillEntity = skillEntity };
        var target = machine.World.Store<AbilityCastMarker>().Get(skillEntity).targetEntity;
        if (machine.World.Store<AbilityComponent>().Get(skillEntity).model.Cast.aimCast)
            machine.GoTo(SkillOnTarget, ability, new HeroStates.Ability.OnTarget { targetEntity = target });
        else
            machine.GoTo(SkillIdle, ability);
    }

    /// <summary>
    /// Hands over no startAimDelay, unlike the returns to cover from aiming and reloading.
    /// </summary>
    public static void FinishSkill(this ref Machine machine) => machine.GoTo(CoverIdle);

    public static void StartPreparePatrolMove(this ref Machine machine, float duration) =>
        machine.GoTo(PreparePatrolMove, data: new() { duration = duration });

    public static void StartPatrolMove(this ref Machine machine, int targetZoneNumber) =>
        machine.GoTo(PatrolMove, data: new() { speed = PatrolSpeed, targetZoneNumber = targetZoneNumber });

    /// <summary>
    /// The zone's number is passed in again because EndPatrolMove keeps its own copy, apart from
    /// that of PatrolMove.
    /// </summary>
    public static void FinishPatrolMove(this ref Machine machine, int targetZoneNumber)
    {
        if (Expect(machine, PatrolMove))
            machine.GoTo(EndPatrolMove, data: new() { duration = DelayAfterPatrolMove, targetZoneNumber = targetZoneNumber });
    }

    public static void Die(this ref Machine machine) => machine.GoTo(Dead);

    public static void Revive(this ref Machine machine)
    {
        if (Expect(machine, Dead))
            machine.GoTo(CoverIdle);
    }

    // A transition that is asked for in the wrong state is refused.
    static bool Expect(in Machine machine, IFsmStateBase state)
    {
        if (!machine.StateIs(state))
            LogInvalidState(machine.CurrentState);
        return machine.StateIs(state);
    }

    static void LogInvalidState(IFsmStateBase? state) => Log.Error($"{state?.Name}");
}
