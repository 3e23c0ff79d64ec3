using Velmora.GameProperties;
using Velmora.Modules.FrameRate;

namespace Velmora.Foundation.Tests.Modules;

public sealed class SystemsTests : IDisposable
{
    readonly TestApplication app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_system_is_found_created_once_and_runs_in_the_group_of_its_module()
    {
        app.Start(new FrameRateJitterModule());
        app.Host.Frame();
        Assert.Equal(60, app.Screen.TargetFrameRate);

        app.Execute(new SetBoolGamePropertyCommand(FrameRateJitterGameProperties.FpsJitterEnabled, true));
        app.Host.Frame();
        Assert.InRange(app.Screen.TargetFrameRate, 20, 59);
    }
}
