/*
 * Goes through the heroes and awaits Present for each new one, so their screens never overlap.
 * Present sets up the preview and its reaction before the screen opens, and cleans up in the
 * finally even when the screen fails.
 */
using Game.Domain.Heroes;
using Game.ECS.Components.Heroes;
using Game.ECS.Systems.Heroes;
using Velmora.GameProperties;
using static Game.Domain.GameProperties;
using static Game.ECS.Systems.Heroes.HeroPreviewSystem;

namespace Game.UI.Flows.Heroes;

/// <summary>Presents the heroes whom the player has won and not yet welcomed, one after the other.</summary>
public readonly record struct OpenHeroFirstPreviewFlow : IFlow;

sealed class OpenHeroFirstPreviewFlowRunner(HeroesModel heroes, HeroPreviewSystem previews, GamePropertiesModel properties) : IFlowRunner<OpenHeroFirstPreviewFlow>
{
    const float Scale = 0.85f;

    public async Task Execute(FlowContext context, OpenHeroFirstPreviewFlow flow)
    {
        // Both conditions are read again for each hero, so a skip set during one presentation
        // passes over the rest.
        foreach (var hero in heroes.Values)
            if (IsNew(hero) && !properties.Get(Booleans.SkipHeroFirstPreview))
                await Present(context, hero.Guid);
    }

    async Task Present(FlowContext context, string heroGuid)
    {
        previews.InitializePreview(heroGuid, PreviewRootType.HeroFirstPreview, Scale);
        previews.React(heroGuid, HeroReaction.Rejoice);
        try
        {
            // Disposed on leaving the try block, so the permission to interrupt ends before the
            // cleanup.
            using var interruption = context.AllowFlowInterruption(this);
            await context.RootNavigator.PushHeroPreview(heroGuid);
        }
        finally
        {
            previews.CleanupPreview(heroGuid);
        }
    }
}
