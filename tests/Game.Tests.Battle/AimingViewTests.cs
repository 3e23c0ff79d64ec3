using System.Numerics;
using Engine.Ecs;
using Engine.Hosting;
using Game.ECS.Components.Heroes;
using Game.ECS.Systems.Aiming;

namespace Game.Tests.Battle;

/// <summary>What the player sees over a hero's shoulder.</summary>
public sealed class AimingViewTests : IDisposable
{
    readonly WholeGame game = new(preset: "middle");

    public void Dispose() => game.Dispose();

    [Fact]
    public void Wherever_a_hero_stands_and_aims_their_friends_only_reach_into_the_edges_of_the_picture()
    {
        game.EnterMission("Mission_1_2");
        Entity[] squad = [.. game.World.Filter.With<HeroComponent>().Build()];
        Assert.Equal(5, squad.Length);

        foreach (var hero in squad)
            foreach (var way in (ReadOnlySpan<float>)[-2000, 540, 2000]) // to the left edge, to the middle, to the right edge
            {
                game.Get<HeroSights>().Move(hero, new Vector2(way, 0));
                Assert.All(squad, seen => Assert.Equal(seen == hero, PlaceInPicture(hero, seen) is > 0.05f and < 0.95f));
            }
    }

    // From the left edge of the upright picture, 0, to its right one, 1.
    float PlaceInPicture(Entity aiming, Entity seen) => game.World.Store<HeroCameraComponent>().Get(aiming).autoAimCamera
        .WorldToViewport(game.World.Store<HeroComponent>().Get(seen).position + Vector3.UnitY, PortraitColumn.Size).X;
}
