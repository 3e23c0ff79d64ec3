using Engine.Tasks;
using Engine.Widgets;
using Engine.Widgets.Layout;
using Velmora.GameProperties;

namespace Velmora.Foundation.Tests.Screens;

public sealed class NavigatorTests : IDisposable
{
    readonly TestInterface ui = new();

    public void Dispose() => ui.Dispose();

    [Fact]
    public void A_screen_closes_in_a_flow_unless_another_one_runs()
    {
        ui.Screens.Push(TestInterface.Page("shop", new Empty()));
        var purchase = new Completion();
        ui.App.Host.World.InitiateFlow(async () => await purchase);

        ui.Screens.PopInFlow();
        Assert.False(App.Current.IsRootNavigatorOnMainScreen());

        purchase.Set();
        ui.App.Host.Frame();
        ui.Screens.PopInFlow();
        Assert.True(App.Current.IsRootNavigatorOnMainScreen());
    }

    [Fact]
    public void The_state_of_a_widget_has_the_services_that_it_asks_for()
    {
        ui.Screens.Push(TestInterface.Page("shop", new Purse()));
        ui.App.Host.Frame();
        Assert.Equal(["0 coins, 3 lives"], ui.Texts);

        ui.App.Execute(new EarnCommand(10));
        ui.App.Host.Frame();
        Assert.Equal(["10 coins, 3 lives"], ui.Texts);
    }
}

sealed class Purse : StatefulWidget;

sealed class PurseState(GamePropertiesModel properties) : HigherOrderState<Purse>
{
    [Inject] readonly TestGame game = null!;

    protected override Widget Build(BuildContext context) =>
        new TextWidget($"{game.Coins.Value} coins, {properties.Get(new IntGamePropertyName("lives", 3))} lives");
}
