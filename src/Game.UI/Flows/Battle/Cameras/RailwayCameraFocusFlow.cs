using Engine.Ecs;
using Engine.Hosting;
using Engine.Tasks;
using Game.Domain.MainMenu;
using Game.Domain.Navigation;
using Game.ECS.Systems.Camera;
using Game.ECS.Systems.Input;
using Game.ECS.Systems.WorldView;

namespace Game.UI.Flows.Battle;

/// <summary>Rides beside a hero to the next point, where another camera waits, and gives the hero back to the player there.</summary>
public readonly record struct RailwayCameraFocusFlow(Entity TargetEntityId, float ThresholdExitValue, int NextTargetPointNumber) : IFlow;

sealed class RailwayCameraFocusFlowRunner(
    GameHost host, NavigationModel navigation, MainMenuStateModel mainMenu, RailwayCameraSystem railway, InputBlockSystem input,
    AimTargetDynamicDataSystem crosshairs, HeroStatusBarDynamicDataSystem statusBars)
    : IFlowRunner<RailwayCameraFocusFlow>
{
    public async Task Execute(FlowContext context, RailwayCameraFocusFlow flow)
    {
        if (!railway.SetupTarget(flow.TargetEntityId, flow.ThresholdExitValue))
            return;
        input.Block();
        crosshairs.HideAllCrosshair();
        statusBars.HideStatusBars();
        railway.EnableCamera();
        try
        {
            await Until(context, railway.NeedSwitchOnPointCamera);
            railway.TrySwitchToLookPointCamera(flow.NextTargetPointNumber);
            await Until(context, static () => false);
        }
        finally
        {
            railway.DisableCamera();
            crosshairs.ShowAllCrosshair();
            statusBars.ShowStatusBars();
            input.Unblock();
        }
    }

    // The way can be long, and no update runs meanwhile. The player can pause and leave all the same.
    async Task Until(FlowContext context, Func<bool> condition)
    {
        using var interruption = context.AllowFlowInterruption(this);
        while (!condition() && !railway.IsPatrolEnded() && !navigation.HubRequested)
        {
            if (mainMenu.IsPauseRequested && !host.Clock.IsPaused)
                await context.InitiateFlow(new OpenPauseMenuFlow());
            await Wait.NextFrame();
        }
    }
}
