/*
 * Moves control from the selected hero of the session's team to the one with the given guid. An
 * unknown guid is logged and changes nothing. Input is blocked only during HandOver; the previous
 * hero is deactivated later, after the time for the camera's flight.
 */
using Engine.Hosting;
using Engine.Tasks;
using Game.Domain.Heroes;
using Game.ECS.Systems.Heroes;
using Game.ECS.Systems.Input;

namespace Game.UI.Flows.Battle;

/// <summary>Hands the player's control over to another hero of the squad.</summary>
public readonly record struct SelectHeroFlow(string HeroGuid) : IFlow;

sealed class SelectHeroFlowRunner(HeroesModel heroes, HeroTransitionSystem transition, InputBlockSystem input) : IFlowRunner<SelectHeroFlow>
{
    // All in real time: slow motion must not delay the change of hero.
    const float StepSeconds = 0.1f;
    const float CameraFlightSeconds = 0.3f;

    public async Task Execute(FlowContext context, SelectHeroFlow flow)
    {
        if (!heroes.TryGetByGuid(flow.HeroGuid, out var hero))
        {
            Log.Error($"Hero with guid {flow.HeroGuid} not found");
            return;
        }

        // Null when nobody in the team is selected. Then nobody is deselected or deactivated.
        var previous = Array.Find(heroes.CurrentSessionPlayerTeam, static other => other.IsSelected);
        input.Block();
        try
        {
            await HandOver(previous, hero);
        }
        finally
        {
            input.Unblock();
        }
        Log.Info($"Hero selected: {hero.Key}");

        await Wait.RealSeconds(CameraFlightSeconds);
        // Without the second test, choosing the hero who is selected already would end with that
        // hero deactivated.
        if (previous != null && previous != hero)
            transition.DeactivateHero(previous.Guid);
    }

    async Task HandOver(HeroModel? previous, HeroModel hero)
    {
        if (previous != null)
        {
            previous.IsSelected = previous.IsPreSelected = false;
            // A fallen hero adds one step, so the waits of the hand-over come to 0.2 seconds
            // instead of 0.1.
            if (previous.IsDead)
                await Wait.RealSeconds(StepSeconds);
        }

        transition.UnselectHeroes();
        transition.ActivateHero(hero.Guid);
        transition.SelectHero(hero.Guid);
        hero.IsPreSelected = true;
        await Wait.RealSeconds(StepSeconds);
        // Comes one step after the preselection, so for 0.1 seconds the hero is preselected only.
        hero.IsSelected = true;
        await Wait.NextFrame();
    }
}
