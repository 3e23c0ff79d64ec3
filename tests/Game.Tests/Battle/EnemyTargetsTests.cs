/*
 * Watches which heroes a single trooper aims at, with and without a taunt on it. The constructor
 * shortens the time it keeps a target and then spawns it; tests fell or taunt heroes and compare
 * the set of targets seen over many frames with the heroes expected.
 */
using Engine.Ecs;
using Game.Domain;
using Game.ECS.Components.Units;
using Game.ECS.Requests.Heroes;
using Velmora.GameProperties;
using Xunit;

namespace Game.Tests.Battle;

public sealed class EnemyTargetsTests : IDisposable
{
    readonly QuietStreet street = new();
    readonly Entity trooper;

    public EnemyTargetsTests()
    {
        // Set before the spawn, and short enough for the trooper to change its target many times
        // while it is watched.
        street.Kind(QuietStreet.Trooper).keepTargetTime = 0.1f;
        street.Game.Execute(new SetBoolGamePropertyCommand(GameProperties.Booleans.DisableShooting, true));
        trooper = street.Spawn();
    }

    public void Dispose() => street.Dispose();

    [Fact]
    public void An_enemy_takes_turns_among_the_heroes_who_are_alive()
    {
        Assert.Equal(street.Heroes.ToHashSet(), WatchTargets());

        Fell(street.Heroes[0]);

        Assert.Equal(street.Heroes[1..].ToHashSet(), WatchTargets());
    }

    [Theory]
    [InlineData(0, false, new[] { 0 })]
    [InlineData(0, true, new[] { 1, 2 })]
    [InlineData(2, true, new[] { 0, 1 })]
    public void A_taunt_draws_its_fire_to_a_hero_or_keeps_it_off_him(int taunter, bool ignoreTarget, int[] targets)
    {
        Taunt(street.Heroes[taunter], ignoreTarget);

        Assert.Equal(targets.Select(place => street.Heroes[place]).ToHashSet(), WatchTargets());
    }

    [Fact]
    public void The_taunt_of_a_fallen_hero_does_not_keep_it_from_firing()
    {
        Taunt(street.Heroes[0], ignoreTarget: false);
        Fell(street.Heroes[0]);

        street.Game.RunUntil(() => street.Get<UnitFiringComponent>(trooper).fireTime > 0, seconds: 3);
    }

    /// <summary>
    /// Writes the marker straight onto the trooper without a buff, so nothing here ends the taunt
    /// by time.
    /// </summary>
    void Taunt(Entity hero, bool ignoreTarget) =>
        street.Game.World.Store<UnitTauntedMarker>().Set(trooper, new() { targetEntityId = hero, ignoreTarget = ignoreTarget });

    void Fell(Entity hero) => street.Publish(new HeroDamageRequest(hero, Entity.Invalid, Entity.Invalid, 1e9, 0, default, DamageThroughCover: true));

    HashSet<Entity> WatchTargets()
    {
        // Lets a fresh taunt or death take effect first, so that a target chosen before it is not
        // counted.
        street.Game.RunFrames(2);
        var targets = new HashSet<Entity>();
        for (var frame = 0; frame < 3000; frame++)
        {
            street.Game.RunFrames(1);
            // Between two targets the trooper may have none, and such frames add nothing to the
            // set.
            if (street.Has<UnitHasTargetMarker>(trooper))
                targets.Add(street.Get<UnitHasTargetMarker>(trooper).targetEntity);
        }
        return targets;
    }
}
