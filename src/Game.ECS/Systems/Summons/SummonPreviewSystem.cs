/*
 * Runs summon boxes through their life on a stage that is itself an entity. InitializePreview
 * switches the stage on, and StartOpening puts a box there with an open marker. OnUpdate then
 * waits for the box to appear, mirrors openingProgress in its animator and plays the prepare
 * sequence once it is fully open. After that the open marker gives way to an exit marker, and Exit
 * counts down to Remove. The progress itself is raised by SummonOpenFromInputSystem; the list of
 * shown boxes is what the queries and the clean-up go by.
 */
using Engine.Animation;
using Game.Domain.Summons;
using Game.ECS.Components.Common;
using Game.ECS.Components.Input;
using Game.ECS.Components.Summons;
using Game.ECS.Events;
using Game.ECS.Scripts;

namespace Game.ECS.Systems.Summons;

/// <summary>Nothing in this game uses it. Puts the boxes of summons on a stage in the world, opens them as far as the player pulls, and takes them away.
/// Instead, a screen shows what the opened packs held, one card after the other.</summary>
public sealed class SummonPreviewSystem : SystemBase
{
    /// <summary>
    /// These three names must match the parameters in the animator controllers, where nothing
    /// checks them at compile time.
    /// </summary>
    const string OPEN_PROGRESS_PARAM_NAME = "OpenProgress";
    const string IS_OPENING_PARAM_NAME = "IsOpening";
    const string EXIT_TRIGGER_NAME = "Exit";

    const float AppearSeconds = 1;
    const float ExitSeconds = 3;

    // The box leaves in the last second that it has.
    const float ExitMoveSeconds = 1;

    [Inject] readonly SummonsModel summons;
    [Inject] readonly PrefabCache prefabCache;
    [Inject] readonly EventChannel<SummonAppearEvent> appearances;
    [Inject] readonly ComponentStore<SummonPreviewCameraComponent> stages;
    [Inject] readonly ComponentStore<SummonPreviewComponent> previews;
    [Inject] readonly ComponentStore<SummonPreviewOpenMarker> openMarkers;
    [Inject] readonly ComponentStore<SummonPreviewExitMarker> exitMarkers;
    [Inject] readonly ComponentStore<AnimatorComponent> animators;
    [Inject] readonly ComponentStore<GameObjectComponent> objects;
    [Inject] readonly ComponentStore<InputComponent> inputs;

    // Not a filter: a box may be taken away before the world has seen it.
    readonly List<Entity> shown = [];

    /// <summary>
    /// Ids of the animator parameters, looked up once in OnAwake.
    /// </summary>
    int openProgress;
    int isOpening;
    int exit;

    Filter stageOwners;
    Filter opening;
    Filter exiting;

    public override void OnAwake()
    {
        (openProgress, isOpening, exit) = (Animator.Id(OPEN_PROGRESS_PARAM_NAME), Animator.Id(IS_OPENING_PARAM_NAME), Animator.Id(EXIT_TRIGGER_NAME));
        stageOwners = World.Filter.With<SummonPreviewCameraComponent>().Build();
        // Open and Exit both read the animator, so a box without an AnimatorComponent is not
        // advanced by either.
        opening = World.Filter.With<SummonPreviewComponent>().With<SummonPreviewOpenMarker>().With<AnimatorComponent>().Build();
        exiting = World.Filter.With<SummonPreviewComponent>().With<SummonPreviewExitMarker>().With<AnimatorComponent>().Build();
    }

    public override void Dispose()
    {
        // Remove takes the box out of the list even if its entity is gone, so this loop always
        // comes to an end.
        while (shown.Count > 0)
            Remove(shown[^1]);
    }

    public void InitializePreview()
    {
        if (stageOwners.IsEmpty)
            return;
        ref var stage = ref Stage;
        stage.parentObject.Active = stage.virtualCamera.Enabled = stage.camera.Enabled = true;
    }

    /// <summary>Boxes that are on their way out are left alone: they remove themselves.</summary>
    public void CleanupPreview()
    {
        if (stageOwners.IsEmpty)
            return;
        ref var stage = ref Stage;
        stage.parentObject.Active = stage.camera.Enabled = false;
        // FindAll returns a list of its own, which lets Remove change the shown list during the
        // loop.
        foreach (var preview in shown.FindAll(openMarkers.Has))
            Remove(preview);
    }

    public void StartOpening(string summonKey)
    {
        if (stageOwners.IsEmpty)
            return;
        ref var stage = ref Stage;
        var summon = summons.Get(summonKey);
        var box = prefabCache.Get(summon.AnimationPrefab!).Instantiate(stage.root.Position, Quaternion.Identity, stage.root.Object);
        if (box.TryGet<MoveToViewportPos>(out var move))
        {
            // The camera has to be set before Move, which places the box by that camera's view.
            move.ViewCamera = stage.camera;
            move.Move();
        }

        var config = box.Get<SummonPreviewConfig>()!;
        var preview = box.TryGet<EntityProvider>(out var provider) ? provider.Entity : World.CreateEntity();
        // The opening progress is left at 0, so the box starts shut.
        previews.Set(preview, new()
        {
            model = summon,
            openParticle = config.openParticle,
            prepareSequencer = config.prepareSequence,
            appearDelay = AppearSeconds,
            exitDelay = ExitSeconds,
        });
        objects.Set(preview, new() { gameObject = box });
        // Empty input, but it has to be there: SummonOpenFromInputSystem only handles previews
        // that have an InputComponent.
        inputs.Set(preview, default);
        openMarkers.Add(preview);
        shown.Add(preview);
    }

