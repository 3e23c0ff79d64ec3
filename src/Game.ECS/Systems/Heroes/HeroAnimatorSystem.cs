/*
 * Drives the animators of worn body skins from the state of the heroes who own them. Each update
 * first clears timelines that have ended, then goes through the bodies: a previewed owner gets the
 * preview pose, a hero in battle gets the combat pose and then the patrol pose. The Play methods
 * are called from outside for single events and find the body through GetAnimator. They share the
 * animator layers with the update, and the TimelineAnimationMarker keeps timelines from
 * overlapping.
 */
using Engine.Animation;
using Game.ECS.Components.Common;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Movement;

namespace Game.ECS.Systems.Heroes;

/// <summary>Tells the body of every hero what the hero is doing.</summary>
public sealed class HeroAnimatorSystem : SystemBase
{
    const string RELOAD_LAYER_NAME = "Reload";
    const string MOVE_LAYER_NAME = "Move";
    const string PREVIEW_LAYER_NAME = "Preview";
    const string DEFAULT_PREVIEW_ANIM = "Preview_AR";
    /// <summary>
    /// Layer weight per second: a full fade between 0 and 1 takes about 0.29 s.
    /// </summary>
    const float LayerSpeed = 3.5f;

    static readonly int MovementSpeed = Animator.Id("MovementSpeed");
    static readonly int IdleToAim = Animator.Id("IdleToAim");
    static readonly int Reloading = Animator.Id("Reloading");
    static readonly int IsDead = Animator.Id("IsDead");
    static readonly int IsPatrol = Animator.Id("IsPatrol");
    static readonly int IsPreparePatrolMove = Animator.Id("IsPreparePatrolMove");
    static readonly int IsPatrolMove = Animator.Id("IsPatrolMove");
    static readonly int IsEndPatrolMove = Animator.Id("IsEndPatrolMove");
    static readonly int IsBeaten = Animator.Id("IsBeaten");
    static readonly int Supporting = Animator.Id("Supporting");
    static readonly int LoadMagazine = Animator.Id("LoadMagazine");
    static readonly int Cheer = Animator.Id("Cheer");
    static readonly int Zeal = Animator.Id("Zeal");
    /// <summary>
    /// ProcessPreview uses the enum value as the index, so the values of HeroReaction must run from
    /// 0 without gaps.
    /// </summary>
    static readonly int[] Reactions = [.. Enum.GetNames<HeroReaction>().Select(Animator.Id)];
    /// <summary>
    /// Index 0 holds WeaponValue1, which is why PoseInBattle compares the weapon type with i + 1.
    /// </summary>
    static readonly int[] WeaponValues = [.. Enumerable.Range(1, 6).Select(type => Animator.Id($"WeaponValue{type}"))];

    [Inject] readonly ComponentStore<AnimatorComponent> animators;
    [Inject] readonly ComponentStore<AimRigComponent> rigs;
    [Inject] readonly ComponentStore<OwnerHeroComponent> owners;
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<HeroStates.Patrol> patrols;
    [Inject] readonly ComponentStore<VelocityComponent> velocities;
    [Inject] readonly ComponentStore<DesiredSpeedComponent> desiredSpeeds;
    [Inject] readonly ComponentStore<HeroPreviewComponent> previews;
    [Inject] readonly ComponentStore<SkinComponent<BodyKey>> bodies;
    [Inject] readonly ComponentStore<TimelinesPlayerComponent> timelines;
    [Inject] readonly ComponentStore<TimelineAnimationMarker> playing;

    Filter wornBodies;
    Filter inTimeline;

    public override void OnAwake()
    {
        wornBodies = World.Filter.With<AnimatorComponent>().With<AimRigComponent>().With<OwnerHeroComponent>().Build();
        inTimeline = World.Filter.With<TimelineAnimationMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        foreach (var hero in inTimeline)
            EndTimelineIfOver(hero);

        foreach (var body in wornBodies)
        {
            var owner = owners.Get(body).entity;
            // The preview takes precedence if the owner has both components. A body whose owner
            // has neither is left as it is.
            if (previews.Has(owner))
                ProcessPreview(animators.Get(body).animator, ref previews.Get(owner));
            else if (heroes.Has(owner))
            {
                PoseInBattle(animators.Get(body).animator, rigs.Get(body), heroes.Get(owner), deltaTime);
                PoseOnPatrol(animators.Get(body).animator, heroes.Get(owner), deltaTime);
            }
        }
    }

    /// <summary>The animator of a hero's body skin, or of the entity itself if it has none.</summary>
    public Animator? GetAnimator(Entity entity) => animators.Get(bodies.TryGet(entity, out var body) ? body.skinEntity : entity).animator;

    public void PlayAnimation(Entity entity, string animationKey) => GetAnimator(entity)?.SetTrigger(animationKey);

    /// <summary>
    /// Raises the reload layer to full weight at once, where Fade would need several frames. From
    /// then on PoseInBattle decides: outside the CoverReloading state it fades the layer out again.
    /// </summary>
    public void PlayReload(Entity hero)
    {
        if (GetAnimator(hero) is not { } animator)
            return;
        animator.SetLayerWeight(animator.FindLayer(RELOAD_LAYER_NAME), 1);
        animator.SetTrigger(LoadMagazine);
    }

