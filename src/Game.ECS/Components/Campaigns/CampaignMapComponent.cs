using Game.ECS.Scripts;

namespace Game.ECS.Components.Campaigns;

/// The road of the chapter that the hub shows.
public struct CampaignMapComponent : ISingletonComponent
{
    public TunnelMapGenerator generator;
}
