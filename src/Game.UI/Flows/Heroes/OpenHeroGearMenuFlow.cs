/*
 * Leads from a tap on a card to the hero's screen: OpenHeroGear starts the flow, whose runner
 * begins preparing the preview, updates the viewed hero and then opens the screen.
 */
using Engine.Ecs;
using Engine.Tasks;
using Game.Domain.Heroes;
using Game.ECS.Systems.Heroes;

namespace Game.UI.Flows.Heroes;

public readonly record struct OpenHeroGearMenuFlow(string HeroGuid) : IFlow;

sealed class OpenHeroGearMenuFlowRunner(HeroPreviewSystem previews) : IFlowRunner<OpenHeroGearMenuFlow>
{
    public async Task Execute(FlowContext context, OpenHeroGearMenuFlow flow)
    {
        // Not awaited: the preparation gets a head start of 0.1 seconds, and the screen opens
        // whether or not it has finished.
        previews.PrepareAhead(flow.HeroGuid).Forget();
        await Wait.Seconds(0.1f);
        context.Execute(new UpdateViewedHeroCommand(flow.HeroGuid));
        await context.RootNavigator.OpenHeroesMenuItemScreenMenu(flow.HeroGuid);
    }
}

static class HeroGearMenu
{
    /// <summary>Leads from a hero's card to the hero's screen, unless a hero stands on a stage already.</summary>
    internal static void OpenHeroGear(this World world, string heroGuid)
    {
        if (!world.Get<HeroPreviewSystem>().IsPreviewing)
            world.InitiateFlow(new OpenHeroGearMenuFlow(heroGuid));
    }
}