    /// <summary>Starts one of the hero's timelines, unless another is playing.</summary>
    public void PlayTimeline(Entity entity, string timelineKey)
    {
        // A timeline key that yields nothing also ends here, before any marker is set.
        if (playing.Has(entity) || timelines.Get(entity).GetTimeline(timelineKey) is not { director.IsPlaying: false } player)
            return;
        // Stays until EndTimelineIfOver sees that this director has stopped, and blocks other
        // timelines until then.
        playing.Set(entity, new TimelineAnimationMarker { activeDirector = player.director });
        // EndTimelineIfOver switches the object off, so it has to be switched on again before a
        // replay.
        player.director.Object.Active = true;
        player.director.Play();
    }

    /// <summary>Whoever still stands turns round and cheers until the battle is left, each in a rhythm of their own.</summary>
    public void PlayVictory()
    {
        foreach (var hero in World.Filter.With<HeroComponent>().Without<HeroDeadMarker>().Build())
            if (GetAnimator(hero) is { } animator)
            {
                // Drawn separately for each hero, so that the squad doesn't cheer in step.
                animator.SetFloat(Zeal, RandomUtils.Range(0.8f, 1.25f));
                animator.SetTrigger(Cheer);
            }
    }

    void EndTimelineIfOver(Entity hero)
    {
        if (playing.Get(hero).activeDirector is not { IsPlaying: false } director)
            return;
        director.Object.Active = false;
        playing.Remove(hero);
    }

    /// <summary>
    /// Takes the preview by reference because it uses up the reaction: the trigger is set once and
    /// the field goes back to None. Otherwise the same reaction would be triggered again in every
    /// frame.
    /// </summary>
    static void ProcessPreview(Animator animator, ref HeroPreviewComponent preview)
    {
        animator.SetLayerWeight(animator.FindLayer(PREVIEW_LAYER_NAME), 1);
        // The animation's name is used as the name of a float parameter, with the default standing
        // in when the definition names none.
        animator.SetFloat(preview.model.Def.previewAnimation ?? DEFAULT_PREVIEW_ANIM, 1);
        animator.SetBool(IsBeaten, preview.isBeaten);
        if (preview.reaction != HeroReaction.None)
            animator.SetTrigger(Reactions[(int)preview.reaction]);
        preview.reaction = HeroReaction.None;
    }

    static void PoseInBattle(Animator animator, in AimRigComponent rig, in HeroComponent hero, float deltaTime)
    {
        var isDead = hero.stateMachine.StateIs(HeroFsm.Dead);
        // A dead hero's aim is let go at once, whatever aimingWeight still says. For the living,
        // the rig's own curve turns that weight into the solver's.
        rig.aimSolver.AimWeight = isDead ? 0 : rig.aimingRigCurve.At(hero.aimingWeight);

        Fade(animator, RELOAD_LAYER_NAME, hero.stateMachine.StateIs(HeroFsm.CoverReloading), deltaTime);
        animator.SetFloat(IdleToAim, hero.aimingWeight);
        animator.SetBool(Supporting, !hero.model.IsPreSelected);
        // The shorter the reload, the greater the value: 2 s gives 0.5, 0.5 s gives 2.
        animator.SetFloat(Reloading, 1 / hero.model.ReloadTime);
        animator.SetBool(IsDead, isDead);
        // Writes all the flags each time, so the one of a former weapon type is cleared. A type
        // outside 1 to 6 leaves every flag false.
        for (var i = 0; i < WeaponValues.Length; i++)
            animator.SetBool(WeaponValues[i], (int)hero.model.WeaponType == i + 1);
    }

    void PoseOnPatrol(Animator animator, in HeroComponent hero, float deltaTime)
    {
        // The patrol component covers the patrol as a whole, while the three flags below tell its
        // stages apart by the state machine.
        var isOnPatrol = patrols.Has(hero.selfEntity);
        Fade(animator, MOVE_LAYER_NAME, isOnPatrol, deltaTime);
        animator.SetBool(IsPatrol, isOnPatrol);
        animator.SetBool(IsPreparePatrolMove, hero.stateMachine.StateIs(HeroFsm.PreparePatrolMove));
        animator.SetBool(IsPatrolMove, hero.stateMachine.StateIs(HeroFsm.PatrolMove));
        animator.SetBool(IsEndPatrolMove, hero.stateMachine.StateIs(HeroFsm.EndPatrolMove));
        // Velocity as a share of the desired speed: 3 at a desired 4 gives 0.75. The lower bound
        // of 1 prevents a division by zero before a speed is set. Off patrol the parameter keeps
        // its last value.
        if (isOnPatrol)
            animator.SetFloat(MovementSpeed, velocities.Get(hero.selfEntity).velocity.Length() / MathF.Max(desiredSpeeds.Get(hero.selfEntity).value, 1));
    }

    /// <summary>
    /// Moves the layer's weight one step toward shown or hidden, by 0.35 in a frame of 0.1 s. It
    /// has to be called in every frame for the fade to go on.
    /// </summary>
    static void Fade(Animator animator, string layerName, bool isWanted, float deltaTime)
    {
        var layer = animator.FindLayer(layerName);
        animator.SetLayerWeight(layer, animator.GetLayerWeight(layer) + (isWanted ? LayerSpeed : -LayerSpeed) * deltaTime);
    }
}
