/*
 * Takes a unit from the moment of its death to the request that removes it. The processor calls
 * Init when a unit enters the dead state and Cleanup when it leaves; what Init returns is kept in
 * the bodies store and carries the floor, the fall speed and the remaining wait from update to
 * update. OnUpdate therefore has to run the processor before it reads any body. After that it lets
 * each body fall, runs down its time and publishes the destroy request.
 */
using Engine.Audio;
using Engine.Physics;
using Game.Domain.Locations;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Common;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Units;
using Game.ECS.Requests.Camera;
using Game.ECS.Requests.Units;
using Game.ECS.Scripts;
using Game.ECS.Systems.Abilities;
using Game.ECS.Systems.Effects;
using Game.ECS.Systems.Units;

namespace Game.ECS.Systems.UnitBehaviour;

/// <summary>Plays a unit's death, counts it, lets the body fall and has it taken away.</summary>
public sealed class UnitDeadStateSystem : SystemBase
{
    const float EffectTime = 5;
    const float Gravity = 12;

    // For so many seconds bodies stay if an enemy is there who could revive them.
    const float WaitForCall = 8;

    // A body that lands faster than this raises dust.
    const float HardLanding = 4;

    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitStates.Dead> deaths;
    [Inject] readonly ComponentStore<UnitDeadMarker> deadUnits;
    [Inject] readonly ComponentStore<UnitDeadStateComponent> bodies;
    [Inject] readonly ComponentStore<PositionComponent> positions;
    [Inject] readonly ComponentStore<GameObjectComponent> objects;
    [Inject] readonly ComponentStore<UnitDeathEffectObjectComponent> deathObjects;
    [Inject] readonly ComponentStore<AbilityOwnerCastMarker> casts;
    [Inject] readonly ComponentStore<AbilityComponent> abilities;
    [Inject] readonly RequestChannel<CameraShakeRequest> shakes;
    [Inject] readonly RequestChannel<UnitDestroyRequest> destroy;
    [Inject] readonly AbilityTargetSystem targets;
    [Inject] readonly TimedEffectsSystem effects;
    [Inject] readonly PhysicsWorld physics;
    [Inject] readonly SoundWorld sounds;

    /// <summary>
    /// Shared by all calls of LetBeHit, which fills and empties it, so that no new list is needed
    /// for each death.
    /// </summary>
    readonly List<HitBox> hitBoxes = [];
    StateProcessor<UnitDeadStateComponent> processor;
    Filter unitAbilities;

    public override void OnAwake()
    {
        // UnitDeadMarker is required because both Init and OnUpdate read it without checking that
        // it is there.
        processor = new(World.Filter.With<UnitComponent>().With<UnitStates.Dead>().With<UnitDeadMarker>().Build(), Init, Cleanup);
        unitAbilities = World.Filter.With<AbilityComponent>().With<UnitAbilityMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        processor.Process();
        // The answer is the same for all bodies, so the abilities are searched once per update.
        var isCallerAbout = IsCallerAbout();
        foreach (var entity in processor.Entities)
        {
            ref var body = ref bodies.Get(entity);
            ref var timeLeft = ref deaths.Get(entity).duration;
            // This runs on even while the fade is held back. UnitSpecialOrderReviveSystem asks for
            // a revival once it is down to 0.
            deadUnits.Get(entity).reviveDelay -= deltaTime;
            var model = units.Get(entity).model;
            if (!model.IsChildUnit)
                Fall(ref body, ref positions.Get(entity).position, deltaTime);

            // It waits before it begins to fade, or whoever is called back would come from nowhere.
            if (isCallerAbout && body.waitTime > 0 && timeLeft - deltaTime < UnitLookSystem.VanishTime && targets.FallenUnits.Contains(entity))
                body.waitTime -= deltaTime;
            else
                timeLeft -= deltaTime;
            // A model with KeepAlive stays as a body however far its time runs below zero. For
            // others the request is repeated in each update until the unit is gone.
            if (timeLeft < 0 && !model.KeepAlive)
                destroy.Publish(new(entity));
        }
    }

    public override void Dispose() => processor.Dispose();

    /// <summary>
    /// One ability with calls left is enough to hold bodies back, so the search ends at the first.
    /// </summary>
    bool IsCallerAbout()
    {
        foreach (var entity in unitAbilities)
            if (AbilityTargetSystem.HasCallsLeft(abilities.Get(entity)))
                return true;
        return false;
    }

