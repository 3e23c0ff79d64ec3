/*
 * Checks that the link given to DeeplinkEmulatorModule can be consumed only after its debug action
 * has run, so that testers can open it in a game already running.
 */
using Velmora.Modules.Deeplinks;

namespace Velmora.Foundation.Tests.Modules;

public sealed class DeeplinkEmulatorTests : IDisposable
{
    readonly TestApplication app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void Testers_open_a_link_while_the_game_runs()
    {
        app.Start(new DeeplinkEmulatorModule("game://hub"));
        Assert.False(App.Current.TryConsumeDeeplink(out _));
        app.Console.Actions.Single(action => action.Name == "Emulate deeplink").Run();
        Assert.True(App.Current.TryConsumeDeeplink(out var link));
        Assert.Equal("game://hub", link);
    }
}
