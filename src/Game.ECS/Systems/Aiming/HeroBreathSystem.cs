using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Weapons;

namespace Game.ECS.Systems.Aiming;

/// <summary>The scope goes up and down with the sniper's breath. Holding the button holds the breath, and the sight comes to rest.</summary>
public sealed class HeroBreathSystem : SystemBase
{
    const float SecondsOfABreath = 3.6f;

    // In units of the interface.
    static readonly Vector2 Sway = new(16, 24);

    [Inject] readonly HeroSights sights;
    [Inject] readonly ComponentStore<AimingMarker> aiming;
    [Inject] readonly ComponentStore<WeaponComponent> weapons;
    [Inject] readonly ComponentStore<HeroBreathComponent> breaths;

    Filter snipers;

    public override void OnAwake() => snipers = World.Filter.With<HeroBreathComponent>().With<WeaponComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var hero in snipers)
        {
            ref var breath = ref breaths.Get(hero);
            breath.time += deltaTime * MathF.Tau / SecondsOfABreath;
            var offset = aiming.Has(hero) ? Sway * new Vector2(MathF.Sin(breath.time / 2), MathF.Sin(breath.time)) * (1 - weapons.Get(hero).charge) : Vector2.Zero;
            if (offset == breath.offset)
                continue;
            sights.Move(hero, offset - breath.offset);
            breath.offset = offset;
        }
    }
}
