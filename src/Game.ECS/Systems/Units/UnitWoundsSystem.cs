/*
 * Each update makes three passes over the wounds of the shown enemies: Ease fades the old flash
 * and moves the ashen tint, Flinch lets this frame's damage events raise the flash or start a cry,
 * and the last pass hands the flash to the figure. Fading comes first, so a new hit is seen at its
 * full strength for one frame. The pauses are kept in each enemy's component, so one enemy's cry
 * does not silence another.
 */
using Engine.Audio;
using Engine.Drawing;
using Game.ECS.Components.Effects;
using Game.ECS.Components.Units;
using Game.ECS.Events.Units;

namespace Game.ECS.Systems.Units;

/// Shows what hits do to an enemy: it flashes and cries out, turns to ashes when it falls, and fades before it is taken away.
public sealed class UnitWoundsSystem : SystemBase
{
    const float HitFlash = 0.45f;
    const float CriticalFlash = 0.7f;
    const float KillFlash = 1.3f;

    // A boss fills much of the picture, and every shot finds it.
    const float BossShare = 0.3f;

    // Per second.
    const float FlashFading = 6;
    const float Paling = 4;

    // Under the fire of a whole squad an enemy must flicker, not turn white, and grunt now and then.
    const float FlashPause = 0.15f;
    const float CryPause = 1.1f;

    const float VanishTime = 0.5f;

    static readonly Colour Ashes = new(120, 116, 128);

    [Inject] readonly EventChannel<UnitDamagedEvent> damagedEvents;
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitWoundsComponent> wounds;
    [Inject] readonly ComponentStore<UnitDeadMarker> deadUnits;
    [Inject] readonly ComponentStore<UnitStates.Dead> deadStates;
    [Inject] readonly ComponentStore<SkinMeshRendererComponent> renderers;
    [Inject] readonly SoundWorld sounds;

    Filter shown;

    public override void OnAwake() => shown = World.Filter.With<UnitComponent>().With<UnitWoundsComponent>().With<SkinMeshRendererComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in shown)
            Ease(entity, ref wounds.Get(entity), deltaTime);
        foreach (ref readonly var hit in damagedEvents.Current)
            if (hit.Amount > 0 && wounds.Has(hit.UnitId))
                Flinch(hit, ref wounds.Get(hit.UnitId));
        // The stored flash may be above 1, but the figure gets 1 at most. A kill flash of 1.3 thus
        // stays at full strength for 0.3 / 6 = 0.05 seconds before it visibly fades.
        foreach (var entity in shown)
            renderers.Get(entity).figure.Flash = Math.Min(wounds.Get(entity).flash, 1);
    }

    void Ease(Entity entity, ref UnitWoundsComponent state, float deltaTime)
    {
        state.flash = Math.Max(state.flash - FlashFading * deltaTime, 0);
        state.flashDelay -= deltaTime;
        state.cryDelay -= deltaTime;

        // A living enemy with some pallor has come back from death and regains its colour in up to
        // a quarter of a second. The clamp ends at exactly 0, and white and full opacity are
        // written in that same update, so the early return leaves nothing behind.
        var isDead = deadUnits.Has(entity);
        if (!isDead && state.pallor == 0)
            return;
        state.pallor = Math.Clamp(state.pallor + (isDead ? Paling : -Paling) * deltaTime, 0, 1);
        ref var renderer = ref renderers.Get(entity);
        renderer.figure.Tint = Colour.Lerp(Colour.White, Ashes, state.pallor);
        var vanishes = isDead && !units.Get(entity).model.KeepAlive;
        renderer.coat.Opacity = vanishes ? Math.Clamp(deadStates.Get(entity).duration / VanishTime, 0, 1) : 1;
    }

    void Flinch(in UnitDamagedEvent hit, ref UnitWoundsComponent state)
    {
        // A lethal hit ignores the pause and replaces the flash, and no cry is played for it.
        if (hit.IsLethal)
        {
            state.flash = KillFlash;
            return;
        }
        if (state.flashDelay <= 0)
        {
            // A critical hit on a boss gives 0.7 * 0.3 = 0.21. A stronger flash that is still
            // fading is kept, but the pause starts anew either way.
            var strength = (hit.IsCritical ? CriticalFlash : HitFlash) * (units.Get(hit.UnitId).model.IsBoss ? BossShare : 1);
            (state.flash, state.flashDelay) = (Math.Max(state.flash, strength), FlashPause);
        }
        if (state.cryDelay > 0 || deadUnits.Has(hit.UnitId))
            return;
        state.cryDelay = CryPause;
        sounds.PlayAt(state.hurtSound, hit.ImpactPosition);
    }
}