    /// <summary>
    /// Turns false as soon as the box is due to leave, while IsExiting stays true until it is
    /// removed.
    /// </summary>
    public bool IsOpening(string summonKey) => shown.Exists(preview => openMarkers.Has(preview) && IsOf(preview, summonKey));

    /// <summary>Whether a box is still there, even if it is not open yet.</summary>
    public bool IsExiting(string summonKey) => shown.Exists(preview => IsOf(preview, summonKey));

    public void SetSummonPreviewCameraActive(bool active)
    {
        // Switches the camera's whole object, apart from the Enabled flag that InitializePreview
        // and CleanupPreview set.
        if (!stageOwners.IsEmpty)
            Stage.camera.Object.Active = active;
    }

    public override void OnUpdate(float deltaTime)
    {
        if (stageOwners.IsEmpty || !Stage.parentObject.Active)
            return;
        PrepareStage();
        foreach (var preview in opening)
            Open(preview, ref previews.Get(preview), deltaTime);
        foreach (var preview in exiting)
            Exit(preview, ref previews.Get(preview), deltaTime);
        // One punch per appearance event for all boxes on the stage; those without a ScalePunch
        // are passed over.
        foreach (ref readonly var _ in appearances.Current)
            foreach (var preview in shown)
                objects.Get(preview).gameObject.Get<ScalePunch>()?.Play();
    }

    /// <summary>
    /// Takes the first stage owner, so callers have to make sure that stageOwners is not empty.
    /// </summary>
    ref SummonPreviewCameraComponent Stage => ref stages.Get(stageOwners.First());

    void PrepareStage()
    {
        ref var stage = ref Stage;
        // The animator is told only when the state changes, and stage.opened remembers what it was
        // told last.
        if (stage.opened == summons.IsOpening)
            return;
        stage.opened = summons.IsOpening;
        stage.openSequencer.SetBool(isOpening, stage.opened);
    }

    void Open(Entity entity, ref SummonPreviewComponent preview, float deltaTime)
    {
        preview.appearDelay -= deltaTime;
        // For the first second the box only appears; SummonOpenFromInputSystem reads the same
        // delay and ignores the player until it falls below 0.
        if (preview.appearDelay >= 0)
            return;

        // True only in the frame in which the box begins to open, so the particle starts once and
        // not again in each frame.
        if (preview.openingProgress > 0 && !preview.isTransition)
        {
            preview.openParticle.Clear();
            preview.openParticle.Play();
        }
        // Has to come after the check above, which needs the value of the previous frame; set
        // earlier, it would keep the particle from ever playing.
        preview.isTransition = preview.openingProgress > 0;
        var animator = animators.Get(entity).animator;
        animator.SetFloat(openProgress, preview.openingProgress);
        animator.SetBool(isOpening, preview.openingProgress > 0);
        // An exact 1 can be expected, because SummonOpenFromInputSystem sets progress above 0.9 to
        // 1.
        if (preview.openingProgress < 1)
            return;

        // The first fully open frame starts the sequence, and later frames wait for it to finish.
        // Without the flag, a finished sequence would start over and the box would never leave.
        if (!preview.prepareStarted)
        {
            preview.prepareStarted = true;
            preview.prepareSequencer.Play();
        }
        else if (!preview.prepareSequencer.IsPlaying)
        {
            // Swapping the markers moves the box from the opening filter to the exiting one, and
            // makes IsOpening false for it.
            openMarkers.Remove(entity);
            exitMarkers.Add(entity);
        }
    }

    void Exit(Entity entity, ref SummonPreviewComponent preview, float deltaTime)
    {
        preview.exitDelay -= deltaTime;
        // The delay starts at 3 seconds, so the trigger fires after about 2 and leaves the
        // animation 1 second. The flag keeps it from being set again in the frames after that.
        if (preview.exitDelay < ExitMoveSeconds && !preview.exitStarted)
        {
            preview.exitStarted = true;
            animators.Get(entity).animator.SetTrigger(exit);
        }
        if (preview.exitDelay <= 0)
            Remove(entity);
    }

    void Remove(Entity preview)
    {
        shown.Remove(preview);
        if (!World.IsLive(preview))
            return; // it went with its scene
        objects.Get(preview).gameObject.Destroy();
        // Destroying the object can take its entity along, so this is asked again before disposing
        // of it.
        if (World.IsLive(preview))
            World.Dispose(preview);
    }

    /// <summary>
    /// Liveness comes first, because the list can still hold boxes that went with their scene and
    /// have no preview to read.
    /// </summary>
    bool IsOf(Entity preview, string summonKey) => World.IsLive(preview) && previews.Get(preview).model.Key == summonKey;
}
