using Engine.Audio;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Weapons;
using Game.ECS.Events.Weapons;

namespace Game.ECS.Systems.Weapons;

/// <summary>Each round throws out a case. Those of the played hero are heard on the paving, too.</summary>
public sealed class WeaponShellsEffectSystem : SystemBase
{
    // One sound is a handful of bounces: more of them would only hiss.
    const float ClinkPause = 0.35f;

    [Inject] readonly SoundWorld sounds;
    [Inject] readonly EventChannel<WeaponRoundEvent> rounds;
    [Inject] readonly ComponentStore<SkinComponent<WeaponKey>> skins;
    [Inject] readonly ComponentStore<WeaponShellsEffectComponent> shells;
    [Inject] readonly ComponentStore<HeroSelectedMarker> selected;

    float untilClink;

    public override void OnAwake() => untilClink = 0;

    public override void OnUpdate(float deltaTime)
    {
        untilClink -= deltaTime;
        foreach (ref readonly var round in rounds.Current)
        {
            if (!shells.TryGet(skins.Get(round.WeaponEntityId).skinEntity, out var shell) || !shell.particle.IsLive)
                continue;
            shell.particle.Emit(1);
            if (untilClink > 0 || !selected.Has(round.WeaponEntityId))
                continue;
            untilClink = ClinkPause;
            sounds.PlayAt(shell.landingSound, shell.particle.Transform.Position);
        }
    }
}
