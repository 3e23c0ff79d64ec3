using Engine.Tasks;
using Game.Domain.MainMenu;

namespace Game.UI.Flows.Battle;

/// <summary>Nothing in this game uses it. Takes the screen of a battle away, so that only the world is seen.</summary>
public readonly record struct HideHudFlow : IFlow;

sealed class HideHudFlowRunner(MainMenuStateModel mainMenu) : IFlowRunner<HideHudFlow>
{
    public async Task Execute(FlowContext context, HideHudFlow flow)
    {
        mainMenu.HudIsVisible = false;
        await Wait.Seconds(0.3f);
    }
}
