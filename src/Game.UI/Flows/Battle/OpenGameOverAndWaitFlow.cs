/*
 * Stops the battle's music and sounds, then shows the result with the hero whose guid was read at
 * the start. Execute awaits ShowResult while BringMusicBack runs beside it. The two share hasLeft,
 * which is set even when a screen fails, so that the hub's music does not start late.
 */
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

/// <summary>Shows how a mission ended and what it brought, with the player's hero on a stage. Ends when the player leaves the screen.</summary>
public readonly record struct OpenGameOverAndWaitFlow(IReadOnlyCollection<Drop> Drops, bool Completed) : IFlow;

sealed class OpenGameOverFlowRunner(LocationsModel locations, HeroPreviewSystem preview, ISoundTrackService music) : IFlowRunner<OpenGameOverAndWaitFlow>
{
    const float SecondsBeforeBadNews = 0.7f;

    // How long the music of the result lasts.
    const float SecondsOfTriumph = 3;
    const float SecondsOfSorrow = 5.5f;

    public async Task Execute(FlowContext context, OpenGameOverAndWaitFlow flow)
    {
        // Read before ShowResult prepares the preview anew. When it is null, the result is shown
        // without a hero.
        var heroGuid = preview.GetSelectedHeroGuid();
        var location = locations.Current!;
        music.StopTrack(location.Music);
        context.Execute(new DisableSessionSoundsCommand());
        using var interruption = context.AllowFlowInterruption(this);
        var hasLeft = false;
        // Not awaited, so its clock runs while the screens are open.
        BringMusicBack().Forget();
        try
        {
            await ShowResult(context, flow, location.IsTriumph, heroGuid);
        }
        finally
        {
            hasLeft = true;
        }

        // On the result screen the music of the hub begins if the player stays longer.
        async Task BringMusicBack()
        {
            // Ends when the player leaves or the time is up. After a triumph, leaving at 2 seconds
            // starts no music here; staying past 3 starts the hub's.
            await Wait.Until(() => hasLeft, location.IsTriumph ? SecondsOfTriumph : SecondsOfSorrow);
            if (!hasLeft)
                music.PlayTrack(CoreConstants.Music.HUB);
        }
    }

    async Task ShowResult(FlowContext context, OpenGameOverAndWaitFlow flow, bool isTriumph, string? heroGuid)
    {
        // Completed decides whether the failure screen comes first, while isTriumph only chooses
        // the stage for the hero.
        if (!flow.Completed)
        {
            await Wait.RealSeconds(SecondsBeforeBadNews);
            await context.RootNavigator.PushMissionFailedScreenAndWait();
        }

        preview.PrepareNew();
        if (heroGuid != null)
            preview.InitializePreview(heroGuid, isTriumph ? PreviewRootType.MissionCompletedView : PreviewRootType.MissionFailedView);
        await context.RootNavigator.PushGameOverAndWait(flow.Drops, flow.Completed);
        await context.InitiateFlow(new UpdateTutorialsFlow(TutorialPlacement.MissionEnd));
        if (heroGuid != null)
            preview.CleanupPreview(heroGuid);
    }
}
