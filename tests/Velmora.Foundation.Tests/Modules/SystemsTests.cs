/*
 * Tests a system that sets the frame rate as frames run, and an aspect that joins several
 * component stores for one entity. The first test starts the whole application, while the second
 * installs just the ECS module around the host's world. There the factory fills the stores and the
 * entity of a Runner, which Run relies on.
 */
using Engine.Ecs;
using Velmora.GameProperties;
using Velmora.Modules.Ecs;
using Velmora.Modules.FrameRate;

namespace Velmora.Foundation.Tests.Modules;

public sealed class SystemsTests : IDisposable
{
    readonly TestApplication app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_system_is_found_created_once_and_runs_in_the_group_of_its_module()
    {
        app.Start();
        app.Host.Frame();
        Assert.Equal(60, app.Screen.TargetFrameRate);

        app.Execute(new SetBoolGamePropertyCommand(FrameRateJitterGameProperties.FpsJitterEnabled, true));
        app.Host.Frame();
        // The range leaves out the steady 60, so the check fails unless the property has changed
        // the rate.
        Assert.InRange(app.Screen.TargetFrameRate, 20, 59);
    }

    [Fact]
    public void An_aspect_shows_several_components_of_one_entity()
    {
        app.Install(new EcsWorldModule(app.Host.World, new SystemsGroupRegistration()));
        var runners = app.Get<AspectFactory<Runner>>();
        var entity = app.Host.World.CreateEntity();
        app.Host.World.Set(entity, new Speed { value = 2 });
        app.Host.World.Set<Distance>(entity);

        // Distance starts at its default of 0, so speed 2 over 3 seconds gives 6.
        runners.Get(entity).Run(3);

        Assert.Equal(6, app.Host.World.Store<Distance>().Get(entity).value);
        Assert.Same(runners, app.Get<AspectFactory<Runner>>());
        Assert.Equal([$"Failed to inject 'clock' into '{typeof(Runner)}': only stashes can be injected into aspects"], app.Errors);
    }

    public struct Speed
    {
        public float value;
    }

    public struct Distance
    {
        public float value;
    }

    public struct Runner : IAspect
    {
        [Inject] public ComponentStore<Speed> speeds;
        [Inject] public ComponentStore<Distance> distances;
        /// <summary>
        /// This is no component store, so it cannot be injected: it stays null and one error is
        /// logged, but the aspect still works.
        /// </summary>
        [Inject] public string? clock;
        World world;

        public Entity Entity { get; set; }

        public void OnWorld(World world) => this.world = world;

        public readonly void Run(float seconds)
        {
            Assert.True(world.IsLive(Entity) && clock == null);
            // Get returns a reference into the store, so the sum changes the stored component and
            // not a copy.
            distances.Get(Entity).value += speeds.Get(Entity).value * seconds;
        }
    }
}
