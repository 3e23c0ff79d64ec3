/*
 * Exercises how flows share the running slot of a started application: tests start flows through
 * the world or the flow context, let them end, and look at what ran, what was logged and what
 * reached the analytics SDK. Each Screen is a test's handle on one flow: the ShowFlow runner sets
 * IsShown when it begins, and then waits on Closing until the test sets it. After setting Closing,
 * a test steps one frame before it looks again. The SDK is held in a static member, so the
 * constructor sets it and Dispose clears it.
 */
using Engine.Tasks;

namespace Velmora.Foundation.Tests;

public sealed class FlowTests : IDisposable
{
    readonly TestApplication app = new TestApplication().Start();
    readonly TestSdk sdk = new();

    public FlowTests() => CoreAnalytics.Sdk = sdk;

    public void Dispose()
    {
        CoreAnalytics.Sdk = null;
        app.Dispose();
    }

    [Fact]
    public void Only_one_flow_runs_unless_it_lets_others_in()
    {
        var (closed, open, refused, welcome) = (new Screen(), new Screen { LetsOthersIn = true }, new Screen(), new Screen());
        app.Host.World.InitiateFlow(new ShowFlow(closed));
        app.Host.World.InitiateFlow(new ShowFlow(refused));
        // This third flow adds no entry to the reports, which hold just the refusal of the
        // ShowFlow before it.
        app.Host.World.InitiateFlow(new AppUpdateFlow());
        Assert.Equal((true, false), (closed.IsShown, refused.IsShown));
        Assert.Equal(["""flow_initiate_failed { "flow": { "ShowFlow": "ShowFlowRunner/" } }"""], sdk.Reports);

        closed.Closing.Set();
        app.Host.Frame();
        app.Host.World.InitiateFlow(new ShowFlow(open));
        app.Host.World.InitiateFlow(new ShowFlow(welcome));
        Assert.Equal((true, true), (open.IsShown, welcome.IsShown));
    }

    [Fact]
    public void Flows_may_end_in_another_order_than_they_began()
    {
        var (first, second) = (new Screen(), new Screen());
        app.Host.World.InitiateFlow(new ShowFlow(first));
        // Started through FlowContext, the second flow gets past the one still running, which the
        // world would not allow. Its task ends only after second.Closing is set, so it is not
        // awaited here.
        App.Current.FlowContext.InitiateFlow(new OtherFlow(second)).Forget();

        first.Closing.Set();
        app.Host.Frame();
        // The first flow ended beneath the second, and its end must not clear or replace the flow
        // that still runs.
        Assert.IsType<OtherFlowRunner>(App.ExecutingFlow);

        second.Closing.Set();
        app.Host.Frame();
        Assert.Null(App.ExecutingFlow);
    }

    [Fact]
    public void A_flow_that_fails_makes_room_for_the_next()
    {
        var screen = new Screen();
        // The delegate throws before it yields a flow. The exception is logged instead of reaching
        // the caller, and the slot must be free for the next line.
        app.Host.World.InitiateFlow(() => throw new InvalidOperationException("No such screen"));
        app.Host.World.InitiateFlow(new ShowFlow(screen));
        Assert.True(screen.IsShown);
        Assert.Equal("No such screen", Assert.Single(app.Lines, line => line.Exception != null).Exception!.Message);
    }

    [Fact]
    public async Task A_refused_flow_that_owes_an_answer_fails()
    {
        app.Host.World.InitiateFlow(new ShowFlow(new Screen()));
        app.Host.World.InitiateFlow(new AskFlow(), false);
        Assert.Equal("Flow 'AskFlow' cannot be executed because another flow already running", app.Lines[^1].Exception!.Message);

        // The ShowFlow is still open here, yet the same question gets its answer when it is asked
        // through FlowContext.
        Assert.True(await App.Current.FlowContext.InitiateFlow(new AskFlow(), false));
    }
}

sealed class Screen
{
    public bool LetsOthersIn { get; init; }

    public bool IsShown { get; set; }

    public Completion Closing { get; } = new();
}

readonly record struct ShowFlow(Screen Screen) : IFlow;

sealed class ShowFlowRunner : IFlowRunner<ShowFlow>
{
    public async Task Execute(FlowContext context, ShowFlow flow)
    {
        flow.Screen.IsShown = true;
        // The interruption scope spans the whole wait, so others may start until Closing is set.
        if (flow.Screen.LetsOthersIn)
            using (context.AllowFlowInterruption(this))
                await flow.Screen.Closing;
        else
            await flow.Screen.Closing;
    }
}

readonly record struct OtherFlow(Screen Screen) : IFlow;

sealed class OtherFlowRunner : IFlowRunner<OtherFlow>
{
    public async Task Execute(FlowContext context, OtherFlow flow) => await flow.Screen.Closing;
}

readonly record struct AskFlow : IFlow<bool>;

sealed class AskFlowRunner : IFlowRunner<AskFlow, bool>
{
    public Task<bool> Execute(FlowContext context, AskFlow flow) => Task.FromResult(true);
}
