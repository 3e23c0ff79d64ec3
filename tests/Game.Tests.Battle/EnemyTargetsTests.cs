using System.Numerics;
using Engine.Ecs;
using Game.Domain;
using Game.ECS.Components.Units;
using Game.ECS.Components.Weapons;

namespace Game.Tests.Battle;

public sealed class EnemyTargetsTests : QuietStreet
{
    readonly Entity trooper;

    public EnemyTargetsTests()
    {
        Kind(Trooper).keepTargetTime = 0.1f;
        Game.Switch(GameProperties.Booleans.DisableShooting, true);
        trooper = Spawn();
    }

    [Fact]
    public void An_enemy_takes_turns_among_the_heroes_who_are_alive()
    {
        Assert.Equal(Heroes.ToHashSet(), WatchTargets());

        Hurt(Heroes[0], Deadly);

        Assert.Equal(Heroes[1..].ToHashSet(), WatchTargets());
    }

    [Theory]
    [InlineData(0, false, new[] { 0 })]
    [InlineData(0, true, new[] { 1, 2 })]
    [InlineData(2, true, new[] { 0, 1 })]
    public void A_taunt_draws_its_fire_to_a_hero_or_keeps_it_off_them(int taunter, bool ignoreTarget, int[] targets)
    {
        Taunt(Heroes[taunter], ignoreTarget);

        Assert.Equal(targets.Select(place => Heroes[place]).ToHashSet(), WatchTargets());
    }

    [Fact]
    public void The_taunt_of_a_fallen_hero_does_not_keep_it_from_firing()
    {
        Taunt(Heroes[0], ignoreTarget: false);
        Hurt(Heroes[0], Deadly);

        Game.RunUntil(() => Get<UnitFiringComponent>(trooper).fireTime > 0, seconds: 3);
    }

    [Fact]
    public void From_one_target_to_the_next_it_swings_its_weapon_without_a_jerk()
    {
        Kind(Trooper).keepTargetTime = 1;
        Game.Run(2);
        var (muzzle, targets) = (Get<WeaponComponent>(trooper).projectileSpawnPoint, new HashSet<Entity>());
        Game.RunUntil(() => targets.Count == Heroes.Length, beforeEachFrame: () =>
        {
            var before = muzzle.Forward;
            Game.RunFrames(1);
            Assert.True(Vector3.Dot(before, muzzle.Forward) > MathF.Cos(float.DegreesToRadians(3)));
            if (Has<UnitHasTargetMarker>(trooper))
                targets.Add(Get<UnitHasTargetMarker>(trooper).targetEntity);
        });
    }

    void Taunt(Entity hero, bool ignoreTarget) =>
        Game.World.Store<UnitTauntedMarker>().Set(trooper, new() { targetEntityId = hero, ignoreTarget = ignoreTarget });

    HashSet<Entity> WatchTargets()
    {
        Game.RunFrames(2);
        var targets = new HashSet<Entity>();
        for (var frame = 0; frame < 3000; frame++)
        {
            Game.RunFrames(1);
            if (Has<UnitHasTargetMarker>(trooper))
                targets.Add(Get<UnitHasTargetMarker>(trooper).targetEntity);
        }
        return targets;
    }
}
