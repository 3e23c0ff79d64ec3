/*
 * Finds the map generator in the scene, has it build the road once, and offers it to other systems
 * through a CampaignMapComponent on an entity that is disposed with this system.
 */
using Engine.Hosting;
using Game.ECS.Components.Campaigns;
using Game.ECS.Scripts;

namespace Game.ECS.Systems.Campaigns;

/// <summary>Lays out the chapter's road when the hub opens.</summary>
public sealed class CampaignChapterMapGenerateSystem : SystemBase
{
    [Inject] readonly SceneTree scenes;
    [Inject] readonly ComponentStore<CampaignMapComponent> maps;

    Entity map;

    public override void OnAwake()
    {
        if (scenes.Root.GetInChildren<TunnelMapGenerator>() is not { } generator)
        {
            Log.Error("No map generator found!");
            return;
        }

        generator.Generate();
        // Comes after Generate, so whoever finds the component finds a generator that has already
        // run.
        maps.Add(map = World.CreateEntity()).generator = generator;
    }

    public override void OnUpdate(float deltaTime) { }

    public override void Dispose() => World.Dispose(map);
}
