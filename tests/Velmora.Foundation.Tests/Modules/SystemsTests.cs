using Engine.Hosting;
using Velmora.GameProperties;
using Velmora.Install;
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
        var registration = new SystemsGroupRegistration();
        app.Start(
            registration,
            ScriptableModuleFactory.Service<IGameScreen>(app.Screen),
            new FrameRateJitterModule(),
            new EcsSystemsBinderModule([typeof(App).Assembly], app.Host.World));
        var group = app.Host.World.CreateGroup();
        foreach (var install in registration.ActionInstallers)
            install(group);
        app.Host.World.AddGroup(10001, group);

        app.Host.Frame();
        Assert.Equal(60, app.Screen.TargetFrameRate);

        app.Execute(new SetBoolGamePropertyCommand(FrameRateJitterGameProperties.FpsJitterEnabled, true));
        app.Host.Frame();
        Assert.InRange(app.Screen.TargetFrameRate, 20, 59);
    }
}
