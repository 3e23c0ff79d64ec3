using Engine.Tasks;
using Game.Domain.MainMenu;

namespace Game.UI.Flows.Battle;

/// <summary>Nothing in this game uses it. Shows the screen of a battle again.</summary>
public readonly record struct ShowHudFlow : IFlow;

sealed class ShowHudFlowRunner(MainMenuStateModel mainMenu) : IFlowRunner<ShowHudFlow>
{
    public async Task Execute(FlowContext context, ShowHudFlow flow)
    {
        mainMenu.HudIsVisible = true;
        await Wait.Seconds(0.3f);
    }
}
