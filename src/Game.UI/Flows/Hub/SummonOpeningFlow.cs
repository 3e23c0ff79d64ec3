/*
 * Runs the opening of bought packs from start to end: it hides the tabs, opens packs round by
 * round, then brings the tabs back and asks for a hub update. The rounds are steered through flags
 * on SummonsModel: IsOpening spans the whole run, while IsOpenAnimToggled and IsOpened belong to a
 * single round.
 */
using Engine.Tasks;
using Game.Domain.Summons;
using Game.ECS.Systems.Heroes;
using Game.UI.Flows.Heroes;
using Game.UI.Widgets.HubMenu;
using Velmora.UI.AnimationSequencer;

namespace Game.UI.Flows.Hub;

/// <summary>Opens all packs that the player has bought, up to ten at a time.</summary>
public readonly record struct SummonOpeningFlow : IFlow;

sealed class SummonOpeningFlowRunner(SummonsModel summons, HeroPreviewSystem previews) : IFlowRunner<SummonOpeningFlow>
{
    const string PRIMARY_SEQUENCE_NAME = "summon_box_anim";
    const float MakeRoomSeconds = 1;
    const float OpenBoxSeconds = 0.2f;

    public async Task Execute(FlowContext context, SummonOpeningFlow flow)
    {
        // While this is set, AppUpdateHubFlow stops after its rewards step, so no news or lessons
        // come up over the packs.
        summons.IsOpening = true;
        HideTabs(true);
        try
        {
            await Wait.Seconds(MakeRoomSeconds);
            // Ends when no summon is left to open, or when a round yields nothing. Without the
            // second condition, an empty result could repeat forever.
            while (summons.NextSummon is { } summon && await OpenPacks(context, summon.Key)) { }
            await context.InitiateFlow(new DropOpeningFlow());
        }
        finally
        {
            // Runs after an exception as well. IsOpening must be down before the update is
            // requested below, or that update would stop early.
            summons.IsOpening = summons.IsOpenAnimToggled = summons.IsOpened = false;
            // The page comes back before the tabs.
            await Wait.Seconds(MakeRoomSeconds);
            HideTabs(false);
            context.RequestAppUpdateFlow();
        }
    }

    static void HideTabs(bool isHidden) => HubMenuBaseContainerWidget.GlobalBaseContainerKey.CurrentState?.HideMainTabsSmoothly = isHidden;

    // False when the packs were empty: another try would end the same way.
    async Task<bool> OpenPacks(FlowContext context, string summonKey)
    {
        await Wait.Frames(2);
        // The round stands still here until the flag is raised from outside this method. It is
        // lowered at the end of each round, so the next one waits again.
        await Wait.Until(() => summons.IsOpenAnimToggled);
        await AnimationSequencerGlobal.PlayForward(PRIMARY_SEQUENCE_NAME, CoreConstants.Summons.SECONDARY_ANIM_KEY);
        summons.IsOpened = true;
        // The packs are opened only after the box animation has played, and the result decides
        // both the drop screen and whether the loop goes on.
        var drops = context.Execute(new OpenSummonPacksCommand(summonKey), default(IReadOnlyList<SummonDropInfo>)!);
        previews.PrepareNew();
        await Wait.Seconds(OpenBoxSeconds);
        if (drops.Count > 0)
            await context.RootNavigator.PushSummonDropMenuScreen(drops);

        await context.InitiateFlow(new DropOpeningFlow());
        await Wait.NextFrame();
        await context.InitiateFlow(new OpenHeroFirstPreviewFlow());
        // The box is wound back before the flags fall, ready to play forward in the next round.
        await AnimationSequencerGlobal.Rewind(PRIMARY_SEQUENCE_NAME, CoreConstants.Summons.SECONDARY_ANIM_KEY);
        summons.IsOpenAnimToggled = summons.IsOpened = false;
        return drops.Count > 0;
    }
}
