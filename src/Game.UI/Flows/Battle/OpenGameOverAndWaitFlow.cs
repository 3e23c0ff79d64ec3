using Engine.Tasks;
using Game.Domain.Definitions;
using Game.Domain.Gameplay;
using Game.Domain.Locations;
using Game.ECS.Systems.Heroes;
using Game.UI.Flows.Tutorial;
using Velmora.DropSystem;
using Velmora.Sounds;
using static Game.ECS.Systems.Heroes.HeroPreviewSystem;

namespace Game.UI.Flows.Battle;

/// Shows how a mission ended and what it brought, with the player's hero on a stage. Ends when the player leaves the screen.
public readonly record struct OpenGameOverAndWaitFlow(IReadOnlyCollection<Drop> Drops, bool Completed) : IFlow;

sealed class OpenGameOverFlowRunner(LocationsModel locations, HeroPreviewSystem preview, ISoundTrackService music) : IFlowRunner<OpenGameOverAndWaitFlow>
{
    const float SecondsBeforeBadNews = 0.7f;

    public async Task Execute(FlowContext context, OpenGameOverAndWaitFlow flow)
    {
        var heroGuid = preview.GetSelectedHeroGuid();
        music.StopTrack(locations.Current!.Music);
        context.Execute(new DisableSessionSoundsCommand());
        using var interruption = context.AllowFlowInterruption(this);

        if (!flow.Completed)
        {
            await Wait.RealSeconds(SecondsBeforeBadNews);
            await context.RootNavigator.PushMissionFailedScreenAndWait();
        }

        if (heroGuid != null)
            preview.InitializePreview(heroGuid, flow.Completed ? PreviewRootType.MissionCompletedView : PreviewRootType.MissionFailedView);
        await context.RootNavigator.PushGameOverAndWait(flow.Drops, flow.Completed);
        await context.InitiateFlow(new UpdateTutorialsFlow(TutorialPlacement.MissionEnd));
        if (heroGuid != null)
            preview.CleanupPreview(heroGuid);
    }
}
