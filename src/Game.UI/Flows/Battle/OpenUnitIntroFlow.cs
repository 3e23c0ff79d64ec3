using Engine.Ecs;
using Engine.Tasks;
using Game.Domain.Gameplay;
using Game.Domain.MainMenu;
using Game.Domain.Units;
using Game.ECS.Systems.Camera;
using Game.ECS.Systems.Input;
using Game.ECS.Systems.Units;

namespace Game.UI.Flows.Battle;

/// <summary>Stops the battle and shows an enemy of a group from near, until the player has seen enough.</summary>
public readonly record struct OpenUnitIntroFlow(string Spawn) : IFlow;

sealed class OpenUnitIntroFlowRunner(UnitIntroSystem intro, InputBlockSystem input, CameraBrainUpdateSystem cameras, MainMenuStateModel mainMenu)
    : IFlowRunner<OpenUnitIntroFlow>
{
    // Time to find back into the fight, before the first shot can be wasted.
    const float SecondsToLookAround = 1;

    public async Task Execute(FlowContext context, OpenUnitIntroFlow flow)
    {
        var unit = intro.GetIntroUnit(flow.Spawn);
        if (unit == Entity.Invalid)
            return;

        input.Block();
        try
        {
            await Show(context, flow.Spawn, unit);
            await Wait.Until(() => mainMenu.IsPauseRequested, SecondsToLookAround);
        }
        finally
        {
            input.Unblock();
            mainMenu.UnitIntroShown = true;
        }
    }

    async Task Show(FlowContext context, string spawnKey, Entity unit)
    {
        context.Execute(new PauseCommand());
        try
        {
            cameras.SetAutoUpdate(true);
            mainMenu.HudIsVisible = false;
            intro.Focus(unit);
            await context.RootNavigator.PushUnitIntro(spawnKey);
        }
        finally
        {
            intro.Unfocus(unit);
            context.Execute(new FinishUnitPreviewCommand(spawnKey));
            // A player who has left the window meanwhile comes back to the pause menu.
            var isAway = mainMenu.IsPauseRequested;
            context.Execute(new UnpauseCommand());
            if (isAway)
                mainMenu.RequestPause();
            mainMenu.HudIsVisible = true;
            cameras.SetAutoUpdate(false);
        }
    }
}
