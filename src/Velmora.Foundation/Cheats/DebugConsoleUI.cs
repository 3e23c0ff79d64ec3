/*
 * Shows the debug console as lists that slide down on the System navigator. A press on a row runs
 * an action, flips a bool or opens a further list of steps for a number. Row texts are fixed when
 * a list is built, from what the getters return then. All these lists share one route name, by
 * which the button knows that one of them is open.
 */
using System.Globalization;
using System.Numerics;
using Engine.Assets;
using Engine.Canvas;
using Engine.Canvas.Art;
using Engine.Widgets.Routes;
using Velmora.UI.Routes;
using Velmora.UI.Widgets;

namespace Velmora.Cheats;

/// <summary>Shows testers everything that they may press and change.</summary>
public sealed class DebugConsoleUI(DebugConsole console)
{
    const string RouteName = "debug_console";
    const float Height = 1300;

    // There is no keyboard for numbers, so they are changed in steps.
    static readonly double[] Steps = [0.1, 1, 10, 100, 1000, -0.1, -1, -10, -100, -1000];

    /// <summary>Puts a small button over all screens that opens and closes the console.</summary>
    public void AddButton(CanvasRoot canvas, AssetStore assets)
    {
        var theme = assets.Load<Theme>(Theme.Address);
        var button = canvas.Add(new Element { Anchor = new(0, 0.75f), Pivot = new(0, 0.5f), Width = 110, Height = 60, Alpha = 0.6f, Box = theme.Box("tag-dark") });
        button.Add(new Text(theme.Text("small")) { Align = TextAlign.Centre }).SetContent("debug");
        button.Add(new Button()).Clicked += Toggle;
    }

    void Toggle()
    {
        // Only the topmost route counts. With a list of steps on top, a press closes that list and
        // leaves the console under it; with a foreign route on top, it opens a new console.
        var top = App.Current.GetNavigator(AppNavigatorType.System).TopmostRoute;
        if (top.Key == RouteName)
            top.Pop();
        else
            Show(BuildConsole);
    }

    /// <summary>Shows only some values that testers may change.</summary>
    internal static void Show(string title, IReadOnlyList<DebugVariable> variables) => Show(() => BuildList(title, variables));

    /// <summary>
    /// Takes a function and not a finished list, so that the values are read when the route builds
    /// its content.
    /// </summary>
    static void Show(Func<DebugListWidget> buildList)
    {
        var route = new SlideDownRoute(new RouteSettings(RouteName, ModalType.Popup), (_, _, _) => buildList());
        route.PopOnBack();
        App.Current.GetNavigator(AppNavigatorType.System).Push(route);
    }

    DebugListWidget BuildConsole()
    {
        var list = BuildList("Debug Console", console.Variables);
        list.Items.AddRange(console.Actions.Select(static action => BuildRow(action.Name, "", action.Run)));
        return list;
    }

    // Reads the values, so a change builds the list again.
    static DebugListWidget BuildList(string title, IReadOnlyList<DebugVariable> variables)
    {
        var list = new DebugListWidget(title) { CollapsedHeight = Height };
        list.Items.AddRange(variables.Select(BuildRow));
        return list;
    }

    /// <summary>
    /// The type argument picks the row: a DebugVariable&lt;long&gt;, for example, falls to the last
    /// arm and shows its name without a value or a click. A bool without a setter can be pressed,
    /// but the assignment does nothing.
    /// </summary>
    static DebugListItemWidget BuildRow(DebugVariable variable) => variable switch
    {
        DebugVariable<bool> flag => BuildRow(flag.Name, flag.Value ? "on" : "off", () => flag.Value = !flag.Value),
        DebugVariable<int> number => BuildRow(number.Name, Format(number.Value), () => Show(() => BuildSteps(number))),
        DebugVariable<float> number => BuildRow(number.Name, Format(number.Value), () => Show(() => BuildSteps(number))),
        _ => BuildRow(variable.Name, "", null),
    };

    /// <summary>
    /// Steps that truncate to zero in T are left out, so an int gets no rows for 0.1 and -0.1,
    /// while a float gets all ten. The sum is made in double and saturates on the way back: an int
    /// at 2147483647 stays there after +1 instead of wrapping to a negative number.
    /// </summary>
    static DebugListWidget BuildSteps<T>(DebugVariable<T> variable) where T : struct, INumber<T>
    {
        var list = new DebugListWidget($"{variable.Name}: {Format(variable.Value)}") { CollapsedHeight = Height };
        list.Items.Add(BuildRow("0", "", () => variable.Value = T.Zero));
        // Rounded, so that five steps of a tenth make a half.
        foreach (var step in Steps.Where(static step => T.CreateTruncating(step) != T.Zero))
            list.Items.Add(BuildRow(step.ToString("+0.#;-0.#"), "", () => variable.Value = T.CreateSaturating(Math.Round(double.CreateChecked(variable.Value) + step, 3))));
        return list;
    }

    static DebugListItemWidget BuildRow(string name, string value, Action? onClick) => new() { PrimaryText = name, SecondaryText = value, OnClick = onClick };

    static string Format<T>(T value) where T : IFormattable => value.ToString(null, CultureInfo.InvariantCulture);
}