    UnitDeadStateComponent Init(Entity entity)
    {
        var (model, position, shown) = (units.Get(entity).model, positions.Get(entity).position, objects.Get(entity).gameObject);
        if (model.DeathEffectPrefab is { Length: > 0 } effect)
            effects.Spawn(position, Quaternion.Identity, effect, EffectTime);
        if (model.DeathCameraCameraShake > 0)
            shakes.Publish(new(model.DeathCameraCameraShake, 1));

        var parts = deathObjects.Get(entity);
        // With a delayed effect neither the change of the parts nor the cry happens here.
        if (!parts.delayedEffect)
            PlayEffect(parts, position, deaths.Get(entity).criticalDeath, hidesBody: !model.RisesAgain);

        LetBeHit(shown, false);
        casts.Remove(entity);
        World.Execute(new UpdateLocationCountersCommand(model.Guid));
        deadUnits.Get(entity).isCounted = true;
        // The body only moves straight down, so the floor below the place of death is looked up
        // once. The fall speed starts at 0.
        return new() { shown = shown, parts = parts, floor = FindFloor(position), waitTime = WaitForCall };
    }

    void PlayEffect(in UnitDeathEffectObjectComponent parts, Vector3 position, bool isCritical, bool hidesBody)
    {
        parts.Show(isDead: true, isCritical, hidesBody);
        if (!isCritical && parts.onNonCriticalDeath is { } cry)
            sounds.PlayAt(cry, position);
    }

    /// <summary>
    /// The ray starts 0.2 above the unit, so that a floor level with its feet is still hit. If
    /// there is nothing within 100 below that start, height 0 serves as the floor.
    /// </summary>
    float FindFloor(Vector3 position) =>
        physics.Raycast(position + Vector3.UnitY * 0.2f, -Vector3.UnitY, 100, Layer.Default.Mask | GameLayers.Surface, out var hit) ? hit.Point.Y : 0;

    void Fall(ref UnitDeadStateComponent body, ref Vector3 position, float deltaTime)
    {
        // A body that lies on its floor or below it is left alone, which also keeps the dust from
        // rising again after the landing.
        if (position.Y <= body.floor)
            return;
        // Half of this step's gain in speed is added before the move and the whole gain after it,
        // so the fall does not depend on the frame rate. From rest, two updates of 0.5 seconds
        // drop it by 1.5 and 4.5, together 6, just as one update of a full second does.
        position.Y -= (body.fallSpeed + Gravity * deltaTime / 2) * deltaTime;
        body.fallSpeed += Gravity * deltaTime;
        if (position.Y > body.floor)
            return;
        // The last step may have gone through the floor, so the body is set onto it before the
        // dust is placed. Speed 4 takes a drop of about 0.67.
        position.Y = body.floor;
        if (body.fallSpeed > HardLanding)
            effects.Spawn(position, Quaternion.Identity, "prefabs/Effects/Units/Crash.prefab", EffectTime);
    }

    // Restores the object for a revival, or for its next use from the pool.
    void Cleanup(UnitDeadStateComponent body)
    {
        // Only what was saved at death is used, since Cleanup is not given the entity.
        body.parts.Show(isDead: false, isCritical: false);
        LetBeHit(body.shown, true);
    }

    // Dead units stop no shots that are meant for the living. The hit boxes of riders are left alone.
    void LetBeHit(SceneObject shown, bool canBeHit)
    {
        shown.CollectInChildren(hitBoxes);
        // A hit box counts as the unit's own only if its provider sits on this very object. One
        // without a collider is passed over.
        foreach (var hitBox in hitBoxes)
            if (hitBox.entityProvider?.Object == shown)
                hitBox.Object.Get<Collider>()?.Enabled = canBeHit;
        hitBoxes.Clear();
    }

    struct UnitDeadStateComponent
    {
        public SceneObject shown;
        public UnitDeathEffectObjectComponent parts;
        public float floor;
        public float fallSpeed;
        /// <summary>
        /// Starts at 8 and shrinks only while the fade is held back. Once it is used up, the body
        /// fades even if a caller is still about.
        /// </summary>
        public float waitTime;
    }
}
