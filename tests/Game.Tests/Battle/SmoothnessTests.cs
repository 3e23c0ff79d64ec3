using Engine.Reactive;
using Velmora.Pools;

namespace Game.Tests.Battle;

public sealed class SmoothnessTests : IDisposable
{
    readonly WholeGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_steady_fight_allocates_nothing_in_the_world_and_the_interface()
    {
        // Long enough for everybody to shoot, hit and reload. Before that, pools may still grow to the fight's size.
        var calmFrames = 20 * game.Time.FramesPerSecond;
        var fight = new FullFight(game);

        var calm = 0;
        for (var frame = 0; frame < 8 * calmFrames && calm < calmFrames; frame++)
        {
            fight.Act();
            calm = BytesOfAFrame() == 0 ? calm + 1 : 0;
        }

        Assert.Equal(calmFrames, calm);
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData("Mission_1_4")]
    [InlineData("Mission_1_9")]
    public void All_that_a_battle_shows_has_its_pool_before_it_begins(string mission)
    {
        game.Recruit("HeroAssaultJohn", "Hero_Marta", "Hero_Girl_17", "Hero_Lolly_Quin", "Hero_Fuse");
        game.EnterMission(mission);
        var ready = PooledPrefabs();

        new Bot(game).Fight();

        Assert.Empty(PooledPrefabs().Except(ready));
    }

    string[] PooledPrefabs() => [.. game.Host.Scenes.Track<GameObjectPool.Pool>().Select(pool => pool.Prefab.Address)];

    // The steps of the host's frame. The flows don't count: in a Debug build every call of an async method allocates.
    long BytesOfAFrame()
    {
        var (host, clock) = (game.Host, game.Host.Clock);
        game.Time.Step();
        clock.Advance();
        host.Tasks.Run();

        var before = GC.GetAllocatedBytesForCurrentThread();
        host.Input.Dispatch(host.Canvas);
        host.Scenes.Update(clock.DeltaTime);
        host.World.Update(clock.DeltaTime);
        host.Canvas.Update();
        ReactionQueue.Flush();
        host.Canvas.Layout(host.Screen.Size);
        host.Scenes.LateUpdate(clock.DeltaTime);
        host.World.LateUpdate(clock.DeltaTime);
        host.Sounds.Update(clock.DeltaTime);
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
