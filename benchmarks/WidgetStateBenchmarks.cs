/*
 * Measures how long a state provider takes to make a widget's state with injected services. Run
 * first installs the services and handlers through a temporary app, driving the asynchronous
 * installation by hand, and then asks a Card for its state again and again.
 */
using Engine.Hosting;
using Engine.Tasks;
using Engine.Widgets;
using Engine.Widgets.Layout;
using Velmora;
using Velmora.Install;
using Velmora.Modules.CommandHandlers;

namespace Benchmarks;

sealed class WidgetStateBenchmarks : IBenchmarks
{
    public string Area => "Widget states";

    public void Run(Report report)
    {
        var states = new StateProvider();
        // CardState needs these three services. The provider is both one of them and what the
        // handlers module is given.
        Install(
            ScriptableModuleFactory.Service(new UiDynamicContext()),
            ScriptableModuleFactory.Service(new Card()),
            ScriptableModuleFactory.Service(states),
            new HandlersModule([typeof(Card).Assembly], states));

        var card = new Card();
        report.Measure("make a state with three injected services", "1 us", 1000, () =>
        {
            for (var i = 0; i < 1000; i++)
                card.MakeState(states);
        });
    }

    static void Install(params IScriptableModule[] modules)
    {
        var clock = new Clock(new SteppedTime());
        var tasks = new TaskLoop(clock);
        using var _ = tasks.Enter();
        var app = App.Current = new App(GamePlatform.Editor, new(), new());
        var installing = ScriptableModuleInstaller.Create(modules, app.Platform, null, app.Container).SetupAndInstall();
        // Nothing else turns this task loop, so an installation that waits for a frame would never
        // end without it.
        while (!installing.IsCompleted)
        {
            clock.Advance();
            tasks.Run();
        }
        // The task is complete, so this doesn't block; it throws the installation's exception if
        // there was one.
        installing.GetAwaiter().GetResult();
        App.Clear(app);
    }

    sealed class Card : StatefulWidget
    {
        /// <summary>
        /// Opens the inherited CreateState to the benchmark.
        /// </summary>
        public void MakeState(StateProvider states) => CreateState(states);
    }

    sealed class CardState : HigherOrderState<Card>
    {
        /// <summary>
        /// The null! only quiets the compiler; injection has to fill the fields before Build reads
        /// them.
        /// </summary>
        [Inject] readonly StateProvider states = null!;
        [Inject] readonly UiDynamicContext marks = null!;
        [Inject] readonly Card other = null!;

        protected override Widget Build(BuildContext context) => new TextWidget($"{states} {marks} {other}");
    }
}
