using Engine.Audio;
using Engine.Drawing;
using Game.ECS.Components.Effects;
using Game.ECS.Components.Units;
using Game.ECS.Events.Units;

namespace Game.ECS.Systems.Units;

/// <summary>An enemy flashes and cries out when it is hit, and darkens when it falls. It neither comes nor goes with a jolt.</summary>
public sealed class UnitLookSystem : SystemBase
{
    const float HitFlash = 0.25f;
    const float CriticalFlash = 0.4f;
    const float KillFlash = 0.8f;

    // A boss fills much of the picture and is hit by every shot, so its flashes are weaker.
    const float BossShare = 0.35f;

    // Per second.
    const float FlashFading = 4;
    const float Paling = 4;

    // Under the fire of a whole squad an enemy must flicker, not turn white, and grunt now and then.
    const float FlashPause = 0.15f;
    const float CryPause = 1.1f;

    /// <summary>A body fades in its last seconds, so many of them.</summary>
    public const float VanishTime = 0.5f;

    // Most enemies appear out of sight, but not at the far gate or in the sky.
    const float AppearTime = 0.4f;

    static readonly Colour Ashes = new(120, 116, 128);

    [Inject] readonly EventChannel<UnitDamagedEvent> damagedEvents;
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitLookComponent> looks;
    [Inject] readonly ComponentStore<UnitDeadMarker> deadUnits;
    [Inject] readonly ComponentStore<UnitStates.Dead> deadStates;
    [Inject] readonly ComponentStore<SkinMeshRendererComponent> renderers;
    [Inject] readonly SoundWorld sounds;

    Filter shown;

    public override void OnAwake() => shown = World.Filter.With<UnitComponent>().With<UnitLookComponent>().With<SkinMeshRendererComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in shown)
            Ease(entity, ref looks.Get(entity), deltaTime);
        foreach (ref readonly var hit in damagedEvents.Current)
            if (hit.Amount > 0 && looks.Has(hit.UnitId))
                ShowHit(hit, ref looks.Get(hit.UnitId));
        foreach (var entity in shown)
            renderers.Get(entity).figure.Flash = Math.Min(looks.Get(entity).flash, 1);
    }

    void Ease(Entity entity, ref UnitLookComponent look, float deltaTime)
    {
        look.age += deltaTime;
        look.flash = Math.Max(look.flash - FlashFading * deltaTime, 0);
        look.flashDelay -= deltaTime;
        look.cryDelay -= deltaTime;

        ref var renderer = ref renderers.Get(entity);
        var isDead = deadUnits.Has(entity);
        var vanishes = isDead && !units.Get(entity).model.KeepAlive;
        renderer.coat.Opacity = Math.Clamp(vanishes ? deadStates.Get(entity).duration / VanishTime : look.age / AppearTime, 0, 1);

        // The colour of the living is left to their buffs.
        if (!isDead && look.pallor == 0)
            return;
        look.pallor = Math.Clamp(look.pallor + (isDead ? Paling : -Paling) * deltaTime, 0, 1);
        renderer.figure.Tint = Colour.Lerp(Colour.White, Ashes, look.pallor);
    }

    void ShowHit(in UnitDamagedEvent hit, ref UnitLookComponent look)
    {
        if (hit.IsLethal)
        {
            // After a critical hit only the falling mask is heard, not a cry.
            if (hit.IsCritical)
                sounds.PlayAt("mask_drop", hit.ImpactPosition);
            look.flash = KillFlash;
            return;
        }
        if (look.flashDelay <= 0)
        {
            var strength = (hit.IsCritical ? CriticalFlash : HitFlash) * (units.Get(hit.UnitId).model.IsBoss ? BossShare : 1);
            (look.flash, look.flashDelay) = (Math.Max(look.flash, strength), FlashPause);
        }
        if (look.cryDelay > 0 || deadUnits.Has(hit.UnitId))
            return;
        look.cryDelay = CryPause;
        sounds.PlayAt(look.hurtSound, hit.ImpactPosition);
    }
}
